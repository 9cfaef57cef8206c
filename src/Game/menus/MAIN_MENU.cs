using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The home screen, from which all rounds start.</summary>
public partial class MAIN_MENU : MENU_SCREEN_WITH_MENU_BARS
{
    const string STAGE_STORE_ID = PURCHASE_LISTING_MICROSERVICE_BUTTON.STAGE_STORE_ID;

    public MAIN_MENU_SO main_menu_so = null!;

    // What starts each kind of round.
    public ENERGY_COST_BUTTON cash_builder_button = null!;
    public PURCHASE_LISTING_MICROSERVICE_BUTTON individual_prowle_button = null!;
    public ENERGY_COST_BUTTON final_prowle_button = null!;

    public Label stage_name = null!;

    KELVO_BOTTOM_BAR? bottom_bar;
    TOP_BAR? top_bar;

    /// <summary>Raised by whatever has something to say here.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_generic_popup = new();

    /// <summary>The cash in the top bar may count up to what the player has.</summary>
    public static readonly WALLET.ALLOW_AUTO_UPDATE_DELEGATE allow_cash_auto_update_delegate = RESULTS_MENU.allow_cash_auto_update_delegate;

    /// <summary>Set by the results: a last press there must not start a final round here.</summary>
    public static readonly SHARED<bool> should_delay_final_prowle_pressable = new();

    /// <summary>A head-to-head costs what the current stage costs. The store has one listing for each stage, in their order.</summary>
    public static void show_price_of_prowle(PURCHASE_LISTING_MICROSERVICE_BUTTON button)
    {
        if (STORE_MANAGER.get_listings(STAGE_STORE_ID)?.ElementAtOrDefault((int)STAGE_DATA.get_current_stage()) is not { } listing)
            return;

        button.setup(listing, hide_blue_banner: false);
        button.set_discounted_event_cost_divider(MILESTONE_MANAGER.prowle_cost_divider);
    }

    public void stage_select_button_pressed()
    {
        F2P_ANALYTICS_MANAGER.log_button_event("Map");
        MAP.show_map(show_level_up_sequence: KELVO_CHEAT_MANAGER.active is { map_show_level_up: true });
    }

    /// <summary>Each time that the menus lead here.</summary>
    public void init(KELVO_BOTTOM_BAR new_bottom_bar, TOP_BAR new_top_bar)
    {
        (bottom_bar, top_bar) = (new_bottom_bar, new_top_bar);

        if (!BACKEND_MANAGER.is_valid)
            return;

        ONE_SECOND_TIMER.enable();
        KELVO_UTILITIES.check_info(on_received_info);
        leaderboards.request_leaderboard_data();
        show_league_button();
        show_ways_to_events();
        show_stage();

        // Before that, there is enough else to do.
        UTILITIES.set_object_visible(free_cases, KELVO_SAVE_MANAGER.get().has_played_minimum_final_prowles(1));
    }

    /// <summary>Each time that the screen has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (!BACKEND_MANAGER.is_valid)
            return;

        BACKEND_MANAGER.get().store_user_if_needed();
        init_round_buttons();
        beckon_to_wanted_mode();
        check_popups();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        follow_events();

        if (BACKEND_MANAGER.is_valid)
            follow_stages();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        if (!BACKEND_MANAGER.is_valid)
            return;

        BACKEND_MANAGER.inventory_view_updated_delegate.listen(this, on_inventory_changed);
        UNLOCK_TIME_COST_BUTTON.ready_state_changed.listen(this, highlight_primary_game_mode);
        PROWLER_COLLECTION_MANAGER.collection_updated.listen(this, show_way_to_first_prowler);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_energy_countdown);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, check_league_result);
        LEADERBOARDS_MANAGER.leaderboards_updated_delegate.listen(this, show_league_button);
        update_energy_countdown();
        show_way_to_first_prowler();
    }

    protected override void OnDisabled()
    {
        foreach (var lesson in Node.GetAllBelow<TUTORIAL_POPUP>(alsoInactive: true))
            lesson.hide_popup_immediately();

        base.OnDisabled();
    }

    void follow_stages()
    {
        STORE_MANAGER.listen_always(this, STAGE_STORE_ID, update_prowle_listing);
        MILESTONE_MANAGER.milestone_manager_price_modifier_delegate.listen_always(this, update_prowle_listing);
        STAGE_DATA.stage_changed_delegate.listen_always(this, _ => show_stage());
    }

    void show_stage()
    {
        stage_name.Text = STAGE_DATA.find_stage_content(STAGE_DATA.get_current_stage())?.city ?? "";
        update_prowle_listing();
    }

    void update_prowle_listing() => show_price_of_prowle(individual_prowle_button);

    void on_inventory_changed(InventoryView view) => highlight_primary_game_mode();
}
