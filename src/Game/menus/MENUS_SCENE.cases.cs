namespace Kelvo.Game;

/// <remarks>When the cases that the player has got may come onto the screen.</remarks>
public partial class MENUS_SCENE
{
    /// <summary>A screen takes input, and nothing lies over it.</summary>
    bool is_at_rest =>
        interaction_is_enabled()
        && !GENERIC_POPUP.any_active_popup
        && !F2P_POPUP.any_active_popup
        && !TUTORIAL_MANAGER.any_active_popup;

    bool has_time_for_cases => current_state switch
    {
        // The case screen takes one after the other. The choice of the first prowler ends in the dark, and its case follows.
        STATE.LOOTBOX_OPEN => true,
        STATE.FIRST_PROWLER_SELECTION => has_faded_to_black(),
        _ => is_at_rest && find_state(current_state) is { has_bars: true, opens_after: GAMEPLAY_DATA.GAME_TYPE.NONE },
    };

    void let_cases_come()
    {
        if (!loading_finished.value || !BACKEND_MANAGER.is_valid)
            return;

        if (has_time_for_cases)
            LOOTBOX_SUBSCRIPTION.get().enable_open_lootbox_when_in_inventory();
        else
            LOOTBOX_SUBSCRIPTION.get().disable_open_lootbox_when_in_inventory();
    }
}
