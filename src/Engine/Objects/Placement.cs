using System.Numerics;
using Kelvo.Engine.Layout;

namespace Kelvo.Engine;

/// <summary>
/// Where a node lies: a rectangle that hangs on its parent's rectangle by two anchors. Units are canvas units, y grows
/// upwards, and the local origin is the pivot. Every value is right as soon as it, or one of a parent, has been written.
/// </summary>
public sealed class Placement(Node node)
{
    static readonly Vector2 middle = new(.5f, .5f);

    Vector2 anchorMin = middle;
    Vector2 anchorMax = middle;
    Vector2 pivot = middle;
    Vector2 anchoredPosition;
    Vector2 sizeDelta;
    Vector2 size;
    Vector2 shift;
    Vector2 scale = Vector2.One;
    float rotation;

    public Node Node => node;

    /// <summary>Lower left anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Write(ref anchorMin, value); }

    /// <summary>Upper right anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Write(ref anchorMax, value); }

    public Vector2 Pivot { get => pivot; set => Write(ref pivot, value); }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Write(ref anchoredPosition, value); }

    /// <summary>How much larger than the span of its anchors the rectangle is.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Write(ref sizeDelta, value); }

    /// <summary>Turned anticlockwise by so many degrees.</summary>
    public float Rotation { get => rotation; set => Write(ref rotation, value); }

    public Vector2 Scale { get => scale; set => Write(ref scale, value); }

    /// <summary>Moves the node away from its place for a while: animations write it, so that layouts and code keep the place itself.</summary>
    public Vector2 Shift { get => shift; set => Write(ref shift, value); }

    /// <summary>The measured size. Writing it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - AnchorSpan;
    }

    public float Width { get => size.X; set => Size = new Vector2(value, size.Y); }

    public float Height { get => size.Y; set => Size = new Vector2(size.X, value); }

    /// <summary>The lower left corner's distance from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner's distance from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The pivot in the parent's own space, whose origin is the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get => AnchorPoint + anchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    /// <summary>The pivot in the space of the scene, whose origin is the middle of the screen.</summary>
    public Vector2 ScenePosition
    {
        get => ToScene.Translation;
        set
        {
            if (node.Parent == null)
                LocalPosition = value - shift;
            else if (Matrix3x2.Invert(node.Parent.Placement.ToScene, out var toParent))
                LocalPosition = Vector2.Transform(value, toParent) - shift;
        }
    }

    /// <summary>The scales of the node and all above it together.</summary>
    public Vector2 SceneScale => node.Parent == null ? scale : scale * node.Parent.Placement.SceneScale;

    /// <summary>The middle of the rectangle, wherever the pivot is.</summary>
    public Vector2 SceneCentre => Vector2.Transform((Min + Max) / 2, ToScene);

    /// <summary>The lower left and the upper right corner in the scene, as long as nothing is turned.</summary>
    public (Vector2 Min, Vector2 Max) SceneEdges
    {
        get
        {
            var (one, other) = (Vector2.Transform(Min, ToScene), Vector2.Transform(Max, ToScene));
            return (Vector2.Min(one, other), Vector2.Max(one, other));
        }
    }

    /// <summary>Lower left corner in the node's own space.</summary>
    public Vector2 Min => -pivot * size;

    /// <summary>Upper right corner in the node's own space.</summary>
    public Vector2 Max => (Vector2.One - pivot) * size;

    public Matrix3x2 ToParent =>
        Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(rotation * MathF.PI / 180) * Matrix3x2.CreateTranslation(LocalPosition + shift);

    public Matrix3x2 ToScene => node.Parent == null ? ToParent : ToParent * node.Parent.Placement.ToScene;

    Vector2 ParentSize => node.Parent?.Placement.size ?? Vector2.Zero;

    Vector2 AnchorSpan => (anchorMax - anchorMin) * ParentSize;

    Vector2 AnchorPoint =>
        node.Parent == null ? Vector2.Zero : node.Parent.Placement.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * ParentSize;

    /// <summary>Fills the parent, less the margins on each side.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    /// <summary>A point of the scene in the node's own space; far away where the node is scaled to nothing.</summary>
    public Vector2 FromScene(Vector2 scenePoint) =>
        Matrix3x2.Invert(ToScene, out var toLocal) ? Vector2.Transform(scenePoint, toLocal) : new Vector2(float.MaxValue);

    internal void ParentChanged() => Measure();

    void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + sizeDelta * pivot;
    }

    void Write<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        node.World.MarkChanged();
        Measure();
    }

    void Measure()
    {
        var measured = AnchorSpan + sizeDelta;
        if (measured == size)
            return;

        size = measured;
        LayoutGroup.MarkAbove(node);
        foreach (var component in node.Components.ToArray())
        {
            if (component.State.Enabled)
                Lifecycle.Guard(component, component.OnResized);
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i].Placement;
            if (child.anchorMin != child.anchorMax)
                child.Measure();
        }
    }
}
