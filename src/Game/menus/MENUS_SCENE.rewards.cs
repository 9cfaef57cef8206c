namespace Kelvo.Game;

/// <remarks>How the menus pay, and how the player sees it.</remarks>
public partial class MENUS_SCENE
{
    /// <summary>The picture that flies.</summary>
    public Node reward_flight = null!;

    public static readonly SIGNAL<LEVEL_AND_XP_DISPLAY.FILL_DELEGATE> fill_level_and_xp_delegate = RESULTS_MENU.fill_level_and_xp_delegate;

    /// <summary>The level and its bar stay as they are until <see cref="allow_level_and_xp_auto_update_delegate"/>.</summary>
    public static readonly WALLET.OVERRIDE_AUTO_UPDATE_DELEGATE override_level_and_xp_auto_update_delegate =
        RESULTS_MENU.override_level_and_xp_auto_update_delegate;

    public static readonly WALLET.ALLOW_AUTO_UPDATE_DELEGATE allow_level_and_xp_auto_update_delegate =
        RESULTS_MENU.allow_level_and_xp_auto_update_delegate;

    GOAL_REWARDS goal_rewards => field ??= new(this);

    REWARD_FLIGHTS flights => field ??= new(this);
}
