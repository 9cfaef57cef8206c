using System.Numerics;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Gives the canvas on a root node units of its own, by the size for which it was laid out. On a screen of another shape it
/// keeps the width or the height, or something between them.
/// </summary>
public sealed class CanvasScaler : Component
{
    Vector2 referenceResolution = new(Hosts.Screen.NarrowestCanvas, Hosts.Screen.CanvasHeight);
    float match = 1;

    public Vector2 ReferenceResolution { get => referenceResolution; set => Change(ref referenceResolution, Vector2.Max(value, Vector2.One)); }

    /// <summary>0 keeps the width, 1 the height.</summary>
    public float Match { get => match; set => Change(ref match, Math.Clamp(value, 0, 1)); }

    /// <summary>How large a unit is on a screen of this size.</summary>
    internal float ScaleOn(Vector2 screen)
    {
        var scale = screen / referenceResolution;
        return MathF.Pow(scale.X, 1 - match) * MathF.Pow(scale.Y, match);
    }

    protected internal override void OnEnabled() => Node.Get<Canvas>()?.FillScreen();

    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        Node?.Get<Canvas>()?.FillScreen();
    }
}
