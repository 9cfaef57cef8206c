/*
 * Reports a question that the player gets again, together with the game it came up in and the days
 * since the install. The question manager's delegate calls log_question_repeat, which finds the
 * game by the current analytics screen and sends nothing if that screen is not in the table. An
 * impossible install date is replaced before the event is built.
 */
namespace Kelvo.Game;

/// <remarks>When questions come again, the bank is too small for somebody.</remarks>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    const int MAX_DAYS_SINCE_INSTALL = 400_000;

    // The screens by what they are called in reports, and the names of their games.
    static readonly Dictionary<string, string> game_names = new()
    {
        ["INDIVIDUAL_PROWLE_SCENE:INDIVIDUAL_PROWLE"] = "The Prowle",
        ["CASH_BUILDER_SCENE:CASH_BUILDER"] = "Cash Builder",
        ["FINAL_PROWLE_SCENE:FINAL_PROWLE"] = "The Final Prowle",
    };

    /// <summary>
    /// Worked out afresh at each use, so the event sent after a reset already carries the new
    /// count.
    /// </summary>
    static int days_since_install =>
        F2P_SAVE_MANAGER.get().user_data.get_days_since_install(
            TimeZoneInfo.ConvertTime(ENGINE.world.Clock.UtcNow, ENGINE.world.Clock.Zone));

    void log_question_repeat(string question_id, int num_questions_asked)
    {
        if (!game_names.TryGetValue(F2P_ANALYTICS_MANAGER.current_screen.value, out var game_name))
        {
            GLOBAL.DEBUG_ERROR($"log_question_repeat() - Invalid Game Name: {F2P_ANALYTICS_MANAGER.current_screen.value}");
            return;
        }

        // The limit is more than a thousand years, which no real install date can give.
        if (days_since_install > MAX_DAYS_SINCE_INSTALL)
            reset_install_date();

        F2P_ANALYTICS_MANAGER.log_event("repeatedQuestion", new()
        {
            ["gameName"] = game_name,
            ["questionID"] = question_id,
            ["totalQuestions"] = num_questions_asked,
            ["daysPlayed"] = days_since_install,
        });
    }

    static void reset_install_date()
    {
        // Logged before the date is overwritten, or the message would show the new count instead
        // of the bad one.
        GLOBAL.DEBUG_ERROR($"get_days_since_install() returned invalid value: {days_since_install}");
        GLOBAL.DEBUG_ERROR("***   Install date reset to Todays date!   ***");
        F2P_SAVE_MANAGER.get().user_data.install_time_utc_time_ticks = ENGINE.world.Clock.UtcNow.UtcTicks;
        F2P_SAVE_MANAGER.get().save();
    }
}
