using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The button for the cases that are on the house. Who has missed one on the same day gets two.</summary>
public partial class FREE_CASES : Component
{
    public ACHIEVEMENT_LIST_ENTRY free_cases_entry = null!;
    public Animator animator = null!;

    /// <summary>By the number of cases that wait.</summary>
    public string[] anim_state_names = [];
    public Label timer_label = null!;
    public Label tooltip_label = null!;

    /// <summary>{0}: how long it is until the next one.</summary>
    public LocalisedText tooltip_localisation = null!;
    public SIMPLE_TIMER_EVENTS tooltip_controller = null!;
    public INDICATOR breadcrumb = null!;

    long last_time_update;

    public static readonly SIGNAL<ACHIEVEMENT_COLLECT_REWARD_DELEGATE> collect_free_cases_reward_delegate = new();

    /// <summary>Each time that the home screen is shown, and after each change.</summary>
    public void init()
    {
        free_cases_entry.init(free_cases);
        last_time_update = GLOBAL.INVALID_INT;
        var waiting = can_claim() ? free_cases.get_reward_content().items.Count : 0;
        UTILITIES.play_anim(animator, anim_state_names[Math.Min(waiting, anim_state_names.Length - 1)]);
        breadcrumb.setup(waiting);
    }

    public static bool can_claim() => ACHIEVEMENT_MANAGER.is_inited && free_cases.is_ready_to_claim();

    public void claim_free_cases()
    {
        if (can_claim())
            collect_free_cases_reward_delegate.raise?.Invoke(free_cases_entry);
        else
            tooltip_controller.start_timer();
    }

    protected override void OnEnabled()
    {
        if (!ACHIEVEMENT_MANAGER.is_inited)
            return;

        ACHIEVEMENT.achievement_ready_to_claim_state_changed_delegate.listen(this, on_achievement_claim_state_changed);
        init();
    }

    protected override void OnStep()
    {
        if (!ACHIEVEMENT_MANAGER.is_inited || seconds_until_next_timed_reward() is var seconds && seconds == last_time_update)
            return;

        last_time_update = seconds;
        timer_label.Text = UTILITIES.get_friendly_time_left_label(seconds);
        tooltip_label.Text = string.Format($"{tooltip_localisation}", timer_label.Text);
    }

    void on_achievement_claim_state_changed(ACHIEVEMENT goal)
    {
        if (goal.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.FREE_CASES)
            init();
    }
}
