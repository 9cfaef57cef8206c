/*
 * Minimises the game by raising PauseChanged, lets one step pass, and checks which reminders wait
 * at the host. The constructor signs in, supplies the prowler that the final's reminder is about
 * and puts a REMINDER_MANAGER into the active scene. Each test then sets the end of the league or
 * the unlocking of the final relative to the host's clock, which it can also move forward. Coming
 * back raises the opposite event, which clears the reminders.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.App;

public sealed class ReminderTests : SessionTest
{
    const int Minute = 60;
    const int Hour = 60 * Minute;
    const string League = "kelvo_leagues";
    const string Final = "kelvo_final_prowle";

    public ReminderTests() : base(withAssets: true)
    {
        SignIn();
        PROWLER_CONTENT_MANAGER.init([new PROWLER_CONTENT { Id = "items.prowlers.Drusk", nickname = "The Sleeper", image_prefix = "drusk" }]);
        REMINDER_MANAGER.final_prowle_prowler_id.value = "items.prowlers.Drusk";
        Document.set_tutorial_shown((int)TUTORIAL_ID.TUT19_PROWLER_CONTINUE);
        var node = new Node(World, "reminders");
        node.Add(new REMINDER_MANAGER { data_so = World.Files.Read<PUSH_NOTIFICATIONS_SO>("Data/Reminders") });
        node.MoveTo(World.Scenes.Active);
    }

    /// <summary>Each comes five minutes late, and the league's half a day early.</summary>
    public static TheoryData<int, int, (string, int)[]> Plans => new()
    {
        { 20 * Hour, 30 * Minute, [(League, 8 * Hour + 5 * Minute), (Final, 35 * Minute)] },
        { 13 * Hour, 2 * Hour, [(League, 65 * Minute)] },
        { 13 * Hour, 2 * Hour + 1, [(League, 65 * Minute), (Final, 125 * Minute + 1)] },
        { 12 * Hour, 1, [(Final, 5 * Minute + 1)] },
        { 0, 0, [] },
    };

    [Theory]
    [MemberData(nameof(Plans))]
    public void The_system_reminds_whoever_has_minimised_the_game(int secondsOfLeague, int secondsUntilFinal, (string, int)[] expected)
    {
        var now = (uint)Host.Now.ToUnixTimeSeconds();
        (Document.tier, Document.current_league_end_epoch) = (1, now + (uint)secondsOfLeague);
        REMINDER_MANAGER.final_prowle_unlock_epoch.value = now + (uint)secondsUntilFinal;
        Host.Raise(new PauseChanged(true));
        Step();

        // The order counts as well: the league comes first even when the final is due sooner.
        // Rounding removes the part of a second that was lost when the clock was turned into whole
        // seconds.
        Assert.Equal(expected, Host.Reminders.Waiting.Select(reminder => (reminder.Id, (int)Math.Round((reminder.Time - Host.Now).TotalSeconds))));
        Assert.All(Host.Reminders.Waiting, reminder => Assert.Equal(reminder.Id == Final, reminder.Picture != null));
    }

    [Fact]
    public void The_next_free_case_is_worth_a_reminder()
    {
        FREE_CASES.register();
        Finish(ACHIEVEMENT_MANAGER.init());
        Host.Raise(new PauseChanged(true));
        Step();

        var reminder = Assert.Single(Host.Reminders.Waiting);
        Assert.Equal(("kelvo_free_cases", 16, 5), (reminder.Id, reminder.Time.Hour, reminder.Time.Minute));
    }

    [Fact]
    public void Coming_back_takes_all_reminders_back_and_counts_the_last_one()
    {
        Document.tier = 1;
        Document.current_league_end_epoch = (uint)Host.Now.ToUnixTimeSeconds() + 20 * Hour;
        REMINDER_MANAGER.final_prowle_unlock_epoch.value = (uint)Host.Now.ToUnixTimeSeconds() + 12 * Hour;
        Host.Raise(new PauseChanged(true));
        Step();
        // The league's reminder is due after 8:05 hours and the final's after 12:05. Nine hours
        // on, the first has been shown and only the second still waits.
        Host.Now += TimeSpan.FromHours(9);
        Step();
        Assert.Equal([Final], Host.Reminders.Waiting.Select(reminder => reminder.Id));

        Host.Raise(new PauseChanged(false));
        Step();
        var counted = F2P_ANALYTICS_MANAGER.queued_events[^1];
        // The league's reminder was the last one shown, so the start is counted as coming from it.
        // The final's is withdrawn without being counted.
        Assert.Equal(("appStarted", League), (counted.event_name, counted.parameters["startNotificationId"]));
        Assert.Equal((0, null), (Host.Reminders.Waiting.Count, Host.Reminders.Shown));
    }

    [Fact]
    public void Only_developers_are_reminded_at_once_and_told_when_it_would_have_been()
    {
        KELVO_CHEAT_MANAGER.init();
        KELVO_CHEAT_MANAGER.active?.toggle_instant_push_notifications();
        REMINDER_MANAGER.final_prowle_unlock_epoch.value = (uint)Host.Now.ToUnixTimeSeconds() + Hour;
        Host.Raise(new PauseChanged(true));
        Step();

        var reminder = Assert.Single(Host.Reminders.Waiting);
        var (seconds, isTold) = ((int)Math.Round((reminder.Time - Host.Now).TotalSeconds), reminder.Text.EndsWith("[in 3900s]", StringComparison.Ordinal));
        // An hour and the usual 5 minutes are 65 minutes, the 3900 seconds named in the text. A
        // development build reminds after 3 seconds and adds that note; any other keeps the normal
        // time and text, even though the test tries to switch the cheat on.
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD ? (3, true) : (65 * Minute, false), (seconds, isTold));
    }
}
