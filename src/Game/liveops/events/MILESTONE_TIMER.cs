using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How long a milestone still runs, or that it is over.</summary>
public class MILESTONE_TIMER : Component
{
    public Label timer_label = null!;

    /// <summary>Where the time stands by itself: says what it is, or that it is over. Then neither time nor clock is there.</summary>
    public Label? ends_in_label;
    public Node? timer_icon;

    /// <summary>Takes the time that is left, unless that stands by itself.</summary>
    public LocalisedText ends_in_string_ls = null!;
    public LocalisedText milestone_ended_string_ls = null!;

    EVENT_VIEW? event_view;

    public void init(EVENT_VIEW view)
    {
        event_view = view;
        update_timer_label();
    }

    protected override void OnEnabled() => ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_timer_label);

    void update_timer_label()
    {
        if (event_view == null)
            return;

        var seconds_left = BASE_UTILITIES.get_epoch_from_date_time(event_view.endTime) - UTILITIES.get_real_world_epoch();
        var is_running = event_view.is_active && seconds_left >= 0;
        var time_left = UTILITIES.get_friendly_time_left_label(seconds_left);
        ends_in_string_ls.Arguments = [time_left];
        (ends_in_label ?? timer_label).Text = (is_running ? ends_in_string_ls : milestone_ended_string_ls).Text;

        if (ends_in_label == null)
            return;

        timer_label.Text = time_left;
        UTILITIES.set_object_visible(timer_label, is_running);
        timer_icon?.SetActive(is_running);
    }
}
