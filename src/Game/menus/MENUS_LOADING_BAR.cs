namespace Kelvo.Game;

/// <summary>
/// The loading bar as the menus fill it, from where the scene before has left it. It has to be there before they load anything,
/// and to be full in the end. Without one they load unseen.
/// </summary>
public sealed class MENUS_LOADING_BAR
{
    readonly LOADING_BAR? bar = LOADING_BAR.get_shared();
    readonly float initial_progress;

    /// <summary>How many steps are done.</summary>
    float progress;

    public MENUS_LOADING_BAR()
    {
        initial_progress = is_seen ? bar!.get_bar_fraction() : 0;
        is_awaited.value &= bar != null && !is_seen;

        if (is_awaited.value)
            UTILITIES.show_object(bar!);
    }

    public bool is_moving => !is_awaited.value && is_seen && !bar!.is_finished();

    public bool is_done => !is_seen || bar!.is_finished();

    static SHARED<bool> is_awaited => MENUS_SCENE.waiting_for_loading_bar_to_be_ready;

    bool is_seen => bar is { IsActiveAndEnabled: true };

    /// <param name="steps">Parts of a step count as well.</param>
    public void add(float steps) => progress += steps;

    public void update(int num_steps)
    {
        if (is_moving)
            bar!.set_bar_fraction(initial_progress + (1 - initial_progress) * progress / num_steps);
    }

    public void disappear()
    {
        if (is_seen)
            bar!.disappear();
    }
}
