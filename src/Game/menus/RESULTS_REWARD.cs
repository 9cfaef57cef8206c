using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A reward that pops up. Its animation says when its number starts to count and when the next one may follow.</summary>
public class RESULTS_REWARD : Component
{
    public Label amount = null!;

    Action? start_count_callback;
    Action? finished_callback;

    public void init(string new_amount) => amount.Text = new_amount;

    public void add_reward(Action? new_start_count_callback, Action? new_finished_callback)
    {
        start_count_callback = new_start_count_callback;
        finished_callback = new_finished_callback;
        UTILITIES.show_object(this);
    }

    public void start_count() => call_once(ref start_count_callback);

    public void add_reward_anim_finished() => call_once(ref finished_callback);

    static void call_once(ref Action? callback)
    {
        var called = callback;
        callback = null;
        called?.Invoke();
    }
}
