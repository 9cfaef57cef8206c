namespace Kelvo.Game;

/// <remarks>What the next loading of the menus has to know.</remarks>
public partial class MENUS_SCENE
{
    const float MUSIC_FADE_SECONDS = 0.25f;

    /// <summary>Where the menus open again after a round or a sequence that covers them.</summary>
    public static readonly SHARED<STATE> return_to_state = new();

    public static readonly SHARED<bool> force_backend_sync = new();

    public static readonly SHARED<bool> show_splash_while_loading = new();

    public static readonly SHARED<bool> waiting_for_loading_bar_to_be_ready = new(() => true);

    /// <summary>The menus open at home, or with what the player has just done.</summary>
    public static void clear_return_to_state() => return_to_state.value = STATE.INVALID;

    public static void reset_for_restart_from_menus()
    {
        clear_return_to_state();
        WELCOME_POPUP.has_nothing_to_ask.value = false;
        force_backend_sync.value = true;
        loading_finished.value = false;
    }

    public static void force_show_loading_bar_and_splash()
    {
        show_splash_while_loading.value = true;
        waiting_for_loading_bar_to_be_ready.value = true;

        if (LOADING_BAR.get_shared() is { } loading_bar)
            loading_bar.hide_tips_this_time = true;
    }

    /// <summary>Somebody else plays now, and finds their own home.</summary>
    void reset_data_and_restart_main_menu()
    {
        SOUND_MANAGER.get().fade_out_music(this, callback: null, MUSIC_FADE_SECONDS);
        World.MainThread.Forget(FIRST_START.restart_from_menus());
    }
}
