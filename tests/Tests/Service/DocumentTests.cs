/*
 * Tests the document that the service keeps for each player. The game loads it with one call and
 * sends it back whole with another, or sends only its differences with a third. StoreFrom, Update
 * and Load wrap these calls, and Arguments builds their JSON. StoreFrom also writes a device id
 * into the document; an Update has to come from the device that stored last. Documents are
 * compared as JSON text, which covers all the fields that are written.
 */
using Kelvo.Model;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;
using Kelvo.Service.Session;

namespace Kelvo.Tests.Service;

public class DocumentTests
{
    const string Device = "this device";

    [Fact]
    public void A_new_player_has_a_document_with_their_name_on_it()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);

        var document = Load(client, client.Session.User.Id);

        Assert.Equal(client.Session.User.Id, document._id);
        // Ticks are compared exactly, so the service has to take the time from the machine's
        // clock.
        Assert.Equal(machine.Clock.Now.UtcDateTime.Ticks, document.install_time_utc_time_ticks);
    }

    [Fact]
    public void Changes_turn_the_stored_document_into_the_games_and_outlive_a_restart()
    {
        using var machine = new ServiceMachine();
        USER_DATA document;
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            document = StoreFrom(client, Device);
            // Taken as text before the edits, because the same object is changed in place and
            // would otherwise leave nothing to compare with.
            var before = WireJson.Write(document);
            // The edits cover a value inside a nested object, an addition to a list and a replaced
            // collection.
            document.single_player_info.name = "Ada";
            document.achievements_save_data.Add(new ACHIEVEMENT_SAVE_DATA("achievements.one"));
            document.favourite_prowler_id = ["items.prowlers.Drusk"];

            Assert.Equal(UPDATE_USER_DATA_RESPONSE.RESPONSE_CODE.SUCCESS, Update(client, Device, before, document).code);
        }

        using var restarted = machine.Start();
        // The second service has only the stored data to go by, so the update must have been saved
        // and not just held in memory.
        var again = machine.Connect(restarted);
        Assert.Equal(WireJson.Write(document), WireJson.Write(Load(again, document._id)));
    }

    [Fact]
    public void A_device_whose_document_is_out_of_date_is_told_so_and_changes_nothing()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        var document = StoreFrom(client, Device);
        var before = WireJson.Write(document);
        // Makes the other device the last one to store, so the copy held under Device is out of
        // date although its content hardly differs. The update is answered with a code, not an
        // exception, and the stored name stays empty.
        StoreFrom(client, "another device");
        document.single_player_info.name = "Ada";

        var reply = Update(client, Device, before, document);

        Assert.Equal(UPDATE_USER_DATA_RESPONSE.RESPONSE_CODE.MODIFIED_BY_OTHER_DEVICE, reply.code);
        Assert.Equal("", Load(client, document._id).single_player_info.name);
    }

    [Fact]
    public void What_the_service_owns_can_not_be_written_by_the_game()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        var document = Load(client, client.Session.User.Id);
        document.tier = 13;
        document.all_time_score = 1_000_000;

        // The call succeeds although the document claims a tier and a score. The service keeps its
        // own values for both, as loading again shows.
        client.Call("store_user_data_1_4_0", Arguments("serialised_user_data", WireJson.Write(document)));

        var stored = Load(client, document._id);
        Assert.Equal(USER_DATA.NEVER_PLAYED_TIER, stored.tier);
        Assert.Equal(0, stored.all_time_score);
    }

    /// <summary>
    /// Even "{}", which is valid JSON for an object, is refused, since it does not say whose
    /// document it is.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    public void A_text_that_is_not_the_players_document_is_never_stored(string text)
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        var document = StoreFrom(client, Device);

        var refusal = Assert.Throws<BackendException>(() => client.Call("store_user_data_1_4_0", Arguments("serialised_user_data", text)));

        Assert.Equal(BackendException.BadRequest, refusal.Error);
        // The earlier document must still be there unchanged after the refusal.
        Assert.Equal(WireJson.Write(document), WireJson.Write(Load(client, document._id)));
    }

    [Fact]
    public void Others_see_only_who_a_player_is()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        var document = StoreFrom(client, Device);
        document.single_player_info.name = "Ada";
        document.has_run_out_gold_before = true;
        client.Call("store_user_data_1_4_0", Arguments("serialised_user_data", WireJson.Write(document)));
        // Creates a second user and moves the client's session to them, so the loads below are
        // made by somebody else. The inner Answer yields the new user, the outer one waits until
        // the session has changed.
        client.Session.Apply(client.Accounts.CreateUser().Answer(client)).Answer(client);

        var seen = Load(client, document._id);

        Assert.Equal("Ada", seen.single_player_info.name);
        // The flag was stored as true, but a stranger gets its default. Loading id 1 gives a
        // document marked as default instead of an error.
        Assert.False(seen.has_run_out_gold_before);
        Assert.True(Load(client, userId: 1).is_default);
    }

    [Fact]
    public void The_welcome_message_comes_once_however_often_the_game_asks()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);

        for (var start = 0; start < 3; start++)
            client.Call("player_signed_in_1_2_1", """{"welcome_mail_subject":"Hello","welcome_mail_body":"Good luck"}""");

        var message = Assert.Single(client.Mail.Search().Answer(client));
        // Claims the same message twice. The balance of 110 is the 10 coins at the start and 100
        // from the attachment; paid twice it would be 210.
        client.Mail.Update(message.Id, MailState.Claimed, acceptAttachments: true).Answer(client);
        client.Mail.Update(message.Id, MailState.Claimed, acceptAttachments: true).Answer(client);
        Assert.Equal(110, client.Inventory().Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void Only_somebody_who_has_hardly_begun_may_start_anew()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();
        var client = machine.Connect(service);
        client.Call("buy_hat");

        // One hat still counts as hardly begun: the reset succeeds, gives back the 10 coins and
        // takes the hat. After 500 earned coins it is refused with success false, and the balance
        // stays at 510.
        Assert.True(WireJson.Read<GENERIC_RESPONSE>(client.Call("reset_ftux_user"))!.success);
        Assert.Equal(10, client.Inventory().Currencies[SmallRules.Coins]);
        Assert.Empty(client.Inventory().Items);

        client.Call("earn", """{"amount":500}""");
        Assert.False(WireJson.Read<GENERIC_RESPONSE>(client.Call("reset_ftux_user"))!.success);
        Assert.Equal(510, client.Inventory().Currencies[SmallRules.Coins]);
    }

    /// <summary>
    /// Loads the signed-in player's document, marks it with the device and stores it whole. The
    /// returned object is the one that was sent, so callers can edit it and use its text as the
    /// state the service holds.
    /// </summary>
    static USER_DATA StoreFrom(ServiceClient client, string device)
    {
        var document = Load(client, client.Session.User.Id);
        document.current_device_id = device;
        client.Call("store_user_data_1_4_0", Arguments("serialised_user_data", WireJson.Write(document)));
        return document;
    }

    static UPDATE_USER_DATA_RESPONSE Update(ServiceClient client, string device, string before, USER_DATA document)
    {
        // Only the differences travel, as JSON text inside a string argument, together with the
        // device they come from.
        var changes = WireJson.Write(DocumentDifference.Between(before, WireJson.Write(document)));
        var reply = client.Call("update_user_data_1_4_0", Arguments("device_id", device, "json_changes", changes));
        return WireJson.Read<UPDATE_USER_DATA_RESPONSE>(reply)!;
    }

    /// <summary>
    /// The reply is a JSON string whose content is itself JSON, so it is read twice: first to the
    /// text, then to the document.
    /// </summary>
    static USER_DATA Load(ServiceClient client, long userId) =>
        WireJson.Read<USER_DATA>(WireJson.Read<string>(client.Call("get_user_data", $$"""{"user_id":{{userId}}}"""))!)!;

    /// <summary>
    /// Takes names and values in turn: "device_id", "x", "json_changes", "{}" become two
    /// properties, both strings. An odd number of texts or a repeated name throws.
    /// </summary>
    static string Arguments(params string[] namesAndValues) =>
        WireJson.Write(namesAndValues.Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]));
}
