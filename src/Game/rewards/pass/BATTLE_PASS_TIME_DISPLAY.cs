/*
 * Keeps a label with the time left until the free pass ends. A pass change stores the end time,
 * and both that change and the one-second timer start an asynchronous update that measures it
 * against the server's clock.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How long the season still lasts.</summary>
public class BATTLE_PASS_TIME_DISPLAY : Component
{
    public Label time_remaining_label = null!;

    DateTime? pass_end_time_utc;

    public void update_time_remaining() => World.MainThread.Forget(show_time_remaining());

    protected override void OnEnabled()
    {
        if (!BATTLE_PASS_MANAGER.inited)
            return;

        BATTLE_PASS_MANAGER.battle_pass_changed_event.listen(this, on_battle_pass_changed);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_time_remaining);
    }

    void on_battle_pass_changed()
    {
        pass_end_time_utc = BATTLE_PASS_MANAGER.get().get_free_pass_event()?.EndTime;
        update_time_remaining();
    }

    async Task show_time_remaining()
    {
        // With no end time the label keeps its last text.
        if (pass_end_time_utc is not { } end)
            return;

        // An end at 1000 and a server time of 1010 give -10, shown as 0.
        var seconds = BASE_UTILITIES.get_epoch_from_date_time(end) - await F2P_UTILITIES.get_server_epoch_async();
        time_remaining_label.Text = UTILITIES.get_friendly_time_left_label(Math.Max(0, seconds));
    }
}
