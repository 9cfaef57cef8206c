/*
 * Interpolates between points with cubic pieces that meet in a common slope at each point. The
 * constructor sorts the points and works out one slope for each, so Evaluate only has to find the
 * right piece and blend its two ends. Text comes in through TryParse, on which Parse builds.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Kelvo.Engine.Animation;

/// <summary>
/// A smooth line through points that a designer sets, written as "time value, time value, ...". Between two points it
/// never leaves their values; before the first and after the last it is level.
/// </summary>
public sealed class Curve : IParsable<Curve>
{
    readonly (float Time, float Value)[] points;
    readonly float[] slopes;

    public Curve(params (float Time, float Value)[] points)
    {
        if (points.Length == 0)
            throw new ArgumentException("A curve needs a point", nameof(points));

        // Of points with the same time the first one written stays: "0 0, 1 5, 1 9" keeps the 5.
        // Slope divides by the distance in time, so duplicates must go before the slopes are
        // computed.
        this.points = [.. points.DistinctBy(point => point.Time).OrderBy(point => point.Time)];
        slopes = [.. Enumerable.Range(0, this.points.Length).Select(SlopeAt)];
    }

    public float FirstTime => points[0].Time;

    public float LastTime => points[^1].Time;

    public float Evaluate(float time)
    {
        if (time <= FirstTime)
            return points[0].Value;
        if (time >= LastTime)
            return points[^1].Value;

        // The checks above guarantee a point on either side, so next is at least 1.
        var next = Array.FindIndex(points, point => point.Time > time);
        var (from, to) = (points[next - 1], points[next]);
        var width = to.Time - from.Time;
        var t = (time - from.Time) / width;
        var (t2, t3) = (t * t, t * t * t);
        // Slopes are per unit of time while t runs from 0 to 1, hence the factor width. For "0 0,
        // 1 1, 2 4" the first two slopes are 1 and 1.5, and time 0.5 gives 0.4375.
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * width * slopes[next - 1]
            + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * width * slopes[next];
    }

    public static Curve Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var curve) ? curve : throw new FormatException($"\"{text}\" is no curve such as \"0 0, 1 1\"");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out Curve result)
    {
        result = null;
        var points = new List<(float, float)>();
        // Null or empty text still yields one empty piece, which fails below, so the constructor
        // never gets an empty list.
        foreach (var point in (text ?? "").Split(','))
        {
            var numbers = point.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length != 2 || !TryRead(numbers[0], out var time) || !TryRead(numbers[1], out var value))
                return false;

            points.Add((time, value));
        }

        result = new Curve([.. points]);
        return true;
    }

    static bool TryRead(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    // The mean of the slopes on both sides that keeps the line from swinging past its points.
    float SlopeAt(int index)
    {
        if (index == 0 || index == points.Length - 1)
            return points.Length == 1 ? 0 : index == 0 ? Slope(0) : Slope(index - 1);

        var (before, after) = (Slope(index - 1), Slope(index));
        // Slopes 1 and 3 give 1.5, nearer to the flatter side. At a peak, a dip or beside a level
        // piece the result is 0, which also rules out a zero divisor.
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    float Slope(int from) => (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
}
