/*
 * Fades the current screen to no alpha and, at the same time, the one named beforehand through
 * set_cross_fade_next_screen to full alpha. Input is switched off first and is not switched on
 * again here, so what follows belongs in an override of cross_fade_finished.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>One screen fades out while the next one fades in. Nothing takes input meanwhile.</remarks>
public abstract partial class GAMEPLAY_SCENE
{
    BASE_SCREEN? cross_fade_next_screen;

    public void set_cross_fade_next_screen(BASE_SCREEN? screen) => cross_fade_next_screen = screen;

    public void cross_fade()
    {
        var current = get_current_screen();
        var next = cross_fade_next_screen;

        // Leaves before input is switched off, so a call with nothing to fade does not block the
        // scene.
        if (current == null || next == null || current == next)
            return;

        disable_all_interaction();
        set_screen_ready_to_cross_fade();
        var fades_out = should_crossfade_screen(current);

        // One of the two says that it is over.
        if (fades_out)
            fade(current, GLOBAL.NO_ALPHA, cross_fade_finished);

        // Fades in with the callback only if nothing fades out, so cross_fade_finished does not
        // run twice. If neither screen fades, it does not run at all.
        if (should_crossfade_screen(next))
            fade(next, GLOBAL.FULL_ALPHA, fades_out ? null : cross_fade_finished);
    }

    protected virtual void set_screen_ready_to_cross_fade() => UTILITIES.show_object_if_not_null(get_next_screen());

    protected virtual bool should_crossfade_screen(BASE_SCREEN screen) => true;

    protected virtual void cross_fade_finished()
    {
    }

    void fade(BASE_SCREEN screen, float target_alpha, Action? finished_callback) =>
        StartRoutine(UTILITIES.fade_canvas_group(screen.Node.Get<CanvasGroup>(), target_alpha, CROSS_FADE_NUM_SECONDS, finished_callback));
}
