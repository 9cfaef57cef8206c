using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;
using Kelvo.Service.Storage;
using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Calls;

/// <summary>Handles one call after the other, each as one transaction: all that it changes is kept, with its reply, or nothing.</summary>
sealed class CallDesk(Database database, AccountBook accounts, ServiceClock clock, IRules rules, Action<string> logError)
{
    static readonly TimeSpan repliesAreKept = TimeSpan.FromDays(7);

    /// <summary>Does work that is no call of the cloud service, under the same promise.</summary>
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
        catch (Exception error)
        {
            accounts.Forget();
            if (error is BackendException)
                throw;

            logError($"\"{reason}\" failed; nothing of it is kept. {error}");
            throw error is SqliteException fault && fault.IsOfTheDisk()
                ? new BackendException(507, BackendException.CannotSave, $"{reason}: {error.Message}")
                : new BackendException(500, BackendException.ServiceFailed, $"{reason}: {error.Message}");
        }
    }

    /// <summary>Answers a call. The same transaction id is always given the same reply, and changes nothing the second time.</summary>
    /// <exception cref="BackendException">The call can't be understood, or the service failed.</exception>
    public string Answer(Func<Account> findPlayer, Endpoints.Handler endpoint, string body)
    {
        var arguments = endpoint.Read(body);
        return Handle(endpoint.Name, () =>
        {
            var player = findPlayer();
            if (arguments.Transaction is not { } transaction)
                return endpoint.Answer(player, arguments);

            if (FindReply(player, transaction) is { } earlier)
                return earlier;

            rules.Begin(player);
            var reply = endpoint.Answer(player, arguments);
            rules.Conclude(player);
            KeepReply(player, transaction, reply);
            return reply;
        });
    }

    /// <summary>The game repeats a call only while it waits for it, so nobody asks for replies of last week.</summary>
    public void ForgetOldReplies() =>
        database.Run("DELETE FROM replies WHERE time < $1", clock.Epoch - (long)repliesAreKept.TotalSeconds);

    string? FindReply(Account player, string transaction) =>
        database.Read(
            "SELECT reply FROM replies WHERE transaction_id = $1 AND account = $2",
            row => row.GetString(0), transaction, player.Id).FirstOrDefault();

    void KeepReply(Account player, string transaction, string reply) =>
        database.Run(
            "INSERT INTO replies (account, transaction_id, reply, time) VALUES ($1, $2, $3, $4)",
            player.Id, transaction, reply, clock.Epoch);
}
