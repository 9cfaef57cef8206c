namespace Kelvo.Engine.Animation;

/// <summary>How a value goes from one key to the next.</summary>
public enum Easing
{
    /// <summary>Fast at first, then it settles.</summary>
    Out,
    /// <summary>As <see cref="Out"/>, but it goes a tenth too far and comes back.</summary>
    Back,
    /// <summary>Slow at first, then faster and faster.</summary>
    In,
    /// <summary>Slow at both ends, for things that swing.</summary>
    Smooth,
    Linear,
    /// <summary>No way between: each key is shown for an equal share of the time.</summary>
    Steps,
}

static class Easings
{
    // Chosen so that the curve goes exactly a tenth beyond its end.
    const float Overshoot = 1.70158f;

    /// <summary>How much of the way is done after that part of the time, both 0 to 1.</summary>
    public static float Apply(this Easing easing, float part)
    {
        var left = part - 1;
        return easing switch
        {
            Easing.Out => 1 + left * left * left,
            Easing.Back => 1 + left * left * ((Overshoot + 1) * left + Overshoot),
            Easing.In => part * part * part,
            Easing.Smooth => part * part * (3 - 2 * part),
            _ => part,
        };
    }
}
