using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A goal of the day: says whether it is one that may be left out, and when a reward comes that time brings.</summary>
public class DAILY_REWARD_ROW : ACHIEVEMENT_LIST_ENTRY
{
    /// <summary>What is added to the name: {0} is the word for it.</summary>
    public string optional_format_uncompleted = " <size=80%><color=#ACDCFF>{0}";
    public string optional_format_completed = "";
    public LocalisedText optional_string = null!;

    public LocalisedText timed_reward_name_string = null!;

    // {0}: how long it is until the next one.
    public LocalisedText timed_reward_completed_desc_string = null!;
    public LocalisedText timed_reward_incompleted_desc_string = null!;

    /// <summary>Stands in place of the bar while there is nothing but to wait.</summary>
    public Label? time_left_label;

    long last_time_update;

    bool is_timed => achievement is { id: ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD };

    public override void init(ACHIEVEMENT new_achievement)
    {
        base.init(new_achievement);
        last_time_update = GLOBAL.INVALID_INT;
        var is_ready = achievement.is_ready_to_claim();

        if (achievement.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.DAILY_GOAL_OPTIONAL)
            name_label?.Text += string.Format(is_ready ? optional_format_completed : optional_format_uncompleted, optional_string);

        // Once claimed, a goal has no name of its own any more.
        if (is_timed)
            name_label?.Text = $"{timed_reward_name_string}";

        if (progress_bar != null)
            UTILITIES.set_object_visible(progress_bar, !is_timed || is_ready);

        if (time_left_label != null)
            UTILITIES.set_object_visible(time_left_label, is_timed && !is_ready);
    }

    protected override void OnStep()
    {
        if (!is_timed || DAILY_GOALS_SCREEN.seconds_until_next_timed_reward() is var seconds && seconds == last_time_update)
            return;

        last_time_update = seconds;
        var time = UTILITIES.get_friendly_time_left_label(seconds);
        time_left_label?.Text = time;
        description_label?.Text = string.Format($"{(achievement.is_ready_to_claim() ? timed_reward_completed_desc_string : timed_reward_incompleted_desc_string)}", time);
    }
}
