/*
 * Queues the backend's data and the needed screens as one list of loads, and moves the loading bar
 * as they arrive. The data has no scene: a made-up name holds its place, and
 * load_next_additive_scene starts a coroutine when that name heads the list. prepare_loading
 * creates the bar that the progress overrides use, so it has to run before them.
 */
using System.Collections;

namespace Kelvo.Game;

/// <remarks>What the menus load: first what the backend knows of the game and of the player, then the screens of the table.</remarks>
public partial class MENUS_SCENE
{
    const string BACKEND_LOADING_FAKE_SCENE_NAME = "BACKEND_LOADING_FAKE_SCENE";
    const float CONNECTIVITY_RETRY_SECONDS = 1;
    const float HALF_A_STEP = 0.5f;
    const float INPUT_BLOCKER_SECONDS = 0.5f;

    MENUS_LOADING_BAR loading_bar = null!;
    int total_num_scenes_to_load;

    /// <summary>
    /// Creating loading_bar drops this wait if there is no bar or it is already visible; otherwise
    /// loading_bar_ready ends it.
    /// </summary>
    protected override bool can_setup_scenes() => !waiting_for_loading_bar_to_be_ready.value;

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();

        // A scene that is looked at by itself shows the designer's figures.
        if (BACKEND_MANAGER.is_valid)
        {
            subscribe_to_backend_inventory();
            // Added before the rows, so that their screens come after the data.
            add_scene_to_load(BACKEND_LOADING_FAKE_SCENE_NAME);
        }

        foreach (var row in rows.Where(row => row.is_needed()))
            add_scene_object_to_load(row);

        // The data counts as one step here, matching the two halves that load_backend_data adds.
        total_num_scenes_to_load = scenes_to_load.Length;
    }

    protected override void load_next_additive_scene()
    {
        if (scenes_to_load is [BACKEND_LOADING_FAKE_SCENE_NAME, ..])
            StartRoutine(load_backend_data());
        else
            base.load_next_additive_scene();
    }

    protected override void async_loading_body(float async_loading_progress, ref float progress)
    {
        // Adds only the growth: going from 0.3 to 0.5 adds 0.2. It comes before the base call,
        // which may change progress.
        loading_bar.add(async_loading_progress - progress);
        base.async_loading_body(async_loading_progress, ref progress);
    }

    protected override void load_additive_scene_done(float async_loading_progress, ref float progress) =>
        async_loading_body(async_loading_progress, ref progress);

    protected override void update_loading_progress() => loading_bar.update(total_num_scenes_to_load);

    protected override bool loading_progress_finished() => loading_bar.is_done;

    void prepare_loading()
    {
        // Nobody can get this far without being signed in.
        if (BACKEND_MANAGER.is_valid)
        {
            F2P_SAVE_MANAGER.get_app_data().player_signed_in = true;
            F2P_SAVE_MANAGER.get().save();
        }

        loading_bar = new();

        if (show_splash_while_loading.value)
            show_splash();

        show_splash_while_loading.value = false;
    }

    static void loading_bar_ready() => waiting_for_loading_bar_to_be_ready.value = false;

    IEnumerator load_backend_data()
    {
        loading_section_started();

        // Asks again each second, without limit; the first half step waits for the connection.
        while (!BACKEND_MANAGER.get().has_connectivity())
            yield return new WaitSeconds(CONNECTIVITY_RETRY_SECONDS);

        loading_bar.add(HALF_A_STEP);

        // Without it there is nothing to play, so it is tried until it succeeds.
        yield return RETRY_ENDPOINT.call(() => MENUS_DATA.get().load_backend_data_async(this), nameof(MENUS_DATA), CALL_FAILURE.WAY_ON.TRY_AGAIN);

        backend_data_finished_loading_delegate.raise?.Invoke();
        loading_bar.add(HALF_A_STEP);
        loading_section_finished();
    }

    IEnumerator unblock_input_after_delay()
    {
        yield return new WaitSeconds(INPUT_BLOCKER_SECONDS);
        // The argument means blocked, so false gives the input back.
        enable_input(false);
    }
}
