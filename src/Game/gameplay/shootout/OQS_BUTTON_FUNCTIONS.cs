namespace Kelvo.Game;

/// <summary>The way to the shootout: locked for beginners, and with a badge for as long as somebody waits for a question.</summary>
public class OQS_BUTTON_FUNCTIONS : Component
{
    public ONE_QUESTION_SHOOTOUT_SO one_question_shootout_so = null!;
    public LOCKABLE_BUTTON lockable_button = null!;
    public INDICATOR breadcrumbs = null!;

    public bool is_button_locked => lockable_button.is_locked();

    public void check_button_lock_status()
    {
        if (!PROWLER_CONTENT_MANAGER.is_valid)
            return;

        var available_challenges = ONE_QUESTION_SHOOTOUT.challenges_available;
        var unlock_level = KELVO_CHEAT_MANAGER.active is { oqs_unlock: true } ? STAGE_TABLE.INITIAL_LEVEL : one_question_shootout_so.button_unlock_level;
        lockable_button.set_lock_state(KELVO_SAVE_MANAGER.get().player_level < unlock_level, unlock_level);
        breadcrumbs.setup(is_button_locked ? 0 : available_challenges);

        // Nobody is to be asked for what can't be done today.
        var goal = ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY14_OQS_CHALLENGED);
        goal.set_disabled(goal.get_progress() == 0 && (is_button_locked || available_challenges == 0));
    }

    /// <summary>To be called when the player is told that the shootout is open.</summary>
    public static void log_unlock() => F2P_ANALYTICS_MANAGER.log_event("oqsButtonUnlock", new()
    {
        ["daysPlayed"] = (int)ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH5_PLAY_FOR_DAYS).get_progress(),
    });

    // A day can begin, and its prowler be won, while the player is on another screen, from where the goals are one press away.
    protected override void OnCreated()
    {
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.listen_always(this, begin_day);
        PROWLER_DETAIL.prowler_detail_unlock_check_oqs_daily_goal_delegate.listen_always(this, _ => check_button_lock_status());
    }

    protected override void OnEnabled()
    {
        PROWLER_COLLECTION_MANAGER.collection_updated.listen(this, check_button_lock_status);
        check_button_lock_status();
    }

    protected override void OnStep()
    {
        if (KELVO_CHEAT_MANAGER.active is not { oqs_cheat_updated: true } cheats)
            return;

        cheats.oqs_cheat_updated = false;
        check_button_lock_status();
    }

    void begin_day()
    {
        KELVO_CHEAT_MANAGER.active?.oqs_day = KELVO_CHEAT_MANAGER.OQS_DAY.OFF;
        check_button_lock_status();
    }
}
