namespace Kelvo.Game;

/// <remarks>On a television a remote control takes the place of the pointer. It works only while the screen takes input.</remarks>
public abstract partial class MIRL_BASE_SCREEN
{
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (!UTILITIES.is_tv_version())
            return;

        foreach (var controls in Node.GetAllBelow<TV_CONTROLS>(alsoInactive: true))
            controls.set_can_update();

        Node.Get<SET_FIRST_SELECTED>()?.activate();
    }

    public virtual void disable_all_interaction()
    {
        if (!UTILITIES.is_tv_version())
            return;

        foreach (var controls in Node.GetAllBelow<TV_CONTROLS>(alsoInactive: true))
            controls.clear_can_update();

        if (Node.Get<SET_FIRST_SELECTED>() is not { } selection)
            return;

        if (!should_remember_last_selected())
            selection.set_dont_remember_last_selected();

        selection.deactivate();
    }

    /// <summary>Whether the player comes back to the button that was selected last.</summary>
    protected virtual bool should_remember_last_selected() => true;
}
