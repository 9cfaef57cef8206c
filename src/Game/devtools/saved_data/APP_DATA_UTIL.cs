using System.Globalization;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Shows what this device has stored of the player and of the session, and lets developers change it before the game
/// begins. Tokens are never shown, only whether there are any.
/// </summary>
public partial class APP_DATA_UTIL : Component
{
    const string PRESENT = "<color=green>stored</color>";
    const string ABSENT = "<color=red>none</color>";

    public Label info_box = null!;
    public TextField user_id_input_field = null!;
    public TextField player_xp_input_field = null!;
    public TextField expires_input_field = null!;

    /// <summary>Nothing until a player is signed in.</summary>
    IBackend? backend_api;

    bool has_begun;

    /// <summary>Why the last press has changed nothing.</summary>
    string note = "";

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    protected override void OnStep()
    {
        // As the first scene it is there before the record of this device.
        if (!F2P_SAVE_MANAGER.is_valid)
            return;

        if (!has_begun)
            begin();

        info_box.Text = string.Join('\n', describe());
    }

    void begin()
    {
        has_begun = true;

        if (!BACKEND_MANAGER.is_valid)
            BACKEND_MANAGER.init(_ => { }, _ => { });

        BACKEND_MANAGER.get().get_api(api => backend_api = api);
        show_stored_values();
    }

    void show_stored_values()
    {
        user_id_input_field.SetWithoutTelling(BASE_UTILITIES.to_string(app_data.user_id));
        player_xp_input_field.SetWithoutTelling(BASE_UTILITIES.to_string(app_data.player_xp));
        expires_input_field.SetWithoutTelling(read(EXPIRES));
    }

    IEnumerable<string> describe()
    {
        yield return $"A.user_id:\t{app_data.user_id}";
        yield return $"A.player_xp:\t{app_data.player_xp}";

        if (app_data.gc_token != "")
            yield return $"A.gc_token:\t{PRESENT}";

        yield return $"B_RT:\t{get_mark(REFRESH_TOKEN)}";
        yield return $"B_AT:\t{get_mark(ACCESS_TOKEN)}";
        yield return $"B_EX:\t{get_expiry()}";

        if (backend_api != null)
            yield return $"B:{backend_api.Session.User.Id}";

        yield return $"\nfile: {string.Join(",", get_files())}";
        yield return note;
    }

    static string get_mark(string token) => read(token) == "" ? ABSENT : PRESENT;

    static string get_expiry()
    {
        var stored = read(EXPIRES);
        return BACKEND_MANAGER.read_file_time(stored) is { } time ? $"{time.ToString(CultureInfo.CurrentCulture)} UTC" : stored;
    }

    /// <summary>The device record, and its copies.</summary>
    static IEnumerable<string> get_files() =>
        Directory.EnumerateFiles(UTILITIES.get_save_data_path(), $"{SAVE_MANAGER.APP_DATA_FILE_NAME}*").Select(file => Path.GetFileName(file)).Order();
}
