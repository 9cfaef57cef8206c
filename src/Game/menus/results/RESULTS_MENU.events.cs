using static Kelvo.Game.WALLET;

namespace Kelvo.Game;

/// <remarks>How the screens reach the counters, the tutorial and the menus with their popups.</remarks>
public partial class RESULTS_MENU
{
    public delegate void RESULTS_TUTORIAL_SHOW_POPUP_DELEGATE(
        TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

    public delegate void RESULTS_DISMISS_TUTORIAL_POPUP_DELEGATE(TUTORIAL_ID tutorial_id, bool immediate);

    public delegate void RESULTS_MENU_SHOW_PLAYER_LEVEL_UP_POPUP(int new_level, int old_level, bool has_won);

    /// <summary>All counters show this cash until they may follow the wallet again.</summary>
    public static readonly OVERRIDE_AUTO_UPDATE_DELEGATE override_cash_auto_update_delegate = value => hold_back(CURRENCIES.CASH_ID, value);

    public static readonly ALLOW_AUTO_UPDATE_DELEGATE allow_cash_auto_update_delegate = () => let_go(CURRENCIES.CASH_ID);

    /// <summary>The same for what the next final round is about.</summary>
    public static readonly OVERRIDE_AUTO_UPDATE_DELEGATE override_jackpot_auto_update_delegate = value => hold_back(CURRENCIES.JACKPOT_ID, value);

    public static readonly ALLOW_AUTO_UPDATE_DELEGATE allow_jackpot_auto_update_delegate = () => let_go(CURRENCIES.JACKPOT_ID);

    public static readonly OVERRIDE_AUTO_UPDATE_DELEGATE override_headstarts_auto_update_delegate = value => hold_back(CURRENCIES.HEADSTARTS_ID, value);

    public static readonly ALLOW_AUTO_UPDATE_DELEGATE allow_headstarts_auto_update_delegate = () => let_go(CURRENCIES.HEADSTARTS_ID);

    /// <summary>The level of this experience is shown until the new one may be.</summary>
    public static readonly OVERRIDE_AUTO_UPDATE_DELEGATE override_level_and_xp_auto_update_delegate = value => hold_back(CURRENCIES.PLAYER_XP_ID, value);

    public static readonly ALLOW_AUTO_UPDATE_DELEGATE allow_level_and_xp_auto_update_delegate = () => let_go(CURRENCIES.PLAYER_XP_ID);

    public static readonly SIGNAL<LEVEL_AND_XP_DISPLAY.FILL_DELEGATE> fill_level_and_xp_delegate = LEVEL_AND_XP_DISPLAY.fill_delegate;

    public static readonly SIGNAL<RESULTS_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<RESULTS_DISMISS_TUTORIAL_POPUP_DELEGATE> dismiss_tutorial_popup_delegate = new();

    /// <summary>From there on the popup leads the player away.</summary>
    public static readonly SIGNAL<RESULTS_MENU_SHOW_PLAYER_LEVEL_UP_POPUP> show_player_level_up_popup = new();

    /// <summary>What the player's league has to say to the result.</summary>
    public static readonly SIGNAL<LEADERBOARD_RESULTS_POPUP.SHOW_DELEGATE> show_leaderboard_popup = new();
}
