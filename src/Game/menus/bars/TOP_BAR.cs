/*
 * Switches between the settings and the back button as the menu state changes, and turns presses
 * into static signals that other code answers. OnEnabled wires the cash, gold and back buttons and
 * listens for event items and bought energy. Where back leads is looked up in two parallel arrays
 * by the current state. The newest bar created is kept in a shared instance, which get() hands to
 * code that needs the bar, such as the paths of flying rewards.
 */
namespace Kelvo.Game;

public delegate void SHOW_SETTINGS_POPUP_DELEGATE();

public delegate void SHOW_SHOP_DELEGATE(ContentRef<SHOP_SECTION_CONTENT> start_section);

public delegate void TOP_BAR_BACK_BUTTON_PRESSED_DELEGATE(MENUS_SCENE.STATE return_state);

/// <summary>The player's amounts with the ways to more of them, the settings, and on some screens the way back.</summary>
public partial class TOP_BAR : BASE_MENU_BAR
{
    const int MAIN_MENU_LOOK = 0;
    const int OTHER_LOOK = 1;

    /// <summary>Only one of these two is shown at a time.</summary>
    public SAFE_REFERENCE<Node> settings_go;
    public SAFE_REFERENCE<Node> back_button_go;

    public SAFE_REFERENCE<BASE_BUTTON> back_button;
    public SAFE_REFERENCE<BASE_BUTTON> settings_button;
    public SAFE_REFERENCE<BASE_BUTTON> cash_plus_button;
    public SAFE_REFERENCE<BASE_BUTTON> gold_plus_button;
    public SAFE_REFERENCE<BASE_BUTTON> energy_plus_button;

    /// <summary>Counts new energy up.</summary>
    public SAFE_REFERENCE<RESULTS_REWARD> energy_reward;

    /// <summary>
    /// Has to be assigned from outside before the cash button is pressed while the bank is showing,
    /// since cash_button_pressed then calls it without a null check.
    /// </summary>
    public CURRENCY_DISPLAY currencies = null!;

    public ContentRef<SHOP_SECTION_CONTENT> cash_section;
    public ContentRef<SHOP_SECTION_CONTENT> gold_section;

    /// <summary>How the bar looks on the home screen and on all others.</summary>
    public SAFE_REFERENCE<SIMPLE_STATE_EVENTS> transparency_state_events;

    /// <summary>
    /// Runs parallel to back_button_return_states: the state at index 2 here returns to the state
    /// at index 2 there. Adding, removing or reordering entries has to be done in both.
    /// </summary>
    public STABLE_ENUM<MENUS_SCENE.STATE>[] back_button_can_appear_states = [];

    /// <summary>Where back leads from each of them.</summary>
    public STABLE_ENUM<MENUS_SCENE.STATE>[] back_button_return_states = [];

    public Node? cheat_button;

    static readonly SHARED<TOP_BAR?> instance = new();

    public static readonly SIGNAL<SHOW_SETTINGS_POPUP_DELEGATE> show_settings_popup_delegate = new();

    public static readonly SIGNAL<SHOW_SHOP_DELEGATE> shop_button_pressed_delegate = new();

    public static readonly SIGNAL<TOP_BAR_BACK_BUTTON_PRESSED_DELEGATE> top_bar_back_button_pressed_delegate = new();

    /// <summary>None in scenes without it.</summary>
    public static TOP_BAR? get()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(instance.value, "Invalid ptr?");
        return instance.value;
    }

    public override void update_visibility(MENUS_SCENE.STATE state)
    {
        base.update_visibility(state);
        // The same lookup decides both objects, so the settings disappear exactly where back is
        // offered.
        var can_go_back = ARRAY.contains(back_button_can_appear_states, state);
        back_button_go.obj.SetActive(can_go_back);
        settings_go.obj.SetActive(!can_go_back);
        transparency_state_events.obj.set_state(state == MENUS_SCENE.STATE.MAIN_MENU ? MAIN_MENU_LOOK : OTHER_LOOK);
    }

    /// <param name="state">One of those that have the back button.</param>
    public void set_return_state(MENUS_SCENE.STATE state, MENUS_SCENE.STATE return_state) =>
        back_button_return_states[ARRAY.get_index_of_item(back_button_can_appear_states, state)] = return_state;

    public void back_button_pressed()
    {
        // A negative index means that the current state has no back button, and an index past the
        // end means that the second array is shorter. With three states here and two return
        // states, index 2 fails the check, so the assertion reports it and no signal is raised.
        var index = ARRAY.get_index_of_item(back_button_can_appear_states, current_state);
        var has_return_state = index >= 0 && index < back_button_return_states.Length;

        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(has_return_state, "ERROR: Return state for back_button not found!"))
            top_bar_back_button_pressed_delegate.raise?.Invoke(back_button_return_states[index]);
    }

    /// <summary>Who is in the bank already has seen all that it offers, so there is something else.</summary>
    public void cash_button_pressed()
    {
        // Opening the section that is already on screen would change nothing for the player, so
        // the press goes to the currency display instead.
        if (SHOP_MENU.is_showing(cash_section))
            currencies.get_more_cash();
        else
            shop_button_pressed_delegate.raise?.Invoke(cash_section);
    }

    public void gold_button_pressed() => shop_button_pressed_delegate.raise?.Invoke(gold_section);

    public void show_settings_popup() => show_settings_popup_delegate.raise?.Invoke();

    public void cheat_button_pressed() => CHEAT_MANAGER.get()?.toggle_cheats();

    public void set_top_buttons_interactable(bool new_state)
    {
        // The back button is not in this list, so it keeps its own interactable state.
        foreach (var button in new[] { settings_button, cash_plus_button, gold_plus_button, energy_plus_button })
            button.obj.Interactable = new_state;
    }

    public void start_energy_reward_sequence()
    {
        // The callback hides the counter again once the reward reports that it is done.
        energy_reward.obj.add_reward(null, energy_sequence_done);
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.REWARD_CASH);
    }

    public void energy_sequence_done() => UTILITIES.hide_object(energy_reward.obj);

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.value = this;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Starts with the counter hidden, so it appears only when an energy reward is played.
        energy_sequence_done();
        cash_plus_button.obj.Click.Listen(this, cash_button_pressed);
        gold_plus_button.obj.Click.Listen(this, gold_button_pressed);
        back_button.obj.Click.Listen(this, back_button_pressed);
        EVENT_ITEM.event_item_show_event_delegate.listen(this, on_show_event_item);
        BUY_ENERGY_POPUP.start_energy_reward_sequence.listen(this, start_energy_reward_sequence);
    }

    /// <summary>
    /// Checked at each step, so the button follows changes of the cheat settings without a signal.
    /// Without a cheat manager the pattern does not match and the button is hidden.
    /// </summary>
    protected override void OnStep() =>
        cheat_button?.SetActive(CHEAT_MANAGER.cheats_enabled && CHEAT_MANAGER.get() is { cheat_hud_enabled: false });

    protected override void OnDisabled()
    {
        // A count that is still running when the bar is disabled would otherwise leave its object
        // visible.
        energy_sequence_done();
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        // A newer bar may have put itself into the shared instance before this one is destroyed.
        // Clearing it without the check would make get() lose the newer bar.
        if (instance.value == this)
            instance.value = null;
    }

    // Whatever the event offers lies outside the events screen.
    void on_show_event_item(MILESTONE_DATA_TABLE_SO.EVENT_ACTION event_action)
    {
        // The action is only checked for being a defined value. Which one it is makes no
        // difference to the way taken, so the current state needs a return state here too.
        GLOBAL.ASSERT_MESSAGE(Enum.IsDefined(event_action), "Unknown event action {0}", event_action);
        back_button_pressed();
    }
}
