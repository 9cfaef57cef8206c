/*
 * Plays the life of a player's session against an embedded backend: starting, keeping tokens,
 * noticing another device, receiving mail, reconciling the local record and deleting the account.
 * Most tests sign in and then step some frames, because news from the backend reaches the game
 * only as frames run. The session manager, its subscriptions and its flags are reached through
 * static members, so tests set flags before relying on them and take their listeners off again.
 */
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Tests.Service;

namespace Kelvo.Tests.Data;

public class AccountTests : SessionTest
{
    static BACKEND_MANAGER Session => BACKEND_MANAGER.get();

    static APP_DATA Record => F2P_SAVE_MANAGER.get_app_data();

    [Fact]
    public void The_session_starts_in_order_and_calls_everybody_who_waits_for_it()
    {
        var seen = new List<string>();
        World.MakeCurrent();
        KELVO_SAVE_MANAGER.init();
        BACKEND_MANAGER.init(_ => seen.Add("started"), progress => seen.Add(progress.ToString("0.00")));
        Session.get_api(_ => seen.Add("first"));
        Session.get_api(_ => seen.Add("second"));
        Assert.Equal("Guest", Session.get_guest_name());

        // Finishing the call runs the start to where the api exists; both waiting callbacks fire
        // in the order they asked, before the last progress step and the started callback.
        Finish(Session.get_api_async());
        Assert.Empty(Errors);
        // A second init on a running session is ignored: its callback would add again to the list,
        // which the expected sequence lacks.
        BACKEND_MANAGER.init(_ => seen.Add("again"), _ => { });
        Step(10);

        Assert.Equal(["0.11", "0.12", "0.13", "first", "second", "0.14", "started"], seen);
    }

    [Fact]
    public void Tokens_are_in_no_file_no_line_and_no_event()
    {
        SignIn();
        SaveManager.save();
        Step(10);

        var key = $"{BACKEND_CONSTANTS.CID}.{BACKEND_CONSTANTS.PRODUCTION_REALM}.refresh_token";
        var token = SECRETS.reveal(World.Preferences.Get(key));
        // Makes sure that a real token was revealed, as the searches below would prove nothing
        // with a wrong one.
        Assert.Equal(64, token.Length);

        Assert.All(Directory.GetFiles(Host.DataFolder), path =>
        {
            // Sharing for reading and writing lets this open files that the running game still
            // holds open for writing.
            using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            Assert.DoesNotContain(token, file.ReadToEnd());
        });
        Assert.DoesNotContain(Host.Lines, line => line.Message.Contains(token));
        Assert.DoesNotContain(F2P_ANALYTICS_MANAGER.queued_events, logged => string.Join(' ', logged.parameters.Values).Contains(token));
    }

    [Fact]
    public void Where_no_key_can_be_written_no_token_is_kept_and_the_player_gets_in_all_the_same()
    {
        // A folder where the key file belongs makes writing the key fail.
        Directory.CreateDirectory(Path.Combine(Host.DataFolder, "key"));

        SignIn();

        Assert.Equal("", SECRETS.hide("token"));
        Assert.True(Session.is_ready());
    }

    [Fact]
    public void A_key_that_only_another_user_can_read_is_replaced()
    {
        // This first call puts the key file in place, so that there is something to protect from
        // reading. The round trip at the end works only with a key that can be read again.
        SECRETS.hide("token");
        using var user = new OrdinaryUser(Host.DataFolder);
        OrdinaryUser.Protect(Path.Combine(Host.DataFolder, "key"), canBeRead: false);

        Assert.Equal("token", SECRETS.reveal(SECRETS.hide("token")));
    }

    [Fact]
    public void Another_device_of_the_player_stops_this_one_unless_it_cannot_be_stopped()
    {
        SignIn();
        Step(10);
        BACKEND_MANAGER.playing_on_another_device.value = false;

        // While the menus are still loading, an announcement from another device is not acted on.
        MENUS_SCENE.loading_finished.value = false;
        Announce("online-another");
        Assert.False(BACKEND_MANAGER.playing_on_another_device.value);

        MENUS_SCENE.loading_finished.value = true;
        // The game hears its own announcement too, and tells it apart by the device id after the
        // prefix.
        Announce("online-" + UTILITIES.get_multi_device_detection_device_id());
        Assert.False(BACKEND_MANAGER.playing_on_another_device.value);

        Announce("online-another");
        Assert.True(BACKEND_MANAGER.playing_on_another_device.value);
    }

    [Fact]
    public void Mail_is_there_for_those_who_ask_early_and_those_who_ask_late()
    {
        var heard = new List<string>();
        // The delegate is kept in a variable so that the very same one can be unsubscribed at the
        // end.
        BACKEND_MANAGER_MAIL_UPDATED early = () => heard.Add($"early {Session.mail_messages.Count}");
        BACKEND_MANAGER.subscribe_to_mail_change(early);
        SignIn();
        Step(10);
        Assert.Equal(["early 0"], heard);

        Finish(Session.ms_client.player_signed_in_1_2_1("Welcome", "Have fun"));
        Step(10);
        BACKEND_MANAGER_MAIL_UPDATED late = () => heard.Add($"late {Session.mail_messages.Count}");
        // Mail is already known here, so the late listener is called during the subscription,
        // without another frame.
        BACKEND_MANAGER.subscribe_to_mail_change(late);

        Assert.Equal(["early 0", "early 1", "late 1"], heard);
        BACKEND_MANAGER.unsubscribe_to_mail_change(early);
        BACKEND_MANAGER.unsubscribe_to_mail_change(late);
    }

    /// <summary>
    /// Whether the record has less xp, more xp or another user id, no issue is reported and the
    /// record is overwritten. With 100 xp too many, for example, it falls back to the amount in the
    /// inventory view.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, -100, false)] // The player has gone on somewhere else.
    [InlineData(0, 100, false)] // The backend's own notes agree with the wallet.
    [InlineData(1, 0, false)]
    public void A_device_that_remembers_something_else_believes_the_backends_notes(int otherId, int moreXp, bool expected)
    {
        SignIn();
        Step(10);
        var view = Session.inventory_view!;
        var xp = view.Currencies[CURRENCIES.PLAYER_XP_ID];
        Session.store_user_if_needed();
        Record.user_id += otherId;
        Record.player_xp += moreXp;

        Assert.Equal(expected, Finish(Session.sync_issue(view)));
        Assert.Equal(Session.get_user_id(), Record.user_id);
        Assert.Equal(xp, Record.player_xp);
    }

    [Fact]
    public void A_deleted_account_is_left_for_a_new_one_that_begins_with_nothing_of_the_old()
    {
        SignIn();
        Step(10);
        // Taken before the deletion, since afterwards get_user_id answers for the new account.
        var old = Session.get_user_id();
        Document.cash_builder_max_win = 7000;

        Assert.True(Finish(Session.delete_user()));

        Assert.NotEqual(old, Session.get_user_id());
        Assert.Equal(Session.get_user_id(), Record.user_id);
        Assert.Equal(Session.get_user_id(), Document._id);
        Assert.Equal(0, Document.cash_builder_max_win);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_account_that_cannot_be_deleted_now_goes_on_and_can_be_deleted_later()
    {
        SignIn();
        Step(10);
        var old = Session.get_user_id();
        var views = 0;
        BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener = _ => views++;
        BACKEND_MANAGER.subscribe_to_next_inventory_change(listener);

        Backend.IsDown = true;
        Assert.False(Finish(Session.delete_user()));
        Backend.IsDown = false;

        Session.refresh_subscriptions();
        Step(10);
        Assert.Equal(old, Session.get_user_id());
        // One view in all, counting the failed deletion and the refresh: the subscriptions
        // survived the failure, and the listener was not called twice.
        Assert.Equal(1, views);
        Assert.True(Finish(Session.delete_user()));
        BACKEND_MANAGER.unsubscribe_to_inventory_change(listener);
    }

    void Announce(string text)
    {
        // A second client with a session store of its own plays the other device, so its message
        // arrives as from another player's connection.
        using var other = Service.Connect(new SessionStore());
        other.Session.Ready.Answer(other);
        IChatRoom? room = null;
        using var subscription = other.Chat.Subscribe(view => room = view.GeneralRoom);
        // Waiting and pumping deliver the chat view that fills room; without them it would still
        // be null at the join.
        other.WaitUntilIdle();
        other.Pump();
        room!.Join().Answer(other);
        room.Send(text).Answer(other);
        // Gives the game under test a few frames to receive the message.
        Step(3);
    }
}
