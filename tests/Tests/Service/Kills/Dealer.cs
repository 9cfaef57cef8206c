using Kelvo.Service;
using Kelvo.Service.Session;

namespace Kelvo.Tests.Service.Kills;

/// <summary>
/// The process that is killed. It keeps the service busy with deals, and writes a line for each one that is acknowledged.
/// </summary>
public static class Dealer
{
    public const string Command = "deal-until-killed";
    public const string Started = "started";

    // Enough that the service always has work waiting, whenever the process dies.
    const int DealsUnderWay = 20;

    /// <param name="name">Begins the transaction ids of this process.</param>
    public static void Run(string folder, string name)
    {
        EndWithWhoeverKills();
        Console.WriteLine(Started);
        using var service = Open(folder);
        using var client = Connect(service);
        var underWay = new List<Task>();
        for (var number = 0; ; Thread.Yield())
        {
            while (underWay.Count < DealsUnderWay)
                underWay.Add(Deal($"{name}-{number++}"));
            client.Pump();

            // One that has failed ends the dealer.
            underWay.RemoveAll(deal => deal.Wait(0));
        }

        async Task Deal(string transaction) =>
            Console.WriteLine($"{transaction} {await client.Send(SmallRules.DealEndpoint, Arguments(transaction))}");
    }

    // Should the killer die first, its end of the input closes and nobody would ever come.
    static void EndWithWhoeverKills() =>
        new Thread(() =>
        {
            Console.In.ReadToEnd();
            Environment.Exit(1);
        }) { IsBackground = true }.Start();

    public static EmbeddedService Open(string folder) =>
        new(new ServiceOptions { DataFolder = folder }, (_, _, _) => new SmallRules());

    public static ServiceClient Connect(EmbeddedService service)
    {
        var client = service.Connect(new ClientOptions { CustomerId = "1", RealmId = "DE_1", Store = new SessionStore() });
        client.Session.Ready.Answer(client);
        return client;
    }

    public static string Arguments(string transaction) => $$"""{"transaction_guid":"{{transaction}}"}""";
}
