namespace Kelvo.Game;

/// <summary>A number that runs to its target. What it looks like is the business of whoever gives it a function to show it.</summary>
public class COUNTING_NUMBER : Component
{
    public const float DEFAULT_SECONDS_TO_COUNT = 1;

    const float SFX_PER_SECOND = 6;

    long initial_value;
    long desired_value;
    long displayed_value;
    double change_per_second;
    double display_change;
    double count_till_next_sfx;
    double count_between_sfx;
    SOUND_STYLE.SFX_ID counting_sfx_id = SOUND_STYLE.SFX_ID.NONE;
    COUNT_TYPE type;
    UPDATE_LABEL? update_label_function;

    /// <param name="finished">This is the target.</param>
    public delegate void UPDATE_LABEL(long value, bool finished);

    public enum COUNT_TYPE
    {
        NONE,
        UP,
        DOWN,
    }

    bool is_on_its_way => type == COUNT_TYPE.UP ? displayed_value < desired_value : desired_value < displayed_value;

    /// <summary>Stands at that value.</summary>
    public void init_with(long value)
    {
        set_displayed_value(value, finished: true);
        desired_value = value;
    }

    public void start_counting_to(long value, float num_seconds)
    {
        if (value == desired_value)
        {
            type = COUNT_TYPE.NONE;
            return;
        }

        display_change = 0;
        initial_value = displayed_value;
        desired_value = value;
        type = initial_value < value ? COUNT_TYPE.UP : COUNT_TYPE.DOWN;

        // In no time at all it is there with the next frame.
        change_per_second = Math.Abs((double)value - initial_value) / Math.Max(num_seconds, Clock.StepSeconds);
        count_between_sfx = Math.Truncate(change_per_second / SFX_PER_SECOND);
        count_till_next_sfx = 0;
    }

    public void set_displayed_value(long value, bool finished)
    {
        displayed_value = value;
        update_label_function?.Invoke(value, finished);
    }

    public void set_desired_value(long value) => desired_value = value;

    public void set_update_label_function(UPDATE_LABEL? function) => update_label_function = function;

    /// <summary>Ticks while it counts, faster and faster.</summary>
    public void set_counting_sfx(SOUND_STYLE.SFX_ID sfx_id) => counting_sfx_id = sfx_id;

    /// <summary>The target, which it may not have reached yet.</summary>
    public long get_value() => desired_value;

    public bool is_counting() => displayed_value != desired_value;

    public bool has_finished_counting() => !is_on_its_way;

    public bool is_counting_up() => type == COUNT_TYPE.UP;

    public bool is_counting_down() => type == COUNT_TYPE.DOWN;

    protected override void OnStep()
    {
        if (!is_counting() || World.Clock.TimeScale <= 0)
            return;

        if (is_on_its_way)
            advance();

        if (!is_on_its_way)
            set_displayed_value(desired_value, finished: true);
    }

    void advance()
    {
        display_change += change_per_second * World.Clock.FrameSeconds;
        set_displayed_value((long)(initial_value + (type == COUNT_TYPE.UP ? display_change : -display_change)), finished: false);

        if (counting_sfx_id != SOUND_STYLE.SFX_ID.NONE)
            tick();
    }

    // All that was counted so far is taken off, not this frame's part: so the ticks follow each other ever faster.
    void tick()
    {
        count_till_next_sfx -= display_change;

        if (count_till_next_sfx >= 0)
            return;

        SOUND_MANAGER.get().play_sfx(counting_sfx_id);
        count_till_next_sfx = count_between_sfx;
    }
}
