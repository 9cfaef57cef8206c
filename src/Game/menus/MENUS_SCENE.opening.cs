using System.Collections;

namespace Kelvo.Game;

/// <remarks>From the last loaded screen to the first that the player sees.</remarks>
public partial class MENUS_SCENE
{
    const float SECONDS_BEFORE_NO_CONNECTION_POPUP = 5;
    const float INVENTORY_REFRESH_SECONDS = 2;
    const float WAIT_FOR_QUESTION_VERSION_TIME_OUT_SECONDS = 3;

    IDisposable? inventory_change_subscription;
    bool has_non_empty_backend_inventory;

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> loading_finished_delegate = new();

    protected override void setup_subscenes()
    {
        KELVO_MENU_BG.get()?.set_stage(STAGE_DATA.get_current_stage());
        leave_out_ways_to_missing_screens();

        if (cash_builder_results.is_valid)
            cash_builder_results.obj.get_results();
    }

    protected override void loading_scene_finished() => StartRoutine(open_when_ready());

    IEnumerator open_when_ready()
    {
        if (BACKEND_MANAGER.is_valid)
            yield return wait_for_none_empty_inventory_and_question_version();

        fade_to_black();
        SANITY_CHECK.enable();
        loading_finished.value = true;
        loading_finished_delegate.raise?.Invoke();
    }

    IEnumerator wait_for_none_empty_inventory_and_question_version()
    {
        NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.SHOW, SECONDS_BEFORE_NO_CONNECTION_POPUP);

        while (!has_non_empty_backend_inventory)
        {
            BACKEND.api.Inventory.Refresh();
            yield return new WaitSeconds(INVENTORY_REFRESH_SECONDS);
        }

        for (var seconds = 0f; !question_version_received.value && seconds < WAIT_FOR_QUESTION_VERSION_TIME_OUT_SECONDS; seconds += World.Clock.FrameSeconds)
            yield return null;

        // Without an answer the questions are taken as they are.
        on_received_info(null);
        NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.HIDE, 0);
    }

    void subscribe_to_backend_inventory() => BACKEND_MANAGER.get().get_api(api =>
        inventory_change_subscription ??= api.Inventory.Subscribe(view => has_non_empty_backend_inventory |= view.Items.Count > 0));

    void unsubscribe_from_backend_inventory()
    {
        inventory_change_subscription?.Dispose();
        inventory_change_subscription = null;
    }

    /// <summary>The scene is black, and nothing has been shown yet.</summary>
    void open()
    {
        UTILITIES.hide_object_if_not_null(loading_bar);
        hide_splash();
        UTILITIES.show_object(menu_bg.obj);

        var state = get_initial_state();
        update_current_state(state);
        move_to_next_state(state);
        fade_from_black();
    }

    /// <summary>After a round its results, otherwise where the player was, or home.</summary>
    STATE get_initial_state()
    {
        var last_game_type = GAMEPLAY_DATA.get().last_game_type;
        GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.GAME_TYPE.NONE;

        var state = return_to_state.value;
        clear_return_to_state();

        if (state == STATE.INVALID)
            state = last_game_type switch
            {
                GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER => STATE.CASH_BUILDER_RESULTS,
                GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE => STATE.INDIVIDUAL_PROWLE_RESULTS,
                GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE => STATE.FINAL_PROWLE_RESULTS,
                GAMEPLAY_DATA.GAME_TYPE.OQS_PROWLE => STATE.ONE_QUESTION_SHOOTOUT,
                _ => STATE.MAIN_MENU,
            };

        return get_menu_screen_for_state(state) == null ? STATE.MAIN_MENU : state;
    }
}
