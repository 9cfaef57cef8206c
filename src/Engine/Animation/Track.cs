using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kelvo.Engine.Animation;

/// <summary>A <see cref="Move"/> of one target, ready to be shown at any time.</summary>
abstract class Track(Target target, float start, float end)
{
    public Target Target => target;

    public float Start => start;

    public float End => end;

    /// <summary>From here to <see cref="Until"/> it is the one that decides about its target.</summary>
    public float From { get; set; } = float.NegativeInfinity;

    public float Until { get; set; } = float.PositiveInfinity;

    /// <summary>The state begins.</summary>
    public abstract void Begin();

    /// <param name="seconds">Since the state's start.</param>
    public abstract void Show(float seconds);
}

/// <param name="delay">How much later than the first node this one moves.</param>
/// <param name="loopSeconds">In a state that loops, a delayed node runs through the whole loop as well. Otherwise 0.</param>
sealed class Track<T>(Target<T> target, Move move, float delay, float loopSeconds, T[] keys)
    : Track(target, move.Start + delay, move.Start + delay + move.Seconds)
{
    public override void Begin()
    {
        if (move.StartsFromNow)
            keys[0] = target.Read();
    }

    public override void Show(float seconds)
    {
        seconds -= delay;
        if (seconds < 0 && loopSeconds > 0)
            seconds += MathF.Ceiling(-seconds / loopSeconds) * loopSeconds;
        target.Write(At(seconds - move.Start));
    }

    T At(float seconds)
    {
        if (seconds >= move.Seconds)
            return seconds < 0 ? keys[0] : keys[^1];
        if (seconds <= 0 || keys.Length == 1)
            return keys[0];

        var part = seconds / move.Seconds;
        if (move.Easing == Easing.Steps || !CanMix)
            return keys[(int)(part * keys.Length)];

        var way = part * (keys.Length - 1);
        var key = (int)way;
        return Mix(keys[key], keys[key + 1], move.Easing.Apply(way - key));
    }

    static bool CanMix => typeof(T) == typeof(float) || typeof(T) == typeof(Vector2) || typeof(T) == typeof(SKColor);

    // The tests of the type cost nothing: the compiler makes one method for each kind of value and drops the other ways.
    static T Mix(T from, T to, float part)
    {
        if (typeof(T) == typeof(float))
        {
            var mixed = Number(from, to, part);
            return Unsafe.As<float, T>(ref mixed);
        }

        if (typeof(T) == typeof(Vector2))
        {
            var mixed = Vector2.Lerp(Unsafe.As<T, Vector2>(ref from), Unsafe.As<T, Vector2>(ref to), part);
            return Unsafe.As<Vector2, T>(ref mixed);
        }

        var colour = Colour(Unsafe.As<T, SKColor>(ref from), Unsafe.As<T, SKColor>(ref to), Math.Clamp(part, 0, 1));
        return Unsafe.As<SKColor, T>(ref colour);
    }

    static float Number(T from, T to, float part)
    {
        var first = Unsafe.As<T, float>(ref from);
        return first + (Unsafe.As<T, float>(ref to) - first) * part;
    }

    static SKColor Colour(SKColor from, SKColor to, float part)
    {
        return new SKColor(Channel(from.Red, to.Red), Channel(from.Green, to.Green), Channel(from.Blue, to.Blue), Channel(from.Alpha, to.Alpha));

        byte Channel(byte first, byte last) => (byte)MathF.Round(first + (last - first) * part);
    }
}
