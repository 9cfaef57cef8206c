/*
 * Declares the screens and popups of the menus as fields, each with its scene address and, where
 * needed, its states, its condition for loading and its listeners. The property rows collects
 * these fields by their type, and setup_subscenes runs their loaded steps. The property states
 * joins their entries with states_without_screen, and the bars, the background and
 * get_initial_state read the result. Field initialisers can't use the instance, so the steps get
 * the scene as their argument menus. They run later, when all fields exist, so a row may name one
 * declared below it.
 */
namespace Kelvo.Game;

// Everything that lies between the rounds has one row here. From the rows come what is loaded, what is shown in which state,
// whom the menus hear, and what the bars show. To add something, write its scene file, its class, and its row.
//
// A page lies between the bars, before a calm ground:
//
//     public MENUS_ROW<WARDROBE> wardrobe = page_of<WARDROBE>("Menus/Wardrobe");
//
// Buttons on other screens open it: click="#home.open_screen(Assets/Scenes/Menus/Wardrobe)".
//
// A screen that code has to know by name has a STATE, and its row says what follows from that:
//
//     public MENUS_ROW<SHOP_MENU> shop_menu = new("Menus/Shop") { states = [new(STATE.SHOP) { is_calm = true }] };
//
// A popup has no state. It hears whoever asks for it:
//
//     public MENUS_ROW<LEGAL_POPUP> legal_popup = new("Popups/Legal")
//     {
//         listen = menus => SETTINGS_POPUP.legal_popup_button_delegate.listen(menus, () => menus.legal_popup.obj.show_popup()),
//     };
//
// A sequence that covers the menus comes and goes through a moment of darkness. begin_full_screen(STATE.PROWLER_UNLOCK) starts
// it, end_full_screen(STATE.PROWLER_UNLOCK_EXIT) leads back to where the player was:
//
//     public MENUS_ROW<PROWLER_UNLOCK> prowler_unlock = new("Menus/Reveal")
//     {
//         states =
//         [
//             new(STATE.PROWLER_UNLOCK) { has_bars = false, when_black = menus => menus.show_full_screen() },
//             new(STATE.PROWLER_UNLOCK_EXIT) { has_bars = false, when_black = menus => menus.return_from_full_screen() },
//         ],
//     };
//
// What is to meet the player at home by itself is a line of the steps in MAIN_MENU.popups.cs.
//
// What leads to another scene, such as a round or the map, has a state but no row: see states_without_screen.
public partial class MENUS_SCENE
{
    /// <summary>
    /// Its stage is set in setup_subscenes, after set_states_of_background has listed the calm
    /// states. The object is shown later, in open, when the loading bar and the splash go.
    /// </summary>
    public MENUS_ROW<KELVO_MENU_BG> menu_bg = new("Menus/Background")
    {
        loaded = menus => menus.menu_bg.obj.set_stage(STAGE_DATA.get_current_stage()),
    };

    /// <summary>
    /// It has no state of its own. set_states_of_bars gives it the states in which it appears, and
    /// two lists matched by index for the way back: PROWLER_DETAIL stands at the same place as its
    /// target PROWLER_COLLECTION.
    /// </summary>
    public MENUS_ROW<TOP_BAR> top_bar = new("Menus/TopBar")
    {
        auto_hide = false,
        listen = menus => TOP_BAR.top_bar_back_button_pressed_delegate.listen(menus, menus.top_bar_back_button_pressed),
    };

    /// <summary>
    /// Its buttons reach the menus through tab_pressed. go_back and show_shop don't press a button
    /// but call bottom_bar_button_pressed themselves.
    /// </summary>
    public MENUS_ROW<KELVO_BOTTOM_BAR> bottom_bar = new("Menus/BottomBar")
    {
        auto_hide = false,
        listen = menus => BOTTOM_BAR.bottom_bar_button_pressed_delegate.listen(menus, menus.tab_pressed),
    };

    /// <summary>
    /// One popup serves many senders. Those without a better place are heard here, others in the
    /// rows of their own screens, such as events or lootbox_open, and nearly all end in
    /// show_or_hide_generic_popup. A change to that method's parameters therefore touches several
    /// rows. offer_to_quit and the rating query use the popup directly.
    /// </summary>
    public MENUS_ROW<GENERIC_POPUP> generic_popup = new("Popups/Message")
    {
        listen = menus =>
        {
            MAIN_MENU.show_or_hide_generic_popup.listen(menus, menus.show_or_hide_generic_popup);
            SETTINGS_POPUP.show_or_hide_generic_popup.listen(menus, menus.show_or_hide_generic_popup);
            F2P_SIGNIN_MANAGER.show_error_popup.listen(menus, menus.show_or_hide_generic_popup);
            PURCHASE_LISTING_BUTTON.show_or_hide_popup.listen(menus, menus.show_or_hide_generic_popup);
            PURCHASE_LISTING_MICROSERVICE_BUTTON.show_not_ready_popup.listen(menus, menus.show_or_hide_generic_popup);
        },
    };

    /// <summary>
    /// init runs at each showing, not once, and gets both bars. Other rows call this screen too,
    /// for example to start a round from the results or the shootout, so it has to be loaded
    /// whenever they are. It isn't marked calm here, so set_states_of_background decides by the
    /// default of is_calm.
    /// </summary>
    public MENUS_ROW<MAIN_MENU> main_menu = new("Menus/Home")
    {
        states = [new(STATE.MAIN_MENU) { entered = menus => menus.main_menu.obj.init(menus.bottom_bar.obj, menus.top_bar.obj) }],
        listen = menus => MAIN_MENU.content_updated_delegate.listen(menus, menus.refresh_content),
    };

    /// <summary>
    /// The sender's callback is handed through unchanged, so MAIN_MENU hears of the answer without
    /// knowing the popup.
    /// </summary>
    public MENUS_ROW<WELCOME_POPUP> welcome_popup = new("Popups/Welcome")
    {
        listen = menus => MAIN_MENU.show_welcome_popup.listen(menus, ok_callback => menus.welcome_popup.obj.show_popup_with_callback(ok_callback)),
    };

    /// <summary>
    /// The inner lambda looks up obj when the signal is raised. Naming the method itself, as
    /// menus.settings_popup.obj.show_popup, would look it up when the listener is added.
    /// </summary>
    public MENUS_ROW<SETTINGS_POPUP> settings_popup = new("Popups/Settings")
    {
        listen = menus => TOP_BAR.show_settings_popup_delegate.listen(menus, () => menus.settings_popup.obj.show_popup()),
    };

    /// <summary>
    /// It is opened from the settings popup, which raises a signal and needs no reference to this
    /// row.
    /// </summary>
    public MENUS_ROW<LEGAL_POPUP> legal_popup = new("Popups/Legal")
    {
        listen = menus => SETTINGS_POPUP.legal_popup_button_delegate.listen(menus, () => menus.legal_popup.obj.show_popup()),
    };

    /// <summary>
    /// The same popup serves signing in and logging out. Signing in passes two callbacks and leaves
    /// the options and the email to the defaults of show.
    /// </summary>
    public MENUS_ROW<EMAIL_POPUP> email_popup = new("Popups/Email")
    {
        listen = menus =>
        {
            SETTINGS_POPUP_SIGNIN.show_email_popup.listen(menus, (ok_callback, cancel_callback) => menus.email_popup.obj.show(ok_callback, cancel_callback));
            // The order changes on the way: the signal brings the options and the email first,
            // while show takes the callbacks first.
            F2P_SIGNIN_MANAGER.show_logout_popup.listen(menus, (options, email, ok_callback, cancel_callback) =>
                menus.email_popup.obj.show(ok_callback, cancel_callback, options, email));
        },
    };

    public MENUS_ROW<RECOVER_POPUP> recover_popup = new("Popups/RecoverAccount")
    {
        listen = menus =>
        {
            F2P_SIGNIN_MANAGER.show_recover_popup.listen(menus, (player_info, ok_callback, cancel_callback) =>
                menus.recover_popup.obj.show_popup_with_callback(player_info, ok_callback, cancel_callback));
            // An accepted recovery changes the player, so the menus are not merely refreshed: the
            // music fades and FIRST_START restarts from the menus.
            F2P_SIGNIN_MANAGER.recover_account_accepted_delegate.listen(menus, menus.reset_data_and_restart_main_menu);
        },
    };

    /// <summary>
    /// It is needed only while the player has collected no prowler, so with 1 or more its obj can't
    /// be counted on. The end of the choice just fades to black, and return_state names home as the
    /// place to come back to.
    /// </summary>
    public MENUS_ROW<FIRST_PROWLER_SELECTION> first_prowler_selection = new("Menus/FirstProwler")
    {
        is_needed = () => PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count == 0,

        // In the dark, its case takes over. From there the player gets home.
        states = [new(STATE.FIRST_PROWLER_SELECTION) { has_bars = false, return_state = STATE.MAIN_MENU }],
        listen = menus => FIRST_PROWLER_SELECTION.first_prowler_selection_finished.listen(menus, menus.fade_to_black),
    };

    /// <summary>
    /// After a CASH_BUILDER round is_needed holds and loaded fetches the results before anything is
    /// seen. If return_to_state is INVALID, get_initial_state finds the entry whose opens_after is
    /// CASH_BUILDER and opens CASH_BUILDER_RESULTS, and entered hands over the bars. After another
    /// kind of round this row isn't needed.
    /// </summary>
    public MENUS_ROW<CASH_BUILDER_RESULTS_MENU> cash_builder_results =
        results_of<CASH_BUILDER_RESULTS_MENU>(GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER, STATE.CASH_BUILDER_RESULTS, "Menus/ResultsCashBuilder");

    /// <summary>
    /// The results can start the next round themselves. The work is done by the home screen's
    /// object, although home isn't shown.
    /// </summary>
    public MENUS_ROW<INDIVIDUAL_PROWLE_RESULTS_MENU> individual_prowle_results =
        results_of<INDIVIDUAL_PROWLE_RESULTS_MENU>(
            GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE,
            STATE.INDIVIDUAL_PROWLE_RESULTS,
            "Menus/ResultsHeadToHead",
            listen: menus => INDIVIDUAL_PROWLE_RESULTS_MENU.start_game_delegate.listen(
                menus, () => menus.main_menu.obj.individual_prowle_start_game_succeeded()));

    /// <summary>
    /// A new rating query is made each time the signal is raised, with the shared message popup to
    /// ask through.
    /// </summary>
    public MENUS_ROW<FINAL_PROWLE_RESULTS_MENU> final_prowle_results =
        results_of<FINAL_PROWLE_RESULTS_MENU>(
            GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE,
            STATE.FINAL_PROWLE_RESULTS,
            "Menus/ResultsFinal",
            listen: menus => FINAL_PROWLE_RESULTS_MENU.show_rate_me_popup_delegate.listen(
                menus, () => new RATING_QUERY(menus.rate_me_so, menus.generic_popup.obj).review_in_app()));

    public MENUS_ROW<PLAYER_LEVEL_UP_POPUP> player_level_up_popup = new("Menus/LevelUp")
    {
        listen = menus =>
        {
            // Only the results say whether the round was won. The other three senders pass two
            // levels and leave has_won to its default. All of them give the new level first and
            // the old one second.
            RESULTS_MENU.show_player_level_up_popup.listen(menus, (new_level, old_level, has_won) => menus.player_level_up_popup.obj.show_popup(new_level, old_level, has_won));
            BATTLE_PASS_MENU.show_player_level_up_popup.listen(menus, (new_level, old_level) => menus.player_level_up_popup.obj.show_popup(new_level, old_level));
            DAILY_REWARDS_POPUP.show_player_level_up_popup.listen(menus, (new_level, old_level) => menus.player_level_up_popup.obj.show_popup(new_level, old_level));
            MAIL_ITEM_POPUP.show_player_level_up_popup.listen(menus, (new_level, old_level) => menus.player_level_up_popup.obj.show_popup(new_level, old_level));
        },
    };

    /// <summary>
    /// Both buttons of an entry go to goal_rewards, so the list itself neither pays nor moves the
    /// player.
    /// </summary>
    public MENUS_ROW<KELVO_ACHIEVEMENTS_LIST> achievements_list = new("Menus/Goals")
    {
        states = [new(STATE.ACHIEVEMENTS) { is_calm = true, entered = menus => menus.achievements_list.obj.init() }],
        listen = menus =>
        {
            // Naming a method of goal_rewards reads that property at once, so the helper is made
            // when the menus subscribe. It is kept from then on, and daily_goals_screen uses the
            // same one.
            ACHIEVEMENT_LIST_ENTRY.collect_reward_delegate.listen(menus, menus.goal_rewards.award_achievement_reward);
            ACHIEVEMENT_LIST_ENTRY.go_button_pressed_delegate.listen(menus, menus.goal_rewards.achievement_go_button_pressed);
        },
    };

    /// <summary>
    /// There are several ways in: the home button, the link to the pass, and a prowler's page. The
    /// last calls choose_pieces_of before it moves, so the choice is made before entered runs init.
    /// </summary>
    public MENUS_ROW<DAILY_GOALS_SCREEN> daily_goals_screen = page_of<DAILY_GOALS_SCREEN>(
        "Menus/DailyGoals",
        STATE.DAILY_GOALS,
        entered: menus => menus.daily_goals_screen.obj.init(),
        listen: menus => FREE_CASES.collect_free_cases_reward_delegate.listen(menus, menus.goal_rewards.award_free_cases));

    /// <summary>
    /// Its way back is DAILY_GOALS, not the default MAIN_MENU, so the top bar takes two steps to
    /// get home. init gets the premium popup, which has no listener of its own.
    /// </summary>
    public MENUS_ROW<BATTLE_PASS_MENU> battle_pass_menu = page_of<BATTLE_PASS_MENU>(
        "Menus/Pass",
        STATE.BATTLE_PASS,
        back_state: STATE.DAILY_GOALS,
        entered: menus => menus.battle_pass_menu.obj.init(menus.premium_battle_pass_popup.obj),
        listen: menus =>
        {
            BATTLE_PASS_MENU.show_or_hide_generic_popup_delegate.listen(menus, menus.show_or_hide_generic_popup);
            // The property flights makes one helper and keeps it, so the pass, the milestones and
            // the shop share the same flights.
            BATTLE_PASS_MENU.show_claimed_rewards_popup_delegate.listen(menus, menus.flights.show_claimed_rewards);
        });

    /// <summary>
    /// The table opens it nowhere. battle_pass_menu gets it through init and shows it itself, so
    /// this row has to be loaded along with the pass.
    /// </summary>
    public MENUS_ROW<PREMIUM_BATTLE_PASS_POPUP> premium_battle_pass_popup = new("Popups/PremiumPass");

    /// <summary>
    /// An event link can open this state straight after loading, through get_initial_state, without
    /// home having been shown. init therefore can't count on anything that home does when it is
    /// entered.
    /// </summary>
    public MENUS_ROW<EVENTS> events = page_of<EVENTS>(
        "Menus/Events",
        STATE.EVENTS,
        entered: menus => menus.events.obj.init(),
        listen: menus =>
        {
            EVENT_ITEM.show_or_hide_popup.listen(menus, menus.show_or_hide_generic_popup);
            // The milestones are opened as if their button at home had been pressed, so both ways
            // share the same steps.
            EVENT_ITEM.event_item_show_milestones_delegate.listen(menus, () => menus.main_menu.obj.show_milestone_button_pressed());
        });

    /// <summary>
    /// init_pages runs at each showing. A page's go button then leads on to milestone_detail, whose
    /// way back is this state.
    /// </summary>
    public MENUS_ROW<MILESTONE_GROUPS> milestone_groups = page_of<MILESTONE_GROUPS>(
        "Menus/Milestones", STATE.MILESTONE_GROUPS, entered: menus => menus.milestone_groups.obj.init_pages());

    /// <summary>
    /// It has no entered step, because that gets only the menus, while init needs the event that
    /// was chosen. The handler below passes it on.
    /// </summary>
    public MENUS_ROW<MILESTONE_DETAIL> milestone_detail = page_of<MILESTONE_DETAIL>(
        "Menus/MilestoneSteps",
        STATE.MILESTONE_DETAIL,
        back_state: STATE.MILESTONE_GROUPS,
        listen: menus =>
        {
            MILESTONE_PAGE.go_button_pressed_delegate.listen(menus, event_view =>
            {
                // Here the move is asked for first and the page is filled after it, in the same
                // call. For a prowler's page it is the other way round.
                menus.move_to_next_state(STATE.MILESTONE_DETAIL);
                menus.milestone_detail.obj.init(event_view);
            });
            MILESTONE_DETAIL.show_claimed_rewards_popup_delegate.listen(menus, menus.flights.show_claimed_rewards);
        });

    public MENUS_ROW<MILESTONE_SCORING_POPUP> milestone_scoring_popup = new("Popups/MilestoneScoring")
    {
        listen = menus => MILESTONE_INFO.show_or_hide_milestone_info_popup.listen(menus, options => menus.milestone_scoring_popup.obj.show_popup(options)),
    };

    // Steps are reached in rounds, so it is loaded once and stays.
    public MENUS_ROW<MILESTONE_PROGRESS_POPUP> milestone_progress_popup = new("Popups/MilestoneProgress")
    {
        is_needed = () => !MILESTONE_PROGRESS_POPUP.already_loaded,
        loaded = menus => UTILITIES.set_dont_destroy_on_load(menus.milestone_progress_popup.obj.Node),
    };

    /// <summary>
    /// A click on a card passes the prowler's id to show_prowler_detail_scene. init gets the popup
    /// for spare pieces, so that the row for that popup needs no listener.
    /// </summary>
    public MENUS_ROW<PROWLER_COLLECTION> prowler_collection = new("Menus/Prowlers")
    {
        states = [new(STATE.PROWLER_COLLECTION) { is_calm = true, entered = menus => menus.prowler_collection.obj.init(menus.excess_pieces_conversion_popup.obj) }],
        listen = menus => PROWLER_ENTRY.prowler_detail_clicked_delegate.listen(menus, menus.show_prowler_detail_scene),
    };

    /// <summary>
    /// It has no entered step: show_prowler_detail_scene calls init with the id before it moves. If
    /// the page is already open, it only changes the prowler and doesn't move. The tab is that of
    /// the collection, since the page has no button of its own there.
    /// </summary>
    public MENUS_ROW<PROWLER_DETAIL> prowler_detail = new("Menus/Prowler")
    {
        states = [new(STATE.PROWLER_DETAIL) { back_state = STATE.PROWLER_COLLECTION, tab = STATE.PROWLER_COLLECTION }],
        listen = menus =>
        {
            PROWLER_DETAIL.show_or_hide_generic_popup.listen(menus, menus.show_or_hide_generic_popup);
            // The target that the page asks for may change: DAILY_GOALS becomes SHOP if
            // choose_pieces_of finds nothing to choose for this prowler.
            PROWLER_DETAIL.prowler_detail_find_pieces_button_delegate.listen(menus, menus.show_prowler_find_pieces_scene);
            PROWLER_DETAIL.prowler_detail_unlock_button_delegate.listen(menus, menus.show_prowler_unlock_scene);
            PROWLER_DETAIL.prowler_detail_rank_button_delegate.listen(menus, menus.show_prowler_rank_up_scene);
        },
    };

    /// <summary>
    /// The page leads here, and applying the levels leads to the reveal, with PROWLER_DETAIL as the
    /// state to return to. After a level up the player is therefore back on the prowler's page and
    /// not here, while the top bar leads to the same page without a purchase.
    /// </summary>
    public MENUS_ROW<PROWLER_LEVELLING> prowler_levelling = new("Menus/Levelling")
    {
        states = [new(STATE.PROWLER_LEVELLING) { back_state = STATE.PROWLER_DETAIL, tab = STATE.PROWLER_COLLECTION }],
        listen = menus =>
        {
            PROWLER_DETAIL.prowler_detail_level_button_delegate.listen(menus, menus.show_prowler_levelling_scene);
            PROWLER_LEVELLING.prowler_levelling_apply_button_delegate.listen(menus, menus.show_prowler_level_up_scene);
        },
    };

    public MENUS_ROW<PROWLER_STATS_POPUP> prowler_stats_popup = new("Popups/ProwlerStats")
    {
        listen = menus => PROWLER_DETAIL.prowler_detail_show_prowler_stats_delegate.listen(
            menus, prowler_id => menus.prowler_stats_popup.obj.show_prowler_stats_popup(prowler_id)),
    };

    /// <summary>
    /// One screen shows unlocking, rank up and level up. The caller first sets the kind, then the
    /// numbers with init_params, and then calls begin_full_screen. In the dark show_full_screen
    /// runs, and init follows once the screen is shown, so it finds both set. The second state
    /// exists so that leaving has its own step in the dark.
    /// </summary>
    public MENUS_ROW<PROWLER_UNLOCK> prowler_unlock = new("Menus/ProwlerReveal")
    {
        states =
        [
            new(STATE.PROWLER_UNLOCK) { has_bars = false, when_black = menus => menus.show_full_screen(), entered = menus => menus.prowler_unlock.obj.init() },
            new(STATE.PROWLER_UNLOCK_EXIT) { has_bars = false, when_black = menus => menus.return_from_full_screen() },
        ],
        listen = menus =>
        {
            // The two endings differ. After an unlock with at most 2 collected prowlers,
            // return_to_state is overwritten with MAIN_MENU. After a rank or level up it stays as
            // begin_full_screen left it.
            PROWLER_UNLOCK.prowler_unlock_finished_delegate.listen(menus, menus.prowler_unlock_finished);
            PROWLER_UNLOCK.prowler_rank_level_up_finished_delegate.listen(menus, menus.prowler_rank_level_up_finished);
        },
    };

    /// <summary>
    /// It has no entered step. Where the shop begins is set beforehand with set_start_section, by
    /// show_shop or by the search for pieces. The three signals for opening it each bring the
    /// section and go through show_shop, which ignores them while interaction is disabled.
    /// </summary>
    public MENUS_ROW<SHOP_MENU> shop_menu = new("Menus/Shop")
    {
        states = [new(STATE.SHOP) { is_calm = true }],
        listen = menus =>
        {
            TOP_BAR.shop_button_pressed_delegate.listen(menus, menus.show_shop);
            CURRENCY_DISPLAY.show_shop_delegate.listen(menus, menus.show_shop);
            SPECIAL_OFFER_BUTTON_FUNCTIONS.show_shop_special_offers.listen(menus, menus.show_shop);
            SHOP_MENU.currency_bought.listen(menus, menus.flights.fly_to_counter);
        },
    };

    public MENUS_ROW<BUY_ENERGY_POPUP> buy_energy_popup = new("Popups/Energy")
    {
        listen = menus =>
        {
            CURRENCY_DISPLAY.show_buy_energy_popup.listen(menus, () => menus.buy_energy_popup.obj.show_popup());
            PURCHASE_LISTING_MICROSERVICE_BUTTON.show_buy_energy_popup.listen(menus, () => menus.buy_energy_popup.obj.show_popup());
            // An event's button can stand for several actions. This listener answers
            // SHOW_BUY_ENERGY and lets the others pass.
            EVENT_ITEM.event_item_show_event_delegate.listen(menus, event_action =>
            {
                if (event_action == MILESTONE_DATA_TABLE_SO.EVENT_ACTION.SHOW_BUY_ENERGY)
                    menus.buy_energy_popup.obj.show_popup();
            });
        },
    };

    /// <summary>
    /// The callback done goes back to MAIN_MENU. The popup is also used without this signal: the
    /// mail gets it through init, and closing the player's own profile calls show_what_waits.
    /// </summary>
    public MENUS_ROW<DAILY_REWARDS_POPUP> daily_rewards_popup = new("Popups/DailyRewards")
    {
        listen = menus => MAIN_MENU.show_daily_rewards_popup.listen(menus, done => menus.daily_rewards_popup.obj.show(done)),
    };

    public MENUS_ROW<SPECIAL_OFFER_POPUP> special_offer_popup = new("Popups/SpecialOffer");

    // Rounds need it too, so it is loaded once and stays.
    public MENUS_ROW<KELVO_SHOP_MORE_POPUP> shop_more_popup = new("Popups/GetMore")
    {
        is_needed = () => !KELVO_SHOP_MORE_POPUP.already_loaded,
        loaded = menus => UTILITIES.set_dont_destroy_on_load(menus.shop_more_popup.obj.Node),
    };

    /// <summary>
    /// The sender decides through options whether it is shown or hidden, so the four arguments are
    /// passed on as they come.
    /// </summary>
    public MENUS_ROW<DESCRIBABLE_INFO_POPUP> describable_info_popup = new("Popups/ItemInfo")
    {
        listen = menus => DESCRIBABLE_INFO_BUTTON.show_or_hide_popup.listen(menus, (options, ok_callback, cancel_callback, check) =>
            menus.describable_info_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check)),
    };

    /// <summary>
    /// Letters and daily rewards open from here without signals, because init gets both popups.
    /// Their rows have to be loaded before this state is entered.
    /// </summary>
    public MENUS_ROW<MAIL> mail = new("Menus/Mail")
    {
        states = [new(STATE.MAIL) { is_calm = true, entered = menus => menus.mail.obj.init(menus.mail_item_popup.obj, menus.daily_rewards_popup.obj) }],
    };

    public MENUS_ROW<MAIL_ITEM_POPUP> mail_item_popup = new("Popups/Letter");

    public MENUS_ROW<LEADERBOARD_POPUP> leaderboard_popup = new("Popups/League")
    {
        listen = menus => MAIN_MENU.show_leaderboards_popup.listen(menus, () => menus.leaderboard_popup.obj.show_popup()),
    };

    /// <summary>
    /// The callback goes along with the player's previous entry, so the results menu can wait until
    /// the popup is done.
    /// </summary>
    public MENUS_ROW<LEADERBOARD_RESULTS_POPUP> leaderboard_results_popup = new("Popups/LeagueClimb")
    {
        listen = menus => RESULTS_MENU.show_leaderboard_popup.listen(
            menus, (previous_player_entry, on_finished_callback) => menus.leaderboard_results_popup.obj.show_popup(previous_player_entry, on_finished_callback)),
    };

    public MENUS_ROW<LEAGUE_PROMOTION_POPUP> league_promotion_popup = new("Menus/LeagueResult")
    {
        listen = menus => MAIN_MENU.show_league_promotion_popup.listen(menus, menus.show_league_promotion_popup),
    };

    public MENUS_ROW<LEAGUE_REWARDS_POPUP> league_rewards_popup = new("Popups/Leagues")
    {
        listen = menus => LEADERBOARD_POPUP.show_league_overview_popup_delegate.listen(menus, () => menus.league_rewards_popup.obj.show_popup()),
    };

    public MENUS_ROW<PLAYER_STATS_POPUP> player_stats_popup = new("Popups/Profile")
    {
        listen = menus =>
        {
            // Closing one's own profile asks the daily rewards for what waits. Profiles opened
            // from the leaderboard have no such step.
            PROFILE.show_player_stats_popup.listen(menus, () =>
                menus.player_stats_popup.obj.show_current_player_stats_popup(closed: () => menus.daily_rewards_popup.obj.show_what_waits()));
            LEADERBOARD_LIST_ENTRY.leaderboard_show_player_stats_popup_delegate.listen(
                menus, player => menus.player_stats_popup.obj.show_specific_player_stats_popup(player));
        },
    };

    public MENUS_ROW<PURCHASED_POPUP> purchased_popup = new("Popups/Purchased");

    /// <summary>
    /// It is written out because page_of has no parameter for opens_after. Unlike the results, it
    /// has no is_needed, since home leads here too. After an OQS_PROWLE round get_initial_state
    /// finds this entry and opens ONE_QUESTION_SHOOTOUT, unless return_to_state names another
    /// state.
    /// </summary>
    public MENUS_ROW<ONE_QUESTION_SHOOTOUT> one_question_shootout = new("Menus/Shootout")
    {
        states =
        [
            new(STATE.ONE_QUESTION_SHOOTOUT)
            {
                is_calm = true,
                tab = STATE.INVALID,
                back_state = STATE.MAIN_MENU,
                opens_after = GAMEPLAY_DATA.GAME_TYPE.OQS_PROWLE,
                entered = menus => menus.one_question_shootout.obj.init(),
            },
        ],
        listen = menus =>
        {
            MAIN_MENU.main_menu_show_oqs_delegate.listen(menus, show_tutorial =>
            {
                // The flag is set before the move, because entered runs init once the screen is
                // shown.
                menus.one_question_shootout.obj.set_show_challenge_tutorial(show_tutorial);
                menus.move_to_next_state(STATE.ONE_QUESTION_SHOOTOUT);
            });
            ONE_QUESTION_SHOOTOUT.show_or_hide_popup.listen(menus, menus.show_or_hide_generic_popup);
            OQS_AVAILABLE_ITEM.oqs_item_challenge_button_pressed_delegate.listen(menus, challenge => menus.main_menu.obj.start_oqs_game(challenge));
        },
    };

    public MENUS_ROW<OQS_POPUP> oqs_prowler_info_popup = new("Popups/ShootoutProwler")
    {
        listen = menus => OQS_ITEM.oqs_item_prowler_info_popup_delegate.listen(
            menus, prowler_item => menus.oqs_prowler_info_popup.obj.show_oqs_prowler_info_popup(prowler_item)),
    };

    // What has something to say lies over all screens.
    public MENUS_ROW<EXCESS_PIECE_CONVERSION_POPUP> excess_pieces_conversion_popup = new("Popups/SparePieces");

    public MENUS_ROW<RED_STARS_UNLOCKED_POPUP> red_stars_unlocked_popup = new("Popups/RedStars")
    {
        listen = menus => MAIN_MENU.main_menu_show_red_stars_unlocked_popup_delegate.listen(menus, () => menus.red_stars_unlocked_popup.obj.show_popup()),
    };

    /// <summary>
    /// Closing it with the first callback checks the shop lesson on the bottom bar; the second
    /// marks that lesson as shown, so that it doesn't come again.
    /// </summary>
    public MENUS_ROW<RED_STAR_CASE_POPUP> red_star_case_popup = new("Popups/RedStarCase")
    {
        listen = menus => PROWLER_DETAIL.show_red_star_case_popup.listen(menus, menus.show_red_star_case_popup),
    };

    public MENUS_ROW<RED_STAR_CONVERSION_POPUP> red_star_conversion_popup = new("Popups/RedStarConversion")
    {
        listen = menus => LOOTBOX_OPEN.show_red_star_conversion_popup.listen(
            menus, (prowler_id, old_red_stars, new_red_stars, num_coins) =>
                menus.red_star_conversion_popup.obj.show_popup(prowler_id, old_red_stars, new_red_stars, num_coins)),
    };

    /// <summary>
    /// The popup reports its closing with the button and the prowler's id. The page opens only if
    /// unlock was pressed and no case is being opened; in that case the signal has no effect here.
    /// </summary>
    public MENUS_ROW<PROWLER_READY_POPUP> prowler_ready_popup = new("Popups/ProwlerReady")
    {
        listen = menus => PROWLER_READY_POPUP.prowle_ready_popup_closed_delegate.listen(menus, menus.on_prowler_ready_popup_closed),
    };

    /// <summary>
    /// show_full_screen is not called directly in the dark, as for prowler_unlock, but handed to
    /// on_faded_to_black. The case screen thus decides when it is shown.
    /// </summary>
    public MENUS_ROW<LOOTBOX_OPEN> lootbox_open = new("Menus/CaseOpening")
    {
        states = [new(STATE.LOOTBOX_OPEN) { has_bars = false, when_black = menus => menus.lootbox_open.obj.on_faded_to_black(menus.show_full_screen) }],
        listen = menus =>
        {
            LOOTBOX_OPEN.show_lootbox_opening_scene.listen(menus, () => menus.begin_full_screen(STATE.LOOTBOX_OPEN));
            // There is no exit state like PROWLER_UNLOCK_EXIT. Closing fades to black, and the
            // return follows when hide_lootbox_opening_scene is raised. show_shop relies on this:
            // it sets return_to_state to SHOP and then closes the case screen.
            LOOTBOX_OPEN.lootbox_open_closed_delegate.listen(menus, menus.fade_to_black);
            LOOTBOX_OPEN.hide_lootbox_opening_scene.listen(menus, menus.return_from_full_screen);
            LOOTBOX_OPEN.show_currency_change_popup.listen(menus, menus.show_or_hide_generic_popup);
        },
    };

    public MENUS_ROW<LOOTBOX_INFO_POPUP> lootbox_info_popup = new("Popups/CaseContents");

    /// <summary>
    /// This array isn't a row, so the property rows passes it by and states appends it. The entries
    /// have no screen, so get_menu_screen_for_state gives null for them, and all they do happens in
    /// the dark. INVALID is the start, before any screen, and leads to open; FINISHED and MAP leave
    /// the menus by loading another scene.
    /// </summary>
    readonly MENUS_STATE[] states_without_screen =
    [
        new(STATE.INVALID) { has_bars = false, when_black = menus => menus.open() },
        new(STATE.FINISHED) { has_bars = false, when_black = menus => menus.load_gameplay_scene() },
        new(STATE.MAP) { has_bars = false, when_black = menus => menus.World.MainThread.Forget(load_scene(SCENE_STYLE.MAP_SCENE)) },
    ];
}
