namespace Kelvo.Game;

/// <summary>How many pictures a second there are: smoothed, and on average over some seconds.</summary>
public class FRAME_RATE(float seconds_between_averages)
{
    const float SMOOTHING = 0.1f;

    float seconds_measured;
    float cumulative_fps;
    int num_avg_fps;

    /// <summary>From one picture to the next.</summary>
    public float delta_time { get; private set; } = Clock.StepSeconds;

    /// <summary>A whole number; 0 until the first seconds are over.</summary>
    public float avg_fps { get; private set; }

    /// <summary>To be called in each frame.</summary>
    public void measure(Clock clock)
    {
        delta_time += (clock.PictureSeconds - delta_time) * SMOOTHING;
        cumulative_fps += 1 / delta_time;
        num_avg_fps++;
        seconds_measured += clock.UnscaledFrameSeconds;

        if (seconds_measured < seconds_between_averages)
            return;

        avg_fps = MathF.Round(cumulative_fps / num_avg_fps);
        reset_avg_values();
    }

    void reset_avg_values() => (seconds_measured, cumulative_fps, num_avg_fps) = (0, 0, 0);
}
