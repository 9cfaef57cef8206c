using System.Numerics;

namespace Kelvo.Engine.Drawing;

/// <summary>A component that decides how everything on its node and below it is drawn and catches the pointer.</summary>
public abstract class DrawingScope : Component
{
    internal abstract void Apply(ref Surroundings around);

    /// <summary>Writes a field that pictures depend on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        Node?.World.MarkChanged();
    }
}

/// <summary>What holds at one place of the tree while a picture is collected.</summary>
struct Surroundings
{
    /// <summary>From the node's own space to window pixels.</summary>
    public Matrix3x2 ToWindow;

    public bool IsHidden;

    /// <summary>Not seen, but still there for the pointer.</summary>
    public bool IsFadedOut;

    public bool CatchesPointer;
    public Clip? Clip;

    /// <summary>Keeps the game in the middle of a window that is wider; none if the game fills the window.</summary>
    public Clip? GameArea;

    public Camera? Camera;
    public DrawGroup Group;
}
