namespace Kelvo.Game;

public partial class ACHIEVEMENT_MANAGER
{
    /// <summary>Raised before the reset is saved, so that it takes along what the listeners change.</summary>
    public static readonly SIGNAL<ACHIEVEMENT_MANAGER_DELEGATE> achievement_manager_daily_goals_reset = new() { may_go_unheard = true };

    public static long seconds_to_daily_goal_reset() => get_epoch_at_midnight() + GLOBAL.SECONDS_PER_DAY - get_server_synced_epoch();

    public static long get_server_synced_epoch() => F2P_UTILITIES.get_server_epoch_using_cached_data();

    static long get_epoch_at_midnight()
    {
        var now = get_server_synced_epoch();
        return now - now % GLOBAL.SECONDS_PER_DAY;
    }

    static void check_daily_goal_expiration()
    {
        if (!F2P_SAVE_MANAGER.is_valid || !F2P_SAVE_MANAGER.get().has_loaded_user_data)
            return;

        // A clock that was ahead once must not keep the next days from beginning.
        var user_data = F2P_SAVE_MANAGER.get().user_data;
        user_data.daily_goals_last_reset = Math.Min(user_data.daily_goals_last_reset, get_server_synced_epoch());

        if (user_data.daily_goals_last_reset < get_epoch_at_midnight())
            get().reset_daily_goals();
    }

    public void reset_daily_goals()
    {
        foreach (var achievement in achievements.Values.Where(should_reset_achievement_on_daily_goals_reset))
            achievement.reset();

        F2P_SAVE_MANAGER.get().user_data.daily_goals_last_reset = get_server_synced_epoch();
        achievement_manager_daily_goals_reset.raise?.Invoke();
        F2P_SAVE_MANAGER.get().save();
    }

    static bool should_reset_achievement_on_daily_goals_reset(ACHIEVEMENT achievement) =>
        achievement.type != ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.ACHIEVEMENT
        && achievement.id != ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED
        && !waits_to_be_claimed(achievement)
        && !was_paid_ahead(achievement);

    /// <summary>What is paid once ever waits for the player. The others come by mail when their day is over.</summary>
    static bool waits_to_be_claimed(ACHIEVEMENT achievement) =>
        achievement.id == ACHIEVEMENT_ID.DAILY13_ACHIEVEMENT_HUNTER && achievement.is_ready_to_claim();

    /// <summary>The day that begins was paid for while the clock was ahead. A clock that was ahead by more than a day holds nothing back.</summary>
    static bool was_paid_ahead(ACHIEVEMENT achievement) =>
        achievement.get_claimed_epoch() is var claimed
        && claimed >= get_epoch_at_midnight()
        && claimed <= get_server_synced_epoch() + GLOBAL.SECONDS_PER_DAY;
}
