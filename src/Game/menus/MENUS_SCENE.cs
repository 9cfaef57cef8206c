namespace Kelvo.Game;

/// <summary>
/// Home, shop, collection: everything between the rounds. Its screens and popups never call it. They raise events, and it
/// decides what the player sees next. What there is, its table says: MENUS_SCENE.table.cs.
/// </summary>
public partial class MENUS_SCENE : MENUS_SCENE_DATA_DRIVEN
{
    /// <summary>Asked after a jackpot, by a <see cref="RATING_QUERY"/>.</summary>
    public RATE_ME_SO rate_me_so = null!;

    /// <summary>Lies over everything and swallows the pointer while it is shown.</summary>
    public Node input_blocker = null!;

    /// <param name="blocked">Whether the player has to wait.</param>
    public void enable_input(bool blocked) => UTILITIES.set_object_visible(input_blocker, blocked);

    /// <summary>For controls that end the wait themselves.</summary>
    public void dismiss_input_blocker() => StartRoutine(unblock_input_after_delay());

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();
        prepare_loading();
    }

    protected override void scene_data_driven_onenable()
    {
        base.scene_data_driven_onenable();
        dismiss_input_blocker();
        loading_finished.value = false;
        has_non_empty_backend_inventory = false;
        FIRST_START.auto_reload_in_progress.value = false;
        subscribe_to_events();
        current_state = STATE.INVALID;
        CHEAT_MANAGER.update_cheat_keys(this);

        if (loading_bar.is_moving)
            enable_all_interaction();
    }

    protected override void scene_data_driven_ondisable()
    {
        unsubscribe_from_backend_inventory();
        CHEAT_MANAGER.remove_cheat_keys(this);
        base.scene_data_driven_ondisable();
    }

    protected override void update_body()
    {
        base.update_body();
        let_cases_come();

        if (!is_at_rest || (current_state == STATE.MAIN_MENU && follow_deep_link()))
            return;

        if (UTILITIES.hardware_back_button_pressed())
            go_back();
    }
}
