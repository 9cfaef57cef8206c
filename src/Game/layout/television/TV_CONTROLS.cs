using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>Lets a remote control do what a pointer does elsewhere, while the screen takes input. Without a television it does nothing.</summary>
public abstract class TV_CONTROLS : Component, IKeyHandler
{
    bool can_update;

    bool is_listening => UTILITIES.is_tv_version() && can_update && component_is_active_and_enabled();

    public void set_can_update() => can_update = true;

    public void clear_can_update() => can_update = false;

    /// <summary>Presses what is on the same object.</summary>
    /// <param name="trigger_down_event">It is pressed down only, as by a finger that stays.</param>
    public void trigger(bool trigger_down_event)
    {
        var pointer = World.Input.Pointer.State;

        if (trigger_down_event)
            Node.Get<IPointerDownHandler>()?.PointerDown(pointer);
        else
            Node.Get<IPointerClickHandler>()?.PointerClick(pointer);
    }

    // What a key does here must not also lead away from here.
    bool IKeyHandler.KeyPressed(KeyPressed key) => is_listening && uses(key.Key);

    protected abstract bool component_is_active_and_enabled();

    protected abstract bool uses(Key key);

    /// <summary>Called in each frame in which the remote control counts here.</summary>
    protected abstract void update_body();

    protected override void OnStep()
    {
        if (is_listening)
            update_body();
    }
}
