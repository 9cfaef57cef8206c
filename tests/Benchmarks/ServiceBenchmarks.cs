/*
 * Compares the embedded service with BareRounds, which works directly on a copy of the same
 * database, and then times a single call. Run first lets the service open and connect once, which
 * leaves a database with a wallet, and then raises the energy in it. After that, served and bare
 * counts alternate on the same folder. The service is closed before its file is opened or copied
 * by anybody else, so the order of the using blocks matters.
 */
using System.Diagnostics;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service;
using Kelvo.Service.Session;
using Kelvo.Service.Storage;
using Kelvo.Tests.Service;

namespace Kelvo.Benchmarks;

/// <summary>How quickly the embedded service settles rounds, and how long the game waits for one call.</summary>
static class ServiceBenchmarks
{
    const int Rounds = 5_000;
    const int Turns = 4;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName;
        try
        {
            using (var service = Open(folder))
                Connect(service).Dispose();
            using (var database = new Database(Path.Combine(folder, "service.db")))
                GiveEnergy(database, 1_000_000);

            // The first turn warms up. Both take turns, so that whatever else the machine does hits both.
            List<double> served = [], bare = [];
            // Runs five turns with Turns at 4; Skip(1) below drops the first, so four are
            // averaged.
            for (var turn = 0; turn <= Turns; turn++)
            {
                served.Add(CountServedPerSecond(folder));
                bare.Add(CountBarePerSecond(folder));
            }
            Measure.Compare("Settled rounds", served.Skip(1).Average(), bare.Skip(1).Average(), leastShare: 0.5);

            using var lastService = Open(folder);
            using var client = Connect(lastService);
            Measure.Run("One call in play", 5, () => Start(client).Answer(client));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// Adds the amount to the energy wallet and enters the same change in wallet_changes, so that
    /// the entries still add up to the balance. The entry is selected from the wallet, so without
    /// an energy row neither statement changes anything.
    /// </summary>
    static void GiveEnergy(Database database, long amount)
    {
        database.Run(
            """
            INSERT INTO wallet_changes (account, currency, change, reason, time)
            SELECT account, currency, $2, 'benchmark', 0 FROM wallet WHERE currency = $1
            """,
            CURRENCIES.ENERGY_ID, amount);
        // In an UPDATE the right-hand sides see the old row, so the seal has to be computed from
        // amount + $2 again; plain amount would seal the old balance.
        database.Run(
            "UPDATE wallet SET amount = amount + $2, seal = seal_of(account, currency, amount + $2, properties) WHERE currency = $1",
            CURRENCIES.ENERGY_ID, amount);
    }

    static double CountServedPerSecond(string folder)
    {
        using var service = Open(folder);
        using var client = Connect(service);
        var start = Stopwatch.GetTimestamp();
        for (var round = 0; round < Rounds; round++)
        {
            _ = Start(client);
            _ = Settle(client);
            // The two calls are not waited for one by one; pumping once a round keeps the client
            // working while more are sent.
            client.Pump();
        }
        // The clock is read only after all outstanding calls are done, otherwise the rate would
        // count rounds merely sent.
        client.WaitUntilIdle();
        return Rounds / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    static double CountBarePerSecond(string folder)
    {
        // Overwritten in every turn, so the bare count starts from the state that the served count
        // has just left and never changes service.db.
        var copy = Path.Combine(folder, "bare.db");
        File.Copy(Path.Combine(folder, "service.db"), copy, overwrite: true);
        using var database = new Database(copy);
        return new BareRounds(database).CountPerSecond(Rounds);
    }

    static EmbeddedService Open(string folder) => new(new ServiceOptions { DataFolder = folder });

    static ServiceClient Connect(EmbeddedService service)
    {
        var client = service.Connect(new ClientOptions { CustomerId = "1", RealmId = "DE_1", Store = new SessionStore() });
        // Waits until the session is ready, so that callers can send at once.
        client.Session.Ready.Answer(client);
        return client;
    }

    static Task<string> Start(ServiceClient client) =>
        Send(client, "energy_start_cash_builder", new ContentRef<ListingContent>("listings.EnergyCashBuilder"));

    static Task<string> Settle(ServiceClient client) =>
        Send(client, "energy_cash_builder_apply_results_with_params", new CASH_BUILDER_APPLY_RESULTS_PARAMS(0, 8));

    /// <summary>
    /// A new GUID for each call keeps two calls with equal arguments distinct.
    /// </summary>
    static Task<string> Send(ServiceClient client, string endpoint, object argument) =>
        client.Send(endpoint, CloudEndpoints.Find(endpoint)!.WriteArguments(argument, Guid.NewGuid().ToString()));
}
