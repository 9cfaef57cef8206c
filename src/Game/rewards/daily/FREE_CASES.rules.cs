namespace Kelvo.Game;

/// <remarks>When there are cases. It holds wherever the player is, also before the button is there.</remarks>
public partial class FREE_CASES
{
    const int timed_reward_repeat_hours = 4;

    static readonly SHARED<TIMED_REWARD> reward = new(() => new(timed_reward_repeat_hours));
    static readonly SHARED<bool> is_registered = new();

    /// <summary>The goal that stands for one case or for two, whichever it is now.</summary>
    static ACHIEVEMENT free_cases => ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD1);

    /// <summary>To be called before the goals are there. Once is enough.</summary>
    public static void register()
    {
        if (is_registered.value)
            return;

        is_registered.value = true;
        ACHIEVEMENT.achievement_claimed_delegate.add(on_achievement_claimed);
        ACHIEVEMENT_MANAGER.achievement_manager_inited_delegate.add(setup_timed_reward);
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.add(setup_timed_reward);
        ONE_SECOND_TIMER.one_second_timer_triggered.add(check_timed_reward_expiration);
    }

    public static bool should_show_double_timed_reward() =>
        reward.value.has_missed_slot(F2P_SAVE_MANAGER.get().user_data.free_cases_last_claimed_timed_reward);

    public static long seconds_until_next_timed_reward() => reward.value.seconds_until_next();

    [Cheat("Award Free Case timed rewards")]
    public void award_free_case_timed_rewards()
    {
        free_cases.reset();
        free_cases.set_progress(1);
    }

    // Whoever has claimed it saves the document next.
    static void on_achievement_claimed(ACHIEVEMENT goal)
    {
        if (goal.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.FREE_CASES)
            F2P_SAVE_MANAGER.get().user_data.free_cases_last_claimed_timed_reward = ACHIEVEMENT_MANAGER.get_server_synced_epoch();
    }

    static void check_timed_reward_expiration()
    {
        if (ACHIEVEMENT_MANAGER.is_inited && reward.value.is_over())
            setup_timed_reward();
    }

    // What was left of the last slot is gone: it counts for whether there are two now.
    static void setup_timed_reward()
    {
        var can_claim = reward.value.begin_slot(ref F2P_SAVE_MANAGER.get().user_data.free_cases_last_claimed_timed_reward);

        foreach (var goal in ACHIEVEMENT_MANAGER.get().get_all_achievements().Where(goal => goal.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.FREE_CASES))
            goal.reset();

        free_cases.set_progress(can_claim ? 1 : 0);
    }
}
