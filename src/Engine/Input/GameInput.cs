/*
 * Turns the events of a frame into calls on the pointer, the keyboard and the focus, in the order
 * in which they came. Positions are brought from the window into the scene first, and what the
 * world finds in front there decides for pointer, wheel and focus alike. The wheel has no object
 * of its own: its turns go straight to the nodes through Dispatch.
 */
using Kelvo.Engine.Controls;
using Kelvo.Engine.Hosts;

namespace Kelvo.Engine.Input;

/// <summary>Pointer, keys and focus, fed with what happened to the window once a frame.</summary>
public sealed class GameInput
{
    readonly World world;

    internal GameInput(World world)
    {
        this.world = world;
        Pointer = new Pointer(point => world.NodeAt(point), world.Clock);
        // Both lists are gathered anew when Focus asks, so they follow the scenes. The key
        // handlers' nodes are put in a list first, since a handler may change the scene while
        // Focus goes through them.
        Focus = new Focus(
            () => All<Selectable>().Where(control => control.IsActiveAndEnabled && IsInReach(control)),
            () => [.. All<IKeyHandler>().Cast<Component>().Where(IsInReach).Select(handler => handler.Node)],
            world.Clock);
    }

    public Pointer Pointer { get; }

    public Keyboard Keyboard { get; } = new();

    public Focus Focus { get; }

    /// <summary>The Escape key went down in this frame.</summary>
    public bool BackPressed => Keyboard.WasPressed(Key.Escape);

    /// <summary>What something else lies over can't be used by key either.</summary>
    public bool IsInReach(Component component) =>
        world.NodeAt(((component as Selectable)?.Shape ?? component.Node).Placement.SceneCentre) is { } front && front.IsAtOrBelow(component.Node);

    internal void BeginFrame()
    {
        Keyboard.BeginFrame();
        Pointer.BeginFrame();
    }

    internal void Take(IReadOnlyList<HostEvent> happened)
    {
        foreach (var each in happened)
            Take(each);
        // Once for the whole batch, however many moves it held.
        Pointer.Drag();
    }

    IEnumerable<T> All<T>() where T : class =>
        world.Scenes.Active.Roots.Concat(world.Scenes.Kept.Roots).SelectMany(root => root.GetAllBelow<T>());

    void Take(HostEvent happened)
    {
        switch (happened)
        {
            case PointerMoved moved:
                Pointer.MoveTo(world.Screen.ToScene(moved.Position));
                break;
            case PointerPressed pressed:
                Pointer.Press(world.Screen.ToScene(pressed.Position));
                // Comes after Press because it reads the pointer's target. If no node from there
                // upwards handles focus, null goes on, and a control that was listening to keys
                // loses them.
                Focus.TakePress(Dispatch.FindHandler<IFocusHandler>(Pointer.State.Target));
                break;
            case PointerReleased released:
                Pointer.Release(world.Screen.ToScene(released.Position));
                break;
            case WheelTurned wheel:
                Turn(wheel);
                break;
            case KeyPressed key:
                Keyboard.Take(key);
                Focus.Take(key);
                break;
            case KeyReleased key:
                Keyboard.Take(key);
                break;
            case TextTyped typed:
                Focus.Take(typed);
                break;
            case PauseChanged { Paused: true }:
                Keyboard.ReleaseAll();
                break;
        }
    }

    // Offered from the innermost list outwards until one of them can scroll that way.
    void Turn(WheelTurned wheel)
    {
        var node = world.NodeAt(world.Screen.ToScene(wheel.Position));
        var used = false;
        while (!used && (node = Dispatch.FindHandler<IWheelHandler>(node)) != null)
        {
            Dispatch.Send<IWheelHandler>(node, handler => used |= handler.Wheel(wheel.Steps));
            // Without this step the search would find the same node again and never end. A list
            // that answers false thus passes the turn to the one around it.
            node = node.Parent;
        }
    }
}
