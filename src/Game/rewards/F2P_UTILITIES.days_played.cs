/*
 * Compares the local date of this game with that of the last one and moves two goals on by the
 * difference. The work is started without being awaited, so callers go on before the goals change.
 * The time and zone stored at the end are what the next call compares with.
 */
namespace Kelvo.Game;

public partial class F2P_UTILITIES
{
    /// <summary>Counts the days on which somebody plays, and those without a gap. Called after each game.</summary>
    public static void update_days_played_achievements() => ENGINE.world.MainThread.Forget(update_days_played_async());

    static async Task update_days_played_async()
    {
        var play_days_achievement = ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH5_PLAY_FOR_DAYS);
        var play_consecutive_days_achievement = ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH10_PLAY_CONSECUTIVE_DAYS);

        try
        {
            var now = await get_utc_time_ticks();
            var user_data = F2P_SAVE_MANAGER.get().user_data;
            // Calendar days, not spans of 24 hours: 23:50 to 00:10 gives 1. Both times are read in
            // the present zone.
            var days = (get_local_day(now) - get_local_day(user_data.last_played_game_utc_time_ticks)).Days;

            // Who travels could otherwise play on more days than there are.
            var zone = (int)ENGINE.world.Clock.Zone.BaseUtcOffset.TotalHours;
            var is_same_zone = zone == user_data.local_time_utc_offset_hours;
            var is_first_game = user_data.local_time_utc_offset_hours == F2P_USER_DATA.DEFAULT_LOCAL_TIME_UTC_OFFSET_HOURS;

            // A second game on the same day in the same zone gives 0 and leaves both goals alone.
            if (days > 1 || !is_same_zone)
                play_consecutive_days_achievement.set_progress(1);
            else if (days == 1)
                play_consecutive_days_achievement.increment_progress();

            // The first game finds the default offset stored, not a zone, and still counts.
            if (days >= 1 && (is_same_zone || is_first_game))
                play_days_achievement.increment_progress();

            user_data.last_played_game_utc_time_ticks = now;
            user_data.local_time_utc_offset_hours = zone;
            F2P_SAVE_MANAGER.get().save();
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"Error getting server time '{error.Message}'");
        }
    }

    static DateTime get_local_day(long utc_ticks) => BASE_UTILITIES.get_local_date_time(get_utc_date_time(utc_ticks)).Date;
}
