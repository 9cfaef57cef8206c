namespace Kelvo.Game;

/// <remarks>What the next loading of the menus has to know.</remarks>
public partial class MENUS_SCENE
{
    /// <summary>Where the menus open again after a round or a sequence that covers them.</summary>
    public static STATE return_to_state { get; set; }

    public static bool force_backend_sync { get; set; }

    public static bool loading_finished { get; set; }

    public static bool show_splash_while_loading { get; set; }

    public static bool waiting_for_loading_bar_to_be_ready { get; set; } = true;

    /// <summary>The menus open at home, or with what the player has just done.</summary>
    public static void clear_return_to_state() => return_to_state = STATE.INVALID;

    public static void reset_for_restart_from_menus()
    {
        clear_return_to_state();
        force_backend_sync = true;
        loading_finished = false;
    }

    public static void force_show_loading_bar_and_splash()
    {
        show_splash_while_loading = true;
        waiting_for_loading_bar_to_be_ready = true;

        if (LOADING_BAR.get_shared() is { } loading_bar)
            loading_bar.hide_tips_this_time = true;
    }
}
