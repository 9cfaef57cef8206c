using static Kelvo.Model.Content.PROWLER_CONTENT;

namespace Kelvo.Game;

/// <remarks>Days change at midnight UTC, by the clock of the device.</remarks>
public partial class ONE_QUESTION_SHOOTOUT
{
    public const int MAX_DAY_OF_WEEK = 7;

    /// <summary>How many prowlers of today still wait for the player.</summary>
    public static int challenges_available =>
        PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count(prowler => prowler.can_be_challenged && is_of_today(prowler));

    /// <summary>7 for today, 6 for tomorrow, and so on to yesterday, which has 1.</summary>
    public static int list_order(DAY_OF_WEEK active_day) =>
        MAX_DAY_OF_WEEK - ((int)active_day - get_today() + MAX_DAY_OF_WEEK) % MAX_DAY_OF_WEEK;

    public static bool is_of_today(COLLECTED_PROWLER prowler) =>
        list_order(PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler.id).oqs_active_day) == MAX_DAY_OF_WEEK;

    static int get_today() =>
        KELVO_CHEAT_MANAGER.active is { oqs_day: not KELVO_CHEAT_MANAGER.OQS_DAY.OFF } cheats
            ? cheats.oqs_day - KELVO_CHEAT_MANAGER.OQS_DAY.MONDAY

            // The clock's week begins on Sunday.
            : ((int)ENGINE.world.Clock.UtcNow.DayOfWeek + MAX_DAY_OF_WEEK - 1) % MAX_DAY_OF_WEEK;
}
