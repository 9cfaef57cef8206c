using System.Diagnostics;
using Kelvo.Service.Storage;

namespace Kelvo.Tests.Service.Kills;

/// <summary>Kills a busy service again and again, and looks each time whether it has kept its word.</summary>
public sealed class KillRun(int seed) : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("kelvo-kills-").FullName;
    readonly Random random = new(seed);
    int kills;

    /// <summary>How many calls the killed processes had acknowledged. All were found again.</summary>
    public int Acknowledged { get; private set; }

    /// <summary>How many calls were found in all, each of them whole.</summary>
    public long Found { get; private set; }

    /// <param name="mostDeals">The process dies at the latest when it has acknowledged so many calls.</param>
    /// <exception cref="InvalidOperationException">The service has lost or halved a call.</exception>
    public void KillOnce(int mostDeals)
    {
        var acknowledged = DealUntilKilled($"{seed}-{kills++}", random.Next(mostDeals));
        Acknowledged += acknowledged.Count;

        using (var service = Dealer.Open(folder))
        using (var client = Dealer.Connect(service))
        {
            foreach (var (transaction, reply) in acknowledged)
            {
                var again = client.Call(SmallRules.DealEndpoint, Dealer.Arguments(transaction));
                Expect(reply, again, $"the reply to {transaction}");
            }
        }

        using var database = new Database(Path.Combine(folder, "service.db"));
        Found = Read(database, "SELECT count(*) FROM replies");
        Expect(Found, Read(database, "SELECT max(CAST(reply AS INTEGER)) FROM replies"), "the last reply");
        Expect(Found, Read(database, "SELECT value ->> 'Count' FROM records WHERE name = 'DealRecord'"), "the record");
        Expect(Found, Read(database, "SELECT properties ->> 'number' FROM items ORDER BY id DESC LIMIT 1"), "the last item");
        Expect(Found, Read(database, "SELECT amount FROM wallet") - SmallRules.CoinsAtStart, "the wallet");
        Expect(Found, Read(database, "SELECT sum(change) FROM wallet_changes") - SmallRules.CoinsAtStart, "the wallet's log");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static List<(string Transaction, string Reply)> ReadDeals(string output) =>
        // What stands behind the last line end was cut off, so nobody was told.
        [.. output.Split('\n')[..^1].Select(line => line.Split(' ')).Select(words => (words[0], words[1]))];

    List<(string Transaction, string Reply)> DealUntilKilled(string name, int deals)
    {
        var start = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { typeof(Dealer).Assembly.Location, Dealer.Command, folder, name },
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;

        // With no deal to wait for it dies while it opens the database.
        var output = "";
        Expect(Dealer.Started, process.StandardOutput.ReadLine(), "the first line of the process");
        for (var deal = 0; deal < deals; deal++)
            output += process.StandardOutput.ReadLine() + "\n";

        process.Kill();
        output += process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return ReadDeals(output);
    }

    static long Read(Database database, string sql) =>
        database.Read(sql, row => row.IsDBNull(0) ? 0 : row.GetInt64(0)).FirstOrDefault();

    static void Expect<T>(T expected, T found, string what)
    {
        if (!Equals(expected, found))
            throw new InvalidOperationException($"After a kill {what} is {found} instead of {expected}.");
    }
}
