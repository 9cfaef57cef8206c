namespace Kelvo.Game;

/// <remarks>What the whole game knows of the menus, above all where the player is in them.</remarks>
public partial class MENUS_SCENE
{
    static readonly SHARED<STATE> state = new();

    /// <summary>Raised before the new state's screen is shown.</summary>
    public static readonly SIGNAL<Action<STATE>> menus_scene_state_updated = new();

    public static readonly SHARED<bool> loading_finished = new();

    /// <summary>The prowler to whose page the player gets from a sequence that covers the menus, instead of back; empty for none.</summary>
    public static readonly SHARED<string> prowler_unlock_id = new(() => "");

    /// <summary>The screens that have no member of their own. They follow <see cref="STATE.KNOWN_BY_FILE"/> in the order of this list.</summary>
    static readonly SHARED<List<string>> screens_known_by_file = new(() => []);

    /// <summary>Files name them, so a name never changes. A screen that only buttons lead to needs none: see <see cref="get_state_of"/>.</summary>
    public enum STATE
    {
        INVALID,
        MAIN_MENU,

        /// <summary>The menus are left for a round.</summary>
        FINISHED,
        LEADERBOARDS,
        MAIL,
        STAGE_SELECT,
        INDIVIDUAL_PROWLE_RESULTS,
        SHOP,
        LOOTBOX_OPEN,
        PROWLER_COLLECTION,
        PROWLER_DETAIL,
        ACHIEVEMENTS,
        PROWLER_UNLOCK,
        PROWLER_UNLOCK_EXIT,
        PROWLER_LEVELLING_UNLOCK,
        DAILY_GOALS,
        FIRST_PROWLER_SELECTION,
        PROWLER_LEVELLING,
        FIRST_PROWLER_SELECTION_EXIT,
        FINAL_PROWLE_RESULTS,
        CASH_BUILDER_RESULTS,
        ONE_QUESTION_SHOOTOUT,
        MILESTONE_GROUPS,
        MILESTONE_DETAIL,
        EVENTS,
        MAP,
        BATTLE_PASS,
        BATTLE_PASS_EXIT,

        /// <summary>The first of those that <see cref="get_state_of"/> gives.</summary>
        KNOWN_BY_FILE = 1000,
    }

    /// <summary>Setting it tells nobody; see <see cref="update_current_state"/>.</summary>
    public static STATE current_state
    {
        get => state.value;
        set
        {
            state.value = value;
            F2P_ANALYTICS_MANAGER.current_screen.value = get_name_of(value);
        }
    }

    /// <summary>The menus have loaded, and nothing is going on in them that must not be cut short.</summary>
    public static bool can_restart => loading_finished.value && current_state != STATE.LOOTBOX_OPEN;

    /// <summary>For a screen that nobody has to know by name.</summary>
    /// <param name="address">Its file, such as "Assets/Scenes/Menus/Home".</param>
    public static STATE get_state_of(string address)
    {
        var screens = screens_known_by_file.value;

        if (!screens.Contains(address))
            screens.Add(address);

        return STATE.KNOWN_BY_FILE + screens.IndexOf(address);
    }

    static string get_name_of(STATE state) => screens_known_by_file.value.ElementAtOrDefault(state - STATE.KNOWN_BY_FILE) ?? state.ToString();

    public static void update_current_state(STATE new_state)
    {
        current_state = new_state;
        menus_scene_state_updated.raise?.Invoke(new_state);
    }

    /// <summary>Reports that the player wanted something that costs too much.</summary>
    public static void send_insufficient_funds_event(string currency, string action, long balance, long cost) =>
        F2P_ANALYTICS_MANAGER.log_event("insufficientFunds", new()
        {
            ["currency"] = currency,
            ["actionFailed"] = action,
            ["currencyBalance"] = balance,
            ["actionCost"] = cost,
        });
}
