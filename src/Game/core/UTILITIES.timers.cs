namespace Kelvo.Game;

/// <remarks>Countdowns in seconds of game time. Their owner keeps the number and asks once a frame.</remarks>
public partial class UTILITIES
{
    public const float TIMER_OFF = 0;

    // Sixtieths of a second do not add up to whole ones exactly. What is left then must not cost one more frame.
    const float ROUNDING_SECONDS = 0.001f;

    static float frame_seconds => ENGINE.world.Clock.FrameSeconds;

    /// <summary>True in the one frame in which a running timer gets to its end.</summary>
    public static bool timer_done(ref float delay)
    {
        if (delay <= TIMER_OFF)
            return false;

        delay -= frame_seconds;
        if (delay < ROUNDING_SECONDS)
            delay = Math.Min(delay, TIMER_OFF);

        return delay <= TIMER_OFF;
    }

    /// <summary>The same for timers that may start at 0: those are done at the next call.</summary>
    public static bool can_be_instant_timer_done(ref float delay)
    {
        if (delay < 0)
            return false;

        delay -= frame_seconds;
        return delay < 0;
    }

    public static void stop_can_be_instant_timer(out float delay) => delay = GLOBAL.INVALID_FLOAT;
}
