using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A reward that pops up. Its animation says when its number starts to count and when the next one may follow.</summary>
public class RESULTS_REWARD : Component
{
    const float SECONDS_TO_COUNT = 0.5f;
    const string NEGATIVE_CASH_VALUE_FORMAT = "<color=red>{0}</color>";

    public Label? amount;

    /// <summary>Takes its place where a live event has multiplied the reward.</summary>
    public Label? event_multiplied_xp_value;
    public string prefix = GLOBAL.TIMES_STRING;

    /// <summary>Lets the amount run up from nothing.</summary>
    public COUNTING_NUMBER? counter;

    long won_amount;
    Action? start_count_callback;
    Action? finished_callback;

    public void init(long new_amount)
    {
        won_amount = new_amount;
        counter?.set_update_label_function((value, _) => show_amount(value));

        if (counter != null)
            counter.init_with(0);
        else
            show_amount(new_amount);
    }

    /// <summary>To be called before <see cref="init"/>.</summary>
    public void show_as_multiplied()
    {
        if (event_multiplied_xp_value == null)
            return;

        UTILITIES.set_object_visible(amount, false);
        UTILITIES.show_object(event_multiplied_xp_value);
        amount = event_multiplied_xp_value;
    }

    public void add_reward(Action? new_start_count_callback, Action? new_finished_callback)
    {
        start_count_callback = new_start_count_callback;
        finished_callback = new_finished_callback;
        UTILITIES.show_object(this);

        // On something that is hidden no animation runs.
        if (!IsActiveAndEnabled)
            finish();
    }

    /// <summary>Shows at once what the animation leads to, and tells nobody.</summary>
    public void skip_to_end()
    {
        start_count_callback = finished_callback = null;
        UTILITIES.show_object(this);
        counter?.init_with(won_amount);

        if (Node.Get<Animator>() is { } animator)
            UTILITIES.play_anim(animator, animator.Current().Name, normalised_time: 1);
    }

    [CalledByAnimation]
    public void start_count()
    {
        counter?.start_counting_to(won_amount, SECONDS_TO_COUNT);
        call_once(ref start_count_callback);
    }

    [CalledByAnimation]
    public void add_reward_anim_finished() => call_once(ref finished_callback);

    // An animation that is missing, or that ends without a word, holds nobody up.
    protected override void OnStep()
    {
        if ((start_count_callback != null || finished_callback != null) && UTILITIES.is_anim_finished(Node))
            finish();
    }

    void finish()
    {
        start_count();
        add_reward_anim_finished();
    }

    void show_amount(long value) => amount?.Text = value < 0
        ? string.Format(NEGATIVE_CASH_VALUE_FORMAT, KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(value, ""))
        : KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(value, prefix);

    static void call_once(ref Action? callback)
    {
        var called = callback;
        callback = null;
        called?.Invoke();
    }
}
