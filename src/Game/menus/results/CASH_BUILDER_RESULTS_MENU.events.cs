namespace Kelvo.Game;

/// <remarks>Who hears of the results: the counters of the top bar, the tutorial, and the menus with their popups.</remarks>
public partial class CASH_BUILDER_RESULTS_MENU
{
    public delegate void CASH_BUILDER_RESULTS_MENU_OVERRIDE_CASH_AUTO_UPDATE(long value_to_display);

    public delegate void CASH_BUILDER_RESULTS_MENU_ALLOW_CASH_AUTO_UPDATE();

    public delegate void CASH_BUILDER_RESULTS_TUTORIAL_SHOW_POPUP_DELEGATE(
        TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

    public delegate void CASH_BUILDER_RESULTS_DISMISS_TUTORIAL_POPUP_DELEGATE(TUTORIAL_ID tutorial_id, bool immediate);

    public delegate void CASH_BUILDER_RESULTS_SHOW_PLAYER_LEVEL_UP_POPUP(int new_level);

    /// <summary>The top bar shows this cash until it may follow the wallet again.</summary>
    public static readonly SIGNAL<CASH_BUILDER_RESULTS_MENU_OVERRIDE_CASH_AUTO_UPDATE> override_cash_auto_update_delegate = new();

    public static readonly SIGNAL<CASH_BUILDER_RESULTS_MENU_ALLOW_CASH_AUTO_UPDATE> allow_cash_auto_update_delegate = new();

    /// <summary>The top bar leaves the rewards of a new level out until the player has been told of it.</summary>
    public static readonly SIGNAL<CURRENCY_DISPLAY.HOLD_BACK_DELEGATE> hold_back_delegate = new();

    /// <summary>The top bar shows the level of this experience until it may follow the wallet again.</summary>
    public static readonly SIGNAL<LEVEL_AND_XP_DISPLAY.OVERRIDE_AUTO_UPDATE_DELEGATE> override_level_and_xp_auto_update_delegate = new();

    public static readonly SIGNAL<LEVEL_AND_XP_DISPLAY.FILL_DELEGATE> fill_level_and_xp_delegate = new();

    public static readonly SIGNAL<LEVEL_AND_XP_DISPLAY.ALLOW_AUTO_UPDATE_DELEGATE> allow_level_and_xp_auto_update_delegate = new();

    public static readonly SIGNAL<CASH_BUILDER_RESULTS_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<CASH_BUILDER_RESULTS_DISMISS_TUTORIAL_POPUP_DELEGATE> dismiss_tutorial_popup_delegate = new();

    /// <summary>From there on the popup leads the player away.</summary>
    public static readonly SIGNAL<CASH_BUILDER_RESULTS_SHOW_PLAYER_LEVEL_UP_POPUP> show_player_level_up_popup = new();

    /// <summary>What the player's league has to say to the result.</summary>
    public static readonly SIGNAL<LEADERBOARD_RESULTS_POPUP.SHOW_DELEGATE> show_leaderboard_popup = new();
}
