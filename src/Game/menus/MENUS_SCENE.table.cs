namespace Kelvo.Game;

/// <remarks>
/// The menus' table. Everything that lies between the rounds has one row here; from the rows come what is loaded, what is
/// shown in which state, whom the menus hear, and what the bars show. To add something, write its scene file (under
/// Assets/Scenes), its class, and its row:
/// <code>
/// // A screen: the state in which it is shown, and what follows.
/// public MENUS_ROW&lt;MAIL&gt; mail = new("Menus/Mail") { states = [new(STATE.MAIL) { back_state = STATE.MAIN_MENU }] };
///
/// // A popup: no state; it hears whoever asks for it.
/// public MENUS_ROW&lt;LEGAL_POPUP&gt; legal_popup = new("Popups/Legal")
/// {
///     listen = menus => SETTINGS_POPUP.legal_popup_button_delegate.listen(menus, menus.show_legal_popup),
/// };
///
/// // A sequence that covers the menus: both ways lead through black. It begins with begin_full_screen(STATE.BATTLE_PASS) and
/// // ends with end_full_screen(STATE.BATTLE_PASS_EXIT), which returns to where the player was.
/// public MENUS_ROW&lt;BATTLE_PASS_MENU&gt; battle_pass_menu = new("Menus/SeasonPass")
/// {
///     states =
///     [
///         new(STATE.BATTLE_PASS) { has_bars = false, when_black = menus => menus.show_full_screen() },
///         new(STATE.BATTLE_PASS_EXIT) { has_bars = false, when_black = menus => menus.return_from_full_screen() },
///     ],
/// };
/// </code>
/// What leads to another scene, such as a round or the map, has no screen: it stands in <see cref="states_without_screen"/>.
/// </remarks>
public partial class MENUS_SCENE
{
    public MENUS_ROW<KELVO_MENU_BG> menu_bg = new("Menus/Background")
    {
        loaded = menus => menus.menu_bg.obj.set_stage(STAGE_DATA.get_current_stage()),
    };

    public MENUS_ROW<TOP_BAR> top_bar = new("Menus/TopBar")
    {
        auto_hide = false,
        listen = menus => TOP_BAR.top_bar_back_button_pressed_delegate.listen(menus, menus.bottom_bar_button_pressed),
    };

    public MENUS_ROW<KELVO_BOTTOM_BAR> bottom_bar = new("Menus/BottomBar")
    {
        auto_hide = false,
        listen = menus => BOTTOM_BAR.bottom_bar_button_pressed_delegate.listen(menus, menus.bottom_bar_button_pressed),
    };

    public MENUS_ROW<GENERIC_POPUP> generic_popup = new("Popups/Message")
    {
        listen = menus =>
        {
            MAIN_MENU.show_or_hide_generic_popup.listen(menus, menus.show_or_hide_generic_popup);
            PURCHASE_LISTING_BUTTON.show_or_hide_popup.listen(menus, menus.show_or_hide_generic_popup);
            PURCHASE_LISTING_MICROSERVICE_BUTTON.show_not_ready_popup.listen(menus, menus.show_or_hide_generic_popup);
        },
    };

    public MENUS_ROW<MAIN_MENU> main_menu = new("Menus/Home")
    {
        states = [new(STATE.MAIN_MENU) { entered = menus => menus.main_menu.obj.init(menus.bottom_bar.obj, menus.top_bar.obj) }],
        listen = menus => MAIN_MENU.content_updated_delegate.listen(menus, menus.refresh_content),
    };

    public MENUS_ROW<WELCOME_POPUP> welcome_popup = new("Popups/Welcome")
    {
        listen = menus => MAIN_MENU.show_welcome_popup.listen(menus, menus.show_welcome_popup),
    };

    public MENUS_ROW<FIRST_PROWLER_SELECTION> first_prowler_selection = new("Menus/FirstProwler")
    {
        is_needed = () => PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count == 0,

        // In the dark, its case takes over. From there the player gets home.
        states = [new(STATE.FIRST_PROWLER_SELECTION) { has_bars = false, return_state = STATE.MAIN_MENU }],
        listen = menus => FIRST_PROWLER_SELECTION.first_prowler_selection_finished.listen(menus, menus.fade_to_black),
    };

    public MENUS_ROW<CASH_BUILDER_RESULTS_MENU> cash_builder_results = new("Menus/ResultsCashBuilder")
    {
        is_needed = () => GAMEPLAY_DATA.get().last_game_type == GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER,
        loaded = menus => menus.cash_builder_results.obj.get_results(),
        states =
        [
            new(STATE.CASH_BUILDER_RESULTS)
            {
                opens_after = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER,
                tab = STATE.INVALID,
                entered = menus => menus.cash_builder_results.obj.init(menus.top_bar.obj, menus.bottom_bar.obj),
            },
        ],
    };

    public MENUS_ROW<PLAYER_LEVEL_UP_POPUP> player_level_up_popup = new("Menus/LevelUp")
    {
        listen = menus => RESULTS_MENU.show_player_level_up_popup.listen(menus, menus.show_player_level_up_popup),
    };

    readonly MENUS_STATE[] states_without_screen =
    [
        new(STATE.INVALID) { has_bars = false, when_black = menus => menus.open() },
        new(STATE.FINISHED) { has_bars = false, when_black = menus => menus.load_gameplay_scene() },
    ];

    /// <summary>All rows, in the order in which they are loaded.</summary>
    public List<I_MENUS_ROW> rows => field ??=
        [.. World.Members.Of(GetType()).Where(member => member.Type.IsAssignableTo(typeof(I_MENUS_ROW))).Select(member => (I_MENUS_ROW)member.Read(this)!)];

    IEnumerable<MENUS_STATE> states => rows.SelectMany(row => row.states).Concat(states_without_screen);

    MENUS_STATE? find_state(STATE state) => states.FirstOrDefault(entry => entry.state == state);

    MENU_SCREEN_WITH_OUR_BUTTONS? get_menu_screen_for_state(STATE state) =>
        rows.Find(row => row.states.Any(entry => entry.state == state))?.screen;

    /// <summary>The bars are seen, and lead back, where the table says so.</summary>
    void set_states_of_bars()
    {
        STABLE_ENUM<STATE>[] with_bars = [.. states.Where(entry => entry.has_bars).Select(entry => entry.state)];

        foreach (var bar in new BASE_MENU_BAR[] { top_bar.obj, bottom_bar.obj })
            bar.on_states = bar.can_appear_states = with_bars;

        var with_way_back = states.Where(entry => entry.back_state != STATE.INVALID).ToArray();
        top_bar.obj.back_button_can_appear_states = [.. with_way_back.Select(entry => entry.state)];
        top_bar.obj.back_button_return_states = [.. with_way_back.Select(entry => entry.back_state)];
    }

    // Not every screen has been made yet. What leads to a missing one is left out.
    void leave_out_ways_to_missing_screens()
    {
        main_menu.obj.has_way_to_first_prowler = Array.TrueForAll(
            [STATE.FIRST_PROWLER_SELECTION, STATE.LOOTBOX_OPEN, STATE.PROWLER_DETAIL, STATE.PROWLER_UNLOCK],
            step => get_menu_screen_for_state(step) != null);

        foreach (var tab in bottom_bar.obj.Node.GetAllBelow<KELVO_BOTTOM_BAR_BUTTON>(alsoInactive: true))
            UTILITIES.set_object_visible(tab, get_menu_screen_for_state(tab.state) != null);

        foreach (var button in new[] { top_bar.obj.cash_plus_button, top_bar.obj.gold_plus_button, top_bar.obj.energy_plus_button })
            UTILITIES.set_object_visible(button.obj, get_menu_screen_for_state(STATE.SHOP) != null);

        // The bar itself shows and hides this one, so it gets something else to show.
        UTILITIES.hide_object(top_bar.obj.settings_button.obj);
        top_bar.obj.settings_go = new Node(World, "settings", top_bar.obj.Node);
    }
}
