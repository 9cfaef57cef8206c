namespace Kelvo.Game;

/// <remarks>What the table says of a state.</remarks>
public partial class MENUS_SCENE
{
    /// <summary>The rows of the table, which are its fields, in the order in which they are loaded.</summary>
    public List<I_MENUS_ROW> rows => field ??=
        [.. World.Members.Of(GetType()).Where(member => member.Type.IsAssignableTo(typeof(I_MENUS_ROW))).Select(member => (I_MENUS_ROW)member.Read(this)!)];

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
