/*
 * Sends calls through a client to a service that runs on a machine of its own in each test, and
 * checks the replies, the errors and the inventory. A ServiceMachine supplies the data, the clock
 * and the rules; it outlives the services it starts, so a test can stop one and start the next on
 * the same data. The service works apart from the client, and views reach their subscribers only
 * when the client is pumped. Tests that listen to views therefore let NextFrame pass and clear
 * what they have heard before the step they examine.
 */
using System.Text.Json;
using Kelvo.Model;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Rules;
using Kelvo.Service.Session;
using Microsoft.Data.Sqlite;

namespace Kelvo.Tests.Service;

public class CallTests
{
    [Fact]
    public void A_call_that_is_sent_again_gets_the_same_reply_and_changes_nothing()
    {
        // The machine is declared outside the inner block, so the first service is disposed before
        // the second one starts on the same data. Ten coins and five make 15; were the repeated
        // transaction carried out again, the second reply would be 20.
        using var machine = new ServiceMachine();
        string first;
        using (var service = machine.Start())
            first = machine.Connect(service).Call("earn", """{"amount":5,"transaction_guid":"a"}""");

        using var restarted = machine.Start();
        var client = machine.Connect(restarted);
        var again = client.Call("earn", """{"amount":5,"transaction_guid":"a"}""");

        Assert.Equal("15", first);
        Assert.Equal(first, again);
        Assert.Equal(15, client.Inventory().Currencies[SmallRules.Coins]);
    }

    /// <summary>
    /// Pairs what the rules throw with the error the client must see. SQLite's code 13, a full
    /// disk, is reported as CannotSave because the machine is at fault; a broken constraint, code
    /// 19, counts as a failure of the service like any other exception.
    /// </summary>
    public static readonly TheoryData<Exception, string> Faults = new()
    {
        { new InvalidOperationException("half-way"), BackendException.ServiceFailed },
        { new SqliteException("a row contradicts the tables", 19), BackendException.ServiceFailed },
        { new SqliteException("database or disk is full", 13), BackendException.CannotSave },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_call_that_fails_leaves_nothing_behind_and_says_whose_fault_it_was(Exception fault, string expected)
    {
        using var machine = new ServiceMachine { Rules = (_, _, _) => new SmallRules { Fault = fault } };
        using var service = machine.Start();
        var client = machine.Connect(service);

        var error = Assert.Throws<BackendException>(() => client.Call("stumble", """{"transaction_guid":"a"}"""));

        Assert.Equal(expected, error.Error);
        Assert.IsNotType<NoConnectivityException>(error);
        // Ten coins are what a player starts with, so neither the balance nor the items show a
        // trace of the failed call.
        Assert.Equal(10, client.Inventory().Currencies[SmallRules.Coins]);
        Assert.Empty(client.Inventory().Items);
    }

    /// <summary>
    /// The three cases are an argument of the wrong type, arguments that are no JSON object, and an
    /// endpoint that does not exist. Only the last one is NotFound.
    /// </summary>
    [Theory]
    [InlineData("earn", """{"amount":"many"}""", BackendException.BadRequest)]
    [InlineData("earn", "[]", BackendException.BadRequest)]
    [InlineData("fly", "{}", BackendException.NotFound)]
    public void A_call_that_makes_no_sense_is_refused_by_name(string endpoint, string arguments, string expected)
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);

        var error = Assert.Throws<BackendException>(() => client.Call(endpoint, arguments));

        Assert.Equal(expected, error.Error);
    }

    [Fact]
    public void The_game_is_answered_and_neither_developers_tools_nor_anybody_else_are()
    {
        using var player = new RulesPlayer();

        // An array can't be read as arguments, so an endpoint that is open to the player answers
        // BadRequest, and a closed one has to throw some other error. Nothing is sent until
        // Assert.Equal enumerates the query. Both sides filter the same list, so their order
        // agrees.
        var answered = CloudEndpoints.All.Where(endpoint =>
            Assert.Throws<BackendException>(() => player.Client.Call(endpoint.Name, "[]")).Error == BackendException.BadRequest);

        Assert.Equal(
            CloudEndpoints.All.Where(endpoint => endpoint.User == EndpointUser.Game || (GLOBAL.IS_DEVELOPMENT_BUILD && endpoint.User == EndpointUser.Developers)),
            answered);
    }

    [Fact]
    public void Whatever_is_missing_in_a_call_is_not_the_services_fault()
    {
        using var player = RulesPlayer.WithDrusk();

        Assert.All(CloudEndpoints.All.Where(endpoint => endpoint.User == EndpointUser.Game), endpoint =>
        {
            // Gives every declared argument an empty value: an empty text, the default of a value
            // type, or an object without properties. The transaction takes the endpoint's name
            // instead, so that no two endpoints share an id.
            var emptied = endpoint.Arguments.ToDictionary(argument => argument.Name, argument =>
                argument.Name == CloudEndpoint.TransactionArgument ? endpoint.Name
                : argument.Type == typeof(string) ? ""
                : argument.Type.IsValueType ? Activator.CreateInstance(argument.Type)
                : new object());
            // A call may succeed with empty arguments or be refused as a BadRequest. Any other
            // exception, ServiceFailed included, fails the test and is shown with the endpoint's
            // name.
            var error = Record.Exception(() => player.Client.Call(endpoint.Name, WireJson.Write(emptied)));
            Assert.True(error is null or BackendException { Error: BackendException.BadRequest }, $"{endpoint.Name}: {error?.Message}");
        });
    }

    [Fact]
    public void The_changed_inventory_arrives_before_the_reply_and_both_a_frame_after_the_call()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        var seen = new List<string>();
        client.Inventory.Subscribe(view => seen.Add($"{view.Items.GetValueOrDefault("hat")?.Count} hats"));
        NextFrame(client);
        // Drops what subscribing itself has brought, so that the list holds only what the purchase
        // causes.
        seen.Clear();

        // Buy runs up to its await and returns, so the call is under way but nothing has been
        // heard before the next frame.
        _ = Buy();
        Assert.Empty(seen);

        NextFrame(client);
        // The order in the list is the point: code that continues after the reply must already
        // find the new hat in the inventory.
        Assert.Equal(["1 hats", "bought: true"], seen);

        async Task Buy() => seen.Add("bought: " + await client.Send("buy_hat", """{"transaction_guid":"a"}"""));
    }

    [Fact]
    public void A_refused_call_sends_a_view_too_because_the_game_waits_for_one()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        client.Call("buy_hat", """{"transaction_guid":"a"}""");
        var views = 0;
        client.Inventory.Subscribe(_ => views++);
        NextFrame(client);
        // Forgets the views of the first purchase and of subscribing. The second purchase has a
        // transaction id of its own, so its "false" is a fresh refusal and not the repeated reply
        // to the first.
        views = 0;

        Assert.Equal("false", client.Call("buy_hat", """{"transaction_guid":"b"}"""));

        Assert.Equal(1, views);
    }

    [Fact]
    public void While_paused_no_view_is_heard_and_afterwards_the_newest()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        var heard = new List<InventoryView>();
        client.Inventory.Subscribe(heard.Add);
        NextFrame(client);
        heard.Clear();

        client.Inventory.Pause();
        client.Call("earn", """{"amount":5,"transaction_guid":"a"}""");
        NextFrame(client);
        Assert.Empty(heard);

        // Resume is followed by Refresh and a frame before anything is expected. Only the last
        // view heard is checked, with 10 + 5 coins, so earlier ones may come before it.
        client.Inventory.Resume();
        client.Inventory.Refresh();
        NextFrame(client);
        Assert.Equal(15, heard[^1].Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void Content_is_found_by_its_type_and_stays_the_same_object()
    {
        using var machine = new ServiceMachine { Rules = (accounts, clock, random) => new GameRules(accounts, clock, random) };
        using var service = machine.Start();
        var client = machine.Connect(service);

        var goals = client.Content.GetManifest("t:achievements").Answer(client);
        var contents = client.Content.Get(goals.Select(goal => goal.Id)).Answer(client);

        Assert.Equal(34, contents.Count);
        Assert.All(contents, content => Assert.IsType<ACHIEVEMENT_CONTENT>(content));
        // Compares references: a single lookup must return the very object that the lookup of many
        // returned, not an equal copy. An unknown id throws when its answer is awaited.
        Assert.Same(contents[0], client.Content.Get(goals[0].Id).Answer(client));
        Assert.Throws<BackendException>(() => client.Content.Get("achievements.none").Answer(client));
    }

    [Fact]
    public void Content_is_there_while_the_service_is_busy()
    {
        using var done = new ManualResetEventSlim();
        using var machine = new ServiceMachine { Rules = (accounts, clock, random) => new GameRules(accounts, clock, random) };
        // Holds the service inside the login until done is set. The event is declared first and so
        // disposed last, after the service whose check waits on it.
        machine.IdentityCheck = (_, _) =>
        {
            done.Wait();
            return null;
        };
        using var service = machine.Start();
        var client = machine.Connect(service);

        var busy = client.Accounts.LogInWithIdentity(IdentityProvider.GamesService, "somebody", withSession: false);
        var content = client.Content.Get("listings.EnergyCashBuilder");
        // Pumps directly, because NextFrame would wait for a service that can't become idle yet.
        // The content must be there after this one pump while the login is still pending.
        client.Pump();

        Assert.True(content.IsCompletedSuccessfully);
        Assert.False(busy.IsCompleted);
        done.Set();
    }

    [Fact]
    public void The_service_wakes_by_itself_when_something_begins_or_ends_and_when_the_clock_was_set_back()
    {
        var midnight = new DateTime(2026, 3, 5, 0, 0, 0, DateTimeKind.Utc);
        // The factory returns this one object, so the test can move NextChange and count in Begun
        // how often the rules have begun.
        var rules = new SmallRules { NextChange = midnight };
        using var machine = new ServiceMachine { Rules = (_, _, _) => rules };
        using var service = machine.Start();
        var client = machine.Connect(service);

        Assert.Equal(1, BegunAt(midnight.AddMinutes(-1)));
        // The next change is moved to tomorrow before the clock reaches midnight, yet the count
        // still rises to 2, so the service goes by the time it took earlier. Five minutes later
        // nothing is due and the count stays; two hours before midnight the clock has gone
        // backwards, which makes it 3.
        rules.NextChange = midnight.AddDays(1);
        Assert.Equal(2, BegunAt(midnight));
        Assert.Equal(2, BegunAt(midnight.AddMinutes(5)));
        Assert.Equal(3, BegunAt(midnight.AddHours(-2)));

        int BegunAt(DateTime now)
        {
            machine.Clock.Now = now;
            client.Pump();
            NextFrame(client);
            return rules.Begun;
        }
    }

    [Fact]
    public void The_servers_status_can_be_read_before_anybody_is_signed_in()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        // Connects without waiting for the session to be ready, since the status has to be
        // readable before that.
        using var client = service.Connect(new ClientOptions { CustomerId = "1", RealmId = "DE_1", Store = new SessionStore() });

        var status = JsonDocument.Parse(client.GetFile("https://status.example/info-prod.json").Answer(client)).RootElement;

        Assert.Equal("0.0.0", status.GetProperty("minimum_android_version").GetString());
        Assert.False(status.TryGetProperty("maintenance_reason", out _));
        // The change of content must lie in the past by the machine's clock, in whole seconds. A
        // file name the service does not know ends in an exception.
        Assert.InRange(status.GetProperty("content_changed_epoch").GetInt64(), 1, machine.Clock.Now.ToUnixTimeSeconds());
        Assert.Throws<BackendException>(() => client.GetFile("https://status.example/passwords.txt").Answer(client));
    }

    /// <summary>
    /// Waits for the service to finish its work and then pumps, so that its results reach the
    /// client's subscribers and awaiting callers. The other order could pump before there is
    /// anything to deliver.
    /// </summary>
    static void NextFrame(ServiceClient client)
    {
        client.WaitUntilIdle();
        client.Pump();
    }
}
