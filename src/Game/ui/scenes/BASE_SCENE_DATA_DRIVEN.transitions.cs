using System.Collections;

namespace Kelvo.Game;

/// <remarks>
/// From one set of screens to another: prepare it with <see cref="reset_for_new_transition"/> and the "add" operations, then
/// perform it. An instant transition lets new screens build themselves out of view while the old ones stay.
/// </remarks>
public partial class BASE_SCENE_DATA_DRIVEN
{
    NON_PERSISTENT_SCREEN[]? screens_to_hide;
    NON_PERSISTENT_SCREEN[]? screens_to_show;
    Action?[]? screens_to_show_actions;

    public void reset_for_new_transition()
    {
        ARRAY.create_or_empty(ref screens_to_hide);
        ARRAY.create_or_empty(ref screens_to_show);
        ARRAY.create_or_empty(ref screens_to_show_actions);
    }

    /// <param name="new_screen_action">Runs as soon as the screen's object is active.</param>
    public void add_to_screens_to_show(NON_PERSISTENT_SCREEN new_screen, Action? new_screen_action = null)
    {
        ARRAY.add_to(ref screens_to_show, new_screen);
        ARRAY.add_to(ref screens_to_show_actions, new_screen_action);
    }

    public void add_to_screens_to_hide(NON_PERSISTENT_SCREEN new_screen) => ARRAY.add_to(ref screens_to_hide, new_screen);

    public bool transitioning_to_screen(NON_PERSISTENT_SCREEN new_screen) => screens_to_show != null && ARRAY.contains(screens_to_show, new_screen);

    public void transition_to_next_screen(Action? done_callback = null)
    {
        var (shown, hidden, actions) = (screens_to_show, screens_to_hide, screens_to_show_actions);
        var is_complete = shown != null && hidden != null && shown.Length == actions?.Length;

        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(is_complete, "Unexpected false expression?"))
            return;

        var is_instant = Array.Exists(shown!, screen => screen.instant_transition);

        for (var i = 0; i < shown!.Length; i++)
        {
            UTILITIES.show_object(shown[i]);
            actions![i]?.Invoke();

            if (is_instant)
                keep_out_of_view(shown[i]);
        }

        // Another transition may be prepared while this one waits, so it works on the lists that it began with.
        if (is_instant)
            StartRoutine(finish_instant_transition(shown, hidden!, done_callback));
        else
            finish_transition(hidden!, done_callback);
    }

    static void keep_out_of_view(NON_PERSISTENT_SCREEN screen)
    {
        if (screen.instant_transition)
            screen.init_instant_transition();

        screen.remove_before_instant_transition();
    }

    static IEnumerator finish_instant_transition(NON_PERSISTENT_SCREEN[] shown, NON_PERSISTENT_SCREEN[] hidden, Action? done_callback)
    {
        yield return null;

        while (Array.Exists(shown, is_still_building))
            yield return null;

        foreach (var screen in shown)
            screen.restore_after_instant_transition();

        finish_transition(hidden, done_callback);
    }

    // One that was switched off in the meantime counts no frames any more.
    static bool is_still_building(NON_PERSISTENT_SCREEN screen) =>
        screen is { instant_transition: true, IsActiveAndEnabled: true } && !screen.is_instant_transition_init_done();

    static void finish_transition(NON_PERSISTENT_SCREEN[] hidden, Action? done_callback)
    {
        foreach (var screen in hidden)
            UTILITIES.hide_object(screen);

        done_callback?.Invoke();
    }
}
