namespace Kelvo.Game;

/// <remarks>What the table says of a state.</remarks>
public partial class MENUS_SCENE
{
    public const string FOLDER_OF_SCREENS = "Assets/Scenes/";

    /// <summary>The rows of the table, which are its fields, in the order in which they are loaded.</summary>
    public List<I_MENUS_ROW> rows => field ??=
        [.. World.Members.Of(GetType()).Where(member => member.Type.IsAssignableTo(typeof(I_MENUS_ROW))).Select(member => (I_MENUS_ROW)member.Read(this)!)];

    /// <summary>A screen before a calm ground that buttons lead to. The top bar leads back from it.</summary>
    /// <param name="state">None if only buttons have to know the screen. They open it by its file: see <see cref="MENU_SCREEN.open_screen"/>.</param>
    /// <param name="back_state">For a player who has come from nowhere.</param>
    /// <param name="entered">Each time that it has been shown.</param>
    /// <param name="listen">Whom the menus hear because of it.</param>
    public static MENUS_ROW<T> page_of<T>(
        string address, STATE? state = null, STATE back_state = STATE.MAIN_MENU, Action<MENUS_SCENE>? entered = null, Action<MENUS_SCENE>? listen = null)
        where T : MENU_SCREEN_WITH_OUR_BUTTONS => new(address)
        {
            states = [new(state ?? get_state_of(FOLDER_OF_SCREENS + address)) { is_calm = true, tab = STATE.INVALID, back_state = back_state, entered = entered }],
            listen = listen,
        };

    /// <summary>The menus open with them after such a round.</summary>
    static MENUS_ROW<T> results_of<T>(GAMEPLAY_DATA.GAME_TYPE round, STATE state, string address, Action<MENUS_SCENE>? listen = null) where T : RESULTS_MENU =>
        new(address)
        {
            is_needed = () => GAMEPLAY_DATA.get().last_game_type == round,
            loaded = menus => menus.get_results_menu(state).get_results(),
            states =
            [
                new(state)
                {
                    opens_after = round,
                    tab = STATE.INVALID,
                    entered = menus => menus.get_results_menu(state).init(menus.top_bar.obj, menus.bottom_bar.obj),
                },
            ],
            listen = listen,
        };

    RESULTS_MENU get_results_menu(STATE state) => (RESULTS_MENU)get_menu_screen_for_state(state)!;

    IEnumerable<MENUS_STATE> states => rows.SelectMany(row => row.states).Concat(states_without_screen);

    MENUS_STATE? find_state(STATE state) => states.FirstOrDefault(entry => entry.state == state);

    MENU_SCREEN_WITH_OUR_BUTTONS? get_menu_screen_for_state(STATE state) =>
        rows.Find(row => row.states.Any(entry => entry.state == state))?.screen;

    void set_states_of_background()
    {
        menu_bg.obj.dots_bg_states = [.. states.Where(entry => entry.is_calm).Select(entry => entry.state)];
        menu_bg.obj.dots_sub_animations = [.. menu_bg.obj.dots_bg_states.Select(_ => KELVO_MENU_BG.CALM_ANIM)];
    }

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
}
