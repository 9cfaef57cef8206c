using System.Numerics;

namespace Kelvo.Engine.Input;

/// <summary>What the pointer does, told to the components it does it to. Positions are in the space of the scene.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The way since the previous event of the same drag; all movements of one frame arrive as one.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>The topmost node under the pointer.</summary>
    public Node? Target { get; internal set; }

    /// <summary>The node that took the press, until it is released or a drag takes it away.</summary>
    public Node? Pressed { get; internal set; }

    /// <summary>The node that takes the drag.</summary>
    public Node? Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The last press came at once after one that meant something else, in whose place the target is now.</summary>
    public bool IsHammered { get; internal set; }

    /// <summary>Whether the pointer went down or up in this frame.</summary>
    public bool WentDown { get; internal set; }

    public bool WentUp { get; internal set; }
}
