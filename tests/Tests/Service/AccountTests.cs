/*
 * Checks accounts against a real service: finding a player again, email and outside identities,
 * deletion, and messages between clients. ServiceMachine owns the folder and data file, so a test
 * restarts the service by disposing of one and starting another on the same machine. Client calls
 * return pending results, and Answer(client) waits for them and throws if they failed. The session
 * can be switched to another player on the same client, which SwitchToNewPlayer does for tests
 * that need a second one.
 */
using System.Text;
using Kelvo.Model.Backend;
using Kelvo.Service.Session;
using Kelvo.Service.Storage;

namespace Kelvo.Tests.Service;

public sealed class AccountTests : IDisposable
{
    const string Email = "Ada@example.org";
    const string Password = "correct horse";

    readonly ServiceMachine machine = new();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void A_machine_remembers_its_player_with_or_without_the_kept_session()
    {
        long first;
        // The block ends the first service before the second starts on the same data.
        using (var service = machine.Start())
            first = machine.Connect(service).Session.User.Id;

        using var restarted = machine.Start();

        Assert.Equal(first, machine.Connect(restarted).Session.User.Id);
        // A fresh SessionStore holds nothing from the first run, so the same id here shows that
        // the player is found without a kept session.
        Assert.Equal(first, machine.Connect(restarted, new SessionStore()).Session.User.Id);
    }

    [Fact]
    public void Who_played_before_there_was_a_currency_is_shown_it_too()
    {
        var rules = new SmallRules();
        // The lambda captures the variable and not its value, so assigning other rules before the
        // next Start is enough to change them.
        using var updated = new ServiceMachine { Rules = (_, _, _) => rules };
        using (var service = updated.Start())
            updated.Connect(service);

        rules = new SmallRules { NewCurrencies = ["feathers"] };
        using var restarted = updated.Start();

        // The player was created before feathers existed. The indexer throws if the currency is
        // missing, so this checks for an entry of 0 and not for an absent one.
        Assert.Equal(0, updated.Connect(restarted).Inventory().Currencies["feathers"]);
    }

    [Fact]
    public void A_sign_in_that_failed_is_tried_again_for_whoever_asks_again()
    {
        var rules = new SmallRules { HasNoRoom = true };
        using var small = new ServiceMachine { Rules = (_, _, _) => rules };
        using var service = small.Start();
        using var client = service.Connect(new ClientOptions { CustomerId = "1", RealmId = "DE_1", Store = new SessionStore() });
        Assert.Throws<BackendException>(() => client.Session.Ready.Answer(client));

        // The same rules object is changed while the service runs. Asking Ready a second time must
        // start a new sign-in and not repeat the stored failure.
        rules.HasNoRoom = false;
        client.Session.Ready.Answer(client);

        Assert.Equal(SmallRules.CoinsAtStart, client.Inventory().Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void Another_player_on_the_same_machine_has_possessions_of_their_own()
    {
        using var service = machine.Start();
        var client = machine.Connect(service);
        var first = client.Session.User.Id;
        client.Call("earn", """{"amount":5}""");
        InventoryView? seen = null;
        client.Inventory.Subscribe(view => seen = view);

        var token = client.Accounts.CreateUser().Answer(client);
        // The subscription was made for the first player, and has to deliver the new player's
        // inventory after the switch.
        client.Session.Apply(token).Answer(client);

        Assert.NotEqual(first, client.Session.User.Id);
        // The first player earned 5 on top of the starting coins; the new one has just the 10 from
        // the start.
        Assert.Equal(10, seen!.Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void An_email_address_leads_back_to_its_player()
    {
        using var service = machine.Start();
        var client = machine.Connect(service);
        var owner = client.Accounts.RegisterEmail(Email, Password).Answer(client);
        SwitchToNewPlayer(client);

        // The address differs from the registered one in case and in a trailing space, and must
        // still be recognised.
        var recovery = client.Accounts.RecoverWithEmail("ada@EXAMPLE.org ", Password).Answer(client);
        // OwnedElsewhere compares the address's owner with the player now signed in. It is true
        // for the new player and false further down, once the client has logged in as the owner.
        Assert.True(recovery.OwnedElsewhere);
        Assert.Equal(owner.Id, recovery.Account!.PlayerId);

        client.Session.Apply(client.Accounts.LogInWithEmail(Email, Password).Answer(client)).Answer(client);
        Assert.Equal(owner.Id, client.Session.User.Id);
        Assert.True(client.Session.User.HasEmail);
        Assert.False(client.Accounts.RecoverWithEmail(Email, Password).Answer(client).OwnedElsewhere);
    }

    [Theory]
    [InlineData(Email, "wrong horse")]
    [InlineData("nobody@example.org", Password)]
    public void Wrong_credentials_are_refused_as_such(string email, string password)
    {
        using var service = machine.Start();
        var client = machine.Connect(service);
        client.Accounts.RegisterEmail(Email, Password).Answer(client);

        var recovery = client.Accounts.RecoverWithEmail(email, password).Answer(client);

        Assert.False(recovery.Succeeded);
        // A wrong password and an unknown address give the same status, reported in the result and
        // not thrown.
        Assert.Equal(401, recovery.Cause!.Status);
    }

    [Fact]
    public void An_address_in_use_cannot_be_taken_over()
    {
        using var service = machine.Start();
        var client = machine.Connect(service);
        client.Accounts.RegisterEmail(Email, Password).Answer(client);
        SwitchToNewPlayer(client);

        Assert.Throws<BackendException>(() => client.Accounts.RegisterEmail(Email, "mine now").Answer(client));
        // The old password still works, so the refused registration has changed nothing.
        Assert.True(client.Accounts.RecoverWithEmail(Email, Password).Answer(client).Succeeded);
    }

    [Fact]
    public void The_password_is_nowhere_in_the_database()
    {
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            client.Accounts.RegisterEmail(Email, Password).Answer(client);
        }

        // The service has been closed by now. Latin1 turns each byte into one character, so an
        // ASCII password would be found even in a binary file.
        Assert.DoesNotContain(Password, File.ReadAllText(machine.DataFile, System.Text.Encoding.Latin1));
    }

    [Fact]
    public void An_outside_identity_is_linked_when_it_is_free_and_kept_by_its_owner_when_not()
    {
        HashSet<string> tickets = ["ada 1", "ada 2", "ada 3"];
        // Each ticket works once, since Remove succeeds only the first time. "ada 1" gives the
        // identity "ada", and so do the other two; "forged" is not in the set and gives null.
        machine.IdentityCheck = (_, token) => tickets.Remove(token) ? token.Split(' ')[0] : null;
        using var service = machine.Start();
        var client = machine.Connect(service);
        var owner = client.Session.User.Id;
        client.Accounts.LogInWithIdentity(IdentityProvider.GamesService, "ada 1", withSession: true).Answer(client);
        SwitchToNewPlayer(client);

        // With a session the login tries to link the identity to the current player. As "ada"
        // belongs to the first one, it is refused with an error of its own and the link stays
        // where it was.
        var refusal = Assert.Throws<BackendException>(() => client.Accounts
            .LogInWithIdentity(IdentityProvider.GamesService, "ada 2", withSession: true).Answer(client));
        Assert.Equal(BackendException.IdentityOwnedByAnother, refusal.Error);
        Assert.Throws<BackendException>(() => client.Accounts
            .LogInWithIdentity(IdentityProvider.GamesService, "forged", withSession: false).Answer(client));

        // Without a session the same identity leads to its owner and gives a token for that
        // player. A third ticket is needed because the refused attempt has used up the second.
        var token = client.Accounts.LogInWithIdentity(IdentityProvider.GamesService, "ada 3", withSession: false).Answer(client);
        client.Session.Apply(token).Answer(client);
        Assert.Equal(owner, client.Session.User.Id);
        Assert.True(client.Session.User.Has(IdentityProvider.GamesService));
    }

    [Fact]
    public void A_deleted_player_can_not_be_found_again_and_is_gone_after_a_restart()
    {
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            client.Call("earn", """{"amount":5}""");
            client.Accounts.RegisterEmail(Email, Password).Answer(client);
            // Setting this stat is what deletes the player. The effect on the address is
            // immediate: recovery fails and the address is free again before the service is
            // restarted.
            client.Stats.SetPrivate("marked_for_deletion", "1772618400").Answer(client);

            Assert.False(client.Accounts.RecoverWithEmail(Email, Password).Answer(client).Succeeded);
            Assert.True(client.Accounts.IsEmailFree(Email).Answer(client));
        }

        using var restarted = machine.Start();
        var next = machine.Connect(restarted);
        // The deleted player had earned 5 more coins, so the plain 10 shows that the machine gets
        // a new player and not the old one.
        Assert.Equal(10, next.Inventory().Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void A_deleted_player_is_in_no_file_any_more_once_the_next_backup_is_written()
    {
        long player;
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            player = client.Session.User.Id;
            client.Call("earn", """{"amount":5}""");
            client.Accounts.RegisterEmail(Email, Password).Answer(client);
        }

        // As when the saved game was once damaged.
        foreach (var aside in new[] { "service.damaged.1.db", "service.damaged.1.db-wal" })
            File.Copy(machine.DataFile, Path.Combine(machine.Folder, aside));

        // Two of the four files are the copies made just above. The count makes sure that the
        // search does find the address, without which the zero later on would prove nothing.
        Assert.Equal(4, CountFilesWithEmail());
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            client.Stats.SetPrivate("marked_for_deletion", "1772618400").Answer(client);
            // The client goes on as another player, so that the run does not end with the deleted
            // one signed in.
            SwitchToNewPlayer(client);
        }

        // Files set aside as damaged are covered as well, not just the data file and its backup.
        Assert.Equal(0, CountFilesWithEmail());
        // Single also checks that exactly one backup is left, so no older one can still hold the
        // player.
        using var backup = new Database(Directory.GetFiles(machine.Folder, "service.backup.*").Single());
        Assert.Empty(backup.Read("SELECT amount FROM wallet WHERE account = $1", row => row.GetInt64(0), player));
        Assert.Empty(machine.Errors);

        // The search goes through raw bytes and uses the address in lower case, which is how the
        // service stores it.
        int CountFilesWithEmail() => Directory.GetFiles(machine.Folder).Count(
            file => File.ReadAllBytes(file).AsSpan().IndexOf(Encoding.UTF8.GetBytes(Email.ToLowerInvariant())) >= 0);
    }

    [Fact]
    public void A_way_in_that_a_deleted_player_still_got_is_free_for_the_next_one()
    {
        // This check accepts any token and takes it as the identity itself, so "ada" stands for
        // the same one both times.
        machine.IdentityCheck = (_, token) => token;
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            client.Stats.SetPrivate("marked_for_deletion", "1772618400").Answer(client);
            // The identity is attached after the player was marked for deletion. Unless it goes
            // with that player, the next one could not attach it.
            client.Accounts.AttachIdentity(IdentityProvider.GamesService, "ada").Answer(client);
        }

        using var restarted = machine.Start();
        var next = machine.Connect(restarted);
        Assert.True(next.Accounts.AttachIdentity(IdentityProvider.GamesService, "ada").Answer(next).Has(IdentityProvider.GamesService));
    }

    [Fact]
    public void Clients_of_one_player_hear_each_other_and_nobody_else_does()
    {
        using var service = machine.Start();
        var heard = new List<string>();
        ServiceClient[] clients = [machine.Connect(service), machine.Connect(service), machine.Connect(service)];
        // The three clients start out as one player on one machine; the third is now somebody
        // else.
        SwitchToNewPlayer(clients[2]);
        for (var i = 0; i < clients.Length; i++)
            Join(clients[i], i);

        // The message goes out when the subscription delivers its view, so the clients have to
        // have joined before this line.
        clients[0].Chat.Subscribe(view => _ = view.GeneralRoom.Send("online-1"));
        // Each round waits for the first client and then pumps all three, which gives the message
        // time to reach the others. The third is pumped too, so its silence is not just a lack of
        // delivery.
        for (var frame = 0; frame < 3; frame++)
        {
            clients[0].WaitUntilIdle();
            foreach (var client in clients)
                client.Pump();
        }

        // In which order depends on when the service gets to it.
        Assert.Equal(["0 hears online-1", "1 hears online-1"], heard.Order());

        void Join(ServiceClient client, int number)
        {
            // The room is null until the chat view has arrived, which takes the wait and the pump
            // below. The handler is attached before joining, so that no message is missed in
            // between.
            IChatRoom? room = null;
            client.Chat.Subscribe(view => room = view.GeneralRoom);
            client.WaitUntilIdle();
            client.Pump();
            room!.MessageReceived += message => heard.Add($"{number} hears {message.Text}");
            room.Join().Answer(client);
        }
    }

    /// <summary>
    /// CreateUser only returns a token; applying it is what makes the client act as the new player.
    /// </summary>
    static void SwitchToNewPlayer(ServiceClient client) =>
        client.Session.Apply(client.Accounts.CreateUser().Answer(client)).Answer(client);
}
