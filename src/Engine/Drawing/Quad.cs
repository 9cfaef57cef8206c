using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// The picture of its material on four corners. Each has a colour and shows a point of the picture of its own; between them
/// both change evenly. They are the lower left, the upper right, the lower right and the upper left corner.
/// </summary>
public sealed class Quad : Visual
{
    public const int Corners = 4;

    static readonly ushort[] triangles = [0, 3, 1, 0, 1, 2];

    SKColor[] colours = [SKColors.White, SKColors.White, SKColors.White, SKColors.White];
    Vector2[] points = [Vector2.Zero, Vector2.One, Vector2.UnitX, Vector2.UnitY];

    public IReadOnlyList<SKColor> Colours { get => colours; set => Write(ref colours, value); }

    /// <summary>As shares of the picture's size, from its lower left corner.</summary>
    public IReadOnlyList<Vector2> Points { get => points; set => Write(ref points, value); }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        SKPoint[] corners = [new(0, size.Height), new(size.Width, 0), new(size.Width, size.Height), default];
        using var shader = Material?.Picture?.MakeShader();
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        var texture = Material?.Picture?.Size ?? new SKSize(1, 1);
        SKPoint[] shown = [.. points.Select(point => new SKPoint(point.X * texture.Width, (1 - point.Y) * texture.Height))];
        canvas.DrawVertices(SKVertexMode.Triangles, corners, shown, colours, SKBlendMode.Modulate, triangles, paint);
    }

    void Write<T>(ref T[] field, IReadOnlyList<T> values)
    {
        if (values.Count != Corners)
            throw new ArgumentException($"{values.Count} values are not one for each corner");
        if (values.SequenceEqual(field))
            return;

        field = [.. values];
        Repaint();
    }
}
