/*
 * Translates an achievement into the kind of round that advances it, and plays a beckoning
 * animation on the button of the round that was asked for. The request waits in wanted_game_mode,
 * where null means that there is none.
 */
namespace Kelvo.Game;

/// <remarks>Who is led here by a goal sees which round brings it nearer.</remarks>
public partial class MAIN_MENU
{
    const string BECKON_ANIM = "Beckon";

    public static HIGHLIGHT_GAME_MODE get_mode_for(ACHIEVEMENT_ID goal) => goal switch
    {
        ACHIEVEMENT_ID.ACH1_COMPLETE_CASH_BUILDERS or ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY => HIGHLIGHT_GAME_MODE.CASH_BUILDER,

        ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES or ACHIEVEMENT_ID.DAILY3_FINAL_SHOWDOWN
            or ACHIEVEMENT_ID.DAILY7_VICTORIOUS_CHAMPION => HIGHLIGHT_GAME_MODE.FINAL_PROWLE,

        ACHIEVEMENT_ID.ACH2_WIN_PROWLES or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_US_STARTER
            or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER or ACHIEVEMENT_ID.ACH13_PUSH_BACK_PROWLER
            or ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON => HIGHLIGHT_GAME_MODE.PROWLE,

        _ => HIGHLIGHT_GAME_MODE.NONE,
    };

    /// <summary>
    /// Relies on highlighted_game_mode, so highlight_primary_game_mode should have run before.
    /// </summary>
    void beckon_to_wanted_mode()
    {
        if (wanted_game_mode.value is not { } wanted)
            return;

        // Used up before anything plays, so one request beckons once, even if its button turns out
        // to be inactive.
        wanted_game_mode.value = null;
        // NONE means no particular round, so the golden button beckons instead. If nothing is
        // golden either, the choice falls to the head-to-head.
        var animator = (wanted == HIGHLIGHT_GAME_MODE.NONE ? highlighted_game_mode : wanted) switch
        {
            HIGHLIGHT_GAME_MODE.CASH_BUILDER => cash_builder_button_animator,
            HIGHLIGHT_GAME_MODE.FINAL_PROWLE => final_prowle_button_animator,
            _ => prowle_button_animator,
        };

        if (animator.IsActiveAndEnabled)
            UTILITIES.play_anim(animator, BECKON_ANIM);
    }
}
