using System.Text.Json;
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Calls;

/// <summary>Handles one call after the other, each as one transaction: all that it changes is kept, with its reply, or nothing.</summary>
sealed class CallDesk(
    Database database, AccountBook accounts, ServiceClock clock, IRules rules, Endpoints endpoints, Action<string> logError)
{
    const string TransactionArgument = "transaction_guid";

    /// <summary>Does work for a player that is no call of the cloud service, under the same promise.</summary>
    public T Handle<T>(string reason, Func<T> work)
    {
        clock.Advance();
        try
        {
            T result = default!;
            database.InTransaction(() =>
            {
                result = work();
                accounts.Save(reason);
            });
            return result;
        }
        catch
        {
            accounts.Forget();
            throw;
        }
    }

    /// <summary>Answers a call. The same transaction id is always given the same reply, and changes nothing the second time.</summary>
    /// <param name="changing">The call says that it changes something, so the game waits for a new view of its inventory.</param>
    /// <exception cref="BackendException">The call can't be understood, or the service failed.</exception>
    public string Answer(long playerId, string endpoint, string json, out bool changing)
    {
        using var body = Parse(json);
        var arguments = body.RootElement;
        var transaction = arguments.TryGetProperty(TransactionArgument, out var id) ? id.GetString() : null;
        changing = transaction != null;

        return Handle(endpoint, () =>
        {
            if (transaction != null && FindReply(playerId, transaction) is { } earlier)
                return earlier;

            var player = accounts.Find(playerId) ?? throw new BackendException(401, BackendException.RefusedCredentials, "no such player");
            rules.Begin(player);
            var reply = Ask(endpoint, player, arguments);
            if (transaction != null)
            {
                rules.Conclude(player);
                KeepReply(playerId, transaction, reply);
            }
            return reply;
        });
    }

    string Ask(string endpoint, Account player, JsonElement arguments)
    {
        try
        {
            return endpoints.Answer(endpoint, player, arguments)
                ?? throw new BackendException(404, BackendException.NotFound, $"{endpoint}: there is no such endpoint");
        }
        catch (Exception error) when (error is not BackendException)
        {
            logError($"{endpoint} failed; nothing of the call is kept. {error}");
            throw new BackendException(500, BackendException.ServiceFailed, $"{endpoint}: {error.Message}");
        }
    }

    static JsonDocument Parse(string json)
    {
        try
        {
            var body = JsonDocument.Parse(json);
            return body.RootElement.ValueKind == JsonValueKind.Object ? body : throw new JsonException("an object is expected");
        }
        catch (JsonException error)
        {
            throw new BackendException(400, BackendException.BadRequest, error.Message);
        }
    }

    string? FindReply(long player, string transaction) =>
        database.Read(
            "SELECT reply FROM replies WHERE transaction_id = $1 AND account = $2",
            row => row.GetString(0), transaction, player).FirstOrDefault();

    void KeepReply(long player, string transaction, string reply) =>
        database.Run(
            "INSERT INTO replies (account, transaction_id, reply, time) VALUES ($1, $2, $3, $4)",
            player, transaction, reply, clock.Epoch);
}
