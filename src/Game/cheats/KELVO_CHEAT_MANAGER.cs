namespace Kelvo.Game;

/// <summary>
/// The switches that rounds, menus and services obey. Those who do ask for the <see cref="active"/> manager each time, so
/// that nothing is left of a switch in players' builds.
/// </summary>
public partial class KELVO_CHEAT_MANAGER : F2P_CHEAT_MANAGER
{
    public const long TEST_FINAL_PROWLE_HEADSTARTS = 3;
    public const long TEST_FINAL_PROWLE_JACKPOT = 10_000;
    public const long TEST_FINAL_PROWLE_PLAYER_XP = 40;

    public bool show_win_rates;

    /// <summary>Each question is followed by how hard it is, and its subject.</summary>
    public bool show_question_difficulty;

    /// <summary>The highest stage is played without a press. Only the developers' configuration sets this.</summary>
    public bool auto_play_on;

    public bool always_show_level_up_popup;

    /// <summary>The map opens as if the player had just reached a new level.</summary>
    public bool map_show_level_up;

    /// <summary>Reminders come a moment after the game has been left.</summary>
    public bool instant_push_notifications;

    public bool pad_milestone_leaderboards;

    /// <summary>A final round needs no head-to-head before it, and the service hears nothing of it.</summary>
    public bool test_final_prowle;

    public PROWLER_QUESTION_ODDS_CONTENT.DIFF_INDEX test_final_prowle_difficulty = PROWLER_QUESTION_ODDS_CONTENT.DIFF_INDEX.NORMAL;

    /// <summary>What the prowler thinks of its current question in the final round.</summary>
    public string prowler_probabilities = "";

    /// <summary>After a pause of this length the game begins anew.</summary>
    public uint min_seconds_to_force_restart = 10;

    public OQS_DAY oqs_day;
    public bool oqs_unlock;

    /// <summary>The shootout's button has yet to see what was changed.</summary>
    public bool oqs_cheat_updated;

    /// <summary>Whose subject the shootout has.</summary>
    public enum OQS_DAY
    {
        OFF,
        MONDAY,
        TUESDAY,
        WEDNESDAY,
        THURSDAY,
        FRIDAY,
        SATURDAY,
        SUNDAY,
    }

    /// <summary>None when nobody may or wants to cheat.</summary>
    public static KELVO_CHEAT_MANAGER? active => get() is { Enabled: true } manager ? manager : null;

    public static new KELVO_CHEAT_MANAGER? get() => CHEAT_MANAGER.get() as KELVO_CHEAT_MANAGER;

    /// <summary>To be called before anything else asks for a manager.</summary>
    public static new void init()
    {
        if (cheats_enabled)
            set_cheat_manager(new KELVO_CHEAT_MANAGER(), nameof(KELVO_CHEAT_MANAGER));
    }
}
