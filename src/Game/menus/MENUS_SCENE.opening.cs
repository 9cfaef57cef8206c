/*
 * Takes the menus from their last loaded screen to the first visible one. setup_subscenes fills
 * the background and the bars from the table, subscribes, and then runs the loaded step of each
 * valid row. open_when_ready waits for backend data if there is a backend, announces the end of
 * loading and ends a black fade at once. The table's INVALID entry names open as its step in the
 * dark, and open asks get_initial_state where to go.
 */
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

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> loading_finished_delegate = new() { may_go_unheard = true };

    protected override void setup_subscenes()
    {
        set_states_of_background();
        set_states_of_bars();
        subscribe_to_screens();

        foreach (var row in rows.Where(row => row.is_valid))
            row.loaded?.Invoke(this);
    }

    protected override void loading_scene_finished() => StartRoutine(open_when_ready());

    IEnumerator open_when_ready()
    {
        if (BACKEND_MANAGER.is_valid)
            yield return wait_for_none_empty_inventory_and_question_version();

        SANITY_CHECK.enable();
        loading_finished.value = true;
        loading_finished_delegate.raise?.Invoke();

        // There is nothing yet that could be seen to fade.
        show_fading_black_image(GLOBAL.FULL_ALPHA);
        black_fade_finished();
    }

    IEnumerator wait_for_none_empty_inventory_and_question_version()
    {
        NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.SHOW, SECONDS_BEFORE_NO_CONNECTION_POPUP);

        // The flag is set by the inventory subscription, not by Refresh itself, so the request is
        // repeated every 2 seconds, without a time limit.
        while (!has_non_empty_backend_inventory)
        {
            BACKEND.api.Inventory.Refresh();
            yield return new WaitSeconds(INVENTORY_REFRESH_SECONDS);
        }

        // Gives up after 3 seconds of summed frame time, unlike the waits before and after it,
        // which have no limit.
        for (var seconds = 0f; !MENUS_DATA.get().question_version_received && seconds < WAIT_FOR_QUESTION_VERSION_TIME_OUT_SECONDS; seconds += World.Clock.FrameSeconds)
            yield return null;

        while (BATTLE_PASS_MANAGER.get().is_expected || !MENUS_DATA.get().claim_daily_rewards_task.IsCompleted)
            yield return null;

        MENUS_DATA.get().on_received_info(null);
        NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.HIDE, 0);
    }

    /// <summary>
    /// The flag latches through |=, so a later view with 0 items doesn't clear it. ??= keeps a
    /// second call from subscribing twice.
    /// </summary>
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
        loading_bar.disappear();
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
        // Cleared once read, so that results open once: the next opening finds NONE. The results
        // rows read it in is_needed, so it has to last until they are loaded.
        GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.GAME_TYPE.NONE;

        var state = return_to_state.value;

        if (state == STATE.INVALID && last_game_type != GAMEPLAY_DATA.GAME_TYPE.NONE)
            state = states.FirstOrDefault(entry => entry.opens_after == last_game_type)?.state ?? STATE.INVALID;

        // The link is asked for last, so without active events it is left for leave_home.
        if (state == STATE.INVALID && MILESTONE_MANAGER.get().events_active_for_player && FIRST_START.take_deep_link(FIRST_START.DEEP_LINK_EVENT))
            state = STATE.EVENTS;

        return prepare_to_return_to_state(state);
    }
}
