/*
 * Plans the reminders that the host shows while the player is away. Each pause clears what was
 * planned and plans afresh, and each return only clears. Three candidates are offered in a fixed
 * order: the end of the league, the final round, then the free cases. Each passes through
 * schedule_a_notification, which drops those that are due already or too close to one accepted
 * earlier, so the order of the calls is also their priority.
 */
namespace Kelvo.Game;

/// <remarks>Planned anew each time that the player leaves. A few at most, and never two within an hour.</remarks>
public partial class REMINDER_MANAGER
{
    const int NOTIFICATION_OFFSET_SECONDS = 300;
    const int LEEWAY_SECONDS = 3600;
    const int SECONDS_BEFORE_TRIED_OUT = 3;
    const int PICTURE_SIZE = 256;

    public PUSH_NOTIFICATIONS_SO data_so = null!;

    /// <summary>
    /// Holds the delays without the added offset. The offset is the same for all, so the distances
    /// between reminders are not changed by it.
    /// </summary>
    readonly List<long> already_scheduled_seconds = [];

    static USER_DATA user_data => F2P_SAVE_MANAGER.get().user_data;

    protected override void OnCreated() => UTILITIES.set_dont_destroy_on_load(Node);

    protected override void OnPaused(bool paused)
    {
        clear_notifications();

        if (paused)
            schedule_notifications();
    }

    /// <summary>A new player is in the middle of something else.</summary>
    void schedule_notifications()
    {
        if (!TUTORIAL_DATA.can_check_status || !TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT19_PROWLER_CONTINUE))
            return;

        // Delays count from the moment of planning, so those of an earlier pause would wrongly
        // block new ones.
        already_scheduled_seconds.Clear();

        if (!user_data.leagues_locked)
        {
            var seconds_before_end = data_so.hours_before_league_ends_for_notification * GLOBAL.SECONDS_PER_HOUR;
            // With 20 hours left and 12 hours' notice the delay is 8 hours. With 10 hours left it
            // is negative, and the reminder is dropped.
            schedule_a_notification(get_seconds_left_for_epoch(user_data.current_league_end_epoch) - seconds_before_end, data_so.leagues_id, $"{data_so.leagues_body_ls}");
        }

        if (PROWLER_CONTENT_MANAGER.is_valid && final_prowle_prowler_id.value != ""
            && PROWLER_CONTENT_MANAGER.get().get_prowler_content(final_prowle_prowler_id.value) is { nickname: not "" } prowler)
        {
            var name = prowler.get_long_name(new_line_after_the: false, the_size_percent: 0);
            schedule_a_notification(
                get_seconds_left_for_epoch(final_prowle_unlock_epoch.value), data_so.final_prowle_id, string.Format($"{data_so.final_prowle_body_ls}", name), prowler.image_prefix);
        }

        schedule_a_notification(FREE_CASES.seconds_until_next_timed_reward(), data_so.free_cases_id, $"{data_so.free_cases_body_ls}");
    }

    /// <param name="image_prefix">Of the prowler that looks out of it.</param>
    void schedule_a_notification(long delay, string id, string body, string image_prefix = "")
    {
        if (delay <= 0 || !can_schedule_for_seconds(delay))
            return;

        already_scheduled_seconds.Add(delay);
        // A delay of 7,200 seconds is handed over as 7,500.
        var seconds = delay + NOTIFICATION_OFFSET_SECONDS;

        // The right side is worked out before either variable changes, so the text names the real
        // wait while the reminder comes after three seconds.
        if (KELVO_CHEAT_MANAGER.active is { instant_push_notifications: true })
            (body, seconds) = ($"{body} [in {seconds}s]", SECONDS_BEFORE_TRIED_OUT);

        var face = image_prefix == "" ? null : EXPRESSION_FADER.find_prowler_texture(image_prefix, EXPRESSION_FADER.EXPRESSION_TYPE.IDLE);
        World.Host.Reminders.Add(id, body, TimeSpan.FromSeconds(seconds), face?.ToPng(PICTURE_SIZE));
    }

    /// <summary>
    /// The limit itself counts as too close: after a delay of 7,200, one of 10,800 is refused and
    /// one of 10,801 accepted.
    /// </summary>
    bool can_schedule_for_seconds(long delay) => !already_scheduled_seconds.Exists(seconds => Math.Abs(seconds - delay) <= LEEWAY_SECONDS);

    /// <summary>Nobody can tell whether the player has come back because of a reminder; the last one gets the credit.</summary>
    void clear_notifications()
    {
        if (World.Host.Reminders.Shown is { } reminder)
            F2P_ANALYTICS_MANAGER.log_event("appStarted", new() { ["startNotificationId"] = reminder.Id });

        World.Host.Reminders.Clear();
    }

    /// <summary>
    /// Reckoned as long, so that an epoch in the past gives a negative number, which
    /// schedule_a_notification drops.
    /// </summary>
    static long get_seconds_left_for_epoch(uint epoch) => (long)epoch - BASE_UTILITIES.get_current_epoch();
}
