using System.Text.Json;
using Kelvo.Model;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>
/// The document in which the game keeps all that is not the service's business. The few members that are
/// (<see cref="Standing"/>) are written into it whenever it leaves the service.
/// </summary>
public sealed class PlayerDocument
{
    readonly long account;
    readonly Records records;
    string text;
    bool changed;

    internal PlayerDocument(long account, Database database, Records records)
    {
        this.account = account;
        this.records = records;
        var stored = database.Read("SELECT document, created FROM accounts WHERE id = $1",
            row => (Document: row.GetString(0), Created: row.GetInt64(1)), account)[0];

        text = stored.Document;
        Content = text == "" ? New(DateTime.UnixEpoch.AddSeconds(stored.Created).Ticks) : Read(text);
        if (text == "")
            text = WireJson.Write(Content);
    }

    /// <summary>What the game saved last. Only to be read: changes made here are lost.</summary>
    public USER_DATA Content { get; private set; }

    public Standing Standing => records.Get<Standing>();

    /// <summary>The whole document as the game loads it.</summary>
    public string Show()
    {
        var shown = Read(text);
        Standing.WriteTo(shown);
        return WireJson.Write(shown);
    }

    /// <summary>What somebody sees who has found this account and may choose to play it.</summary>
    public string ShowToOthers() =>
        WireJson.Write(new USER_DATA
        {
            _id = account,
            save_data_version = Content.save_data_version,
            single_player_info = Content.single_player_info,
        });

    /// <summary>The members that the service owns, as it answers them to every save.</summary>
    public string ShowStanding()
    {
        var shown = new USER_DATA();
        Standing.WriteTo(shown);
        return shown.get_serialised_server_controlled_fields();
    }

    /// <exception cref="BackendException">The text is no document of this player.</exception>
    public void Store(string newText)
    {
        var content = Read(newText);
        if (content._id != account)
            throw new BackendException(400, BackendException.BadRequest, "the document belongs to another player");

        Content = content;
        text = newText;
        changed = true;
    }

    /// <exception cref="BackendException">The changes don't fit the document.</exception>
    public void Update(string changes)
    {
        string updated;
        try
        {
            updated = DocumentUpdate.Apply(text, WireJson.Read<MONGODB_UPDATE>(changes) ?? new MONGODB_UPDATE());
        }
        catch (Exception error)
        {
            throw new BackendException(400, BackendException.BadRequest, $"the changes don't fit the document: {error.Message}");
        }
        Store(updated);
    }

    /// <summary>Begins the document again. The day on which the player came stays.</summary>
    internal void Clear()
    {
        Content = New(Content.install_time_utc_time_ticks);
        text = WireJson.Write(Content);
        changed = true;
    }

    internal void Save(Database database)
    {
        if (!changed)
            return;

        database.Run("UPDATE accounts SET document = $2, seal = seal_of(id, created, closed, $2) WHERE id = $1", account, text);
        changed = false;
    }

    USER_DATA New(long installTicks) => new() { _id = account, install_time_utc_time_ticks = installTicks };

    static USER_DATA Read(string text)
    {
        try
        {
            return WireJson.Read<USER_DATA>(text) ?? throw new JsonException("it is empty");
        }
        catch (JsonException error)
        {
            throw new BackendException(400, BackendException.BadRequest, $"the text is no document: {error.Message}");
        }
    }
}
