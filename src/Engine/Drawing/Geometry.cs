using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Steps between the engine's own vectors and matrices and those of the drawing library.</summary>
static class Geometry
{
    // How deep a quarter of a circle cuts into its corner along both sides: 1 - sqrt(1/2).
    const float ShareOfCorner = .293f;

    public static SKPoint ToPoint(this Vector2 vector) => new(vector.X, vector.Y);

    public static SKMatrix ToSkia(this Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);

    /// <summary>Neither turned nor mirrored.</summary>
    public static bool IsUpright(this Matrix3x2 matrix) =>
        MathF.Abs(matrix.M12) < 1e-5f && MathF.Abs(matrix.M21) < 1e-5f && matrix.M11 > 0 && matrix.M22 > 0;

    public static Vector2 Scale(this Matrix3x2 matrix) =>
        new(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());

    /// <summary>The upright rectangle round the mapped one.</summary>
    public static SKRect MappedBy(this SKRect rectangle, Matrix3x2 matrix)
    {
        var a = Vector2.Transform(new Vector2(rectangle.Left, rectangle.Top), matrix);
        var b = Vector2.Transform(new Vector2(rectangle.Right, rectangle.Top), matrix);
        var c = Vector2.Transform(new Vector2(rectangle.Right, rectangle.Bottom), matrix);
        var d = Vector2.Transform(new Vector2(rectangle.Left, rectangle.Bottom), matrix);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    public static SKRectI Rounded(this SKRect rectangle) => new(
        (int)MathF.Round(rectangle.Left), (int)MathF.Round(rectangle.Top), (int)MathF.Round(rectangle.Right), (int)MathF.Round(rectangle.Bottom));

    /// <summary>The whole pixels that the rectangle touches.</summary>
    public static SKRectI Outward(this SKRect rectangle) => new(
        (int)MathF.Floor(rectangle.Left), (int)MathF.Floor(rectangle.Top), (int)MathF.Ceiling(rectangle.Right), (int)MathF.Ceiling(rectangle.Bottom));

    /// <summary>The whole pixels within the rectangle, without those that smoothing mixes with others.</summary>
    public static SKRectI Inward(this SKRect rectangle)
    {
        var within = new SKRectI(
            (int)MathF.Ceiling(rectangle.Left) + 1, (int)MathF.Ceiling(rectangle.Top) + 1,
            (int)MathF.Floor(rectangle.Right) - 1, (int)MathF.Floor(rectangle.Bottom) - 1);
        return within.Width > 0 && within.Height > 0 ? within : SKRectI.Empty;
    }

    /// <summary>The part that round corners leave whole.</summary>
    public static SKRect WithinCorners(this SKRect rectangle, float radius) =>
        SKRect.Inflate(rectangle, radius * -ShareOfCorner, radius * -ShareOfCorner);

    public static long Area(this SKRectI rectangle) => rectangle.IsEmpty ? 0 : (long)rectangle.Width * rectangle.Height;
}
