using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How long a milestone still runs, or that it is over.</summary>
public class MILESTONE_TIMER : Component
{
    public Label timer_label = null!;

    /// <summary>Takes the time that is left.</summary>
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
        ends_in_string_ls.Arguments = [UTILITIES.get_friendly_time_left_label(seconds_left)];
        timer_label.Text = event_view.is_active && seconds_left >= 0 ? ends_in_string_ls.Text : milestone_ended_string_ls.Text;
    }
}
