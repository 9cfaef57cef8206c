using Kelvo.Engine.Animation;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <summary>
/// The steps of the final round: the blue ones that the player has made and, over them from the left, the red ones of the
/// prowler who runs after them. It counts both, and a glance at it says who is ahead.
/// </summary>
public partial class FINAL_PROWLE_BAR : Component
{
    const string PUSHBACK_ANIM_NAME = "Pushback";
    const string TEAM_WIN_ANIM_NAME = "Team_Win";
    const string PROWLER_WIN_ANIM_NAME = "Prowler_Win";
    const string STREAK_ANIM_NAME = "Streak";
    const string NO_STREAK_ANIM_NAME = "NoStreak";
    const string HOP_ANIM_NAME = "Hop";
    const float SECONDS_BETWEEN_WAVING_STEPS = 0.06f;

    /// <summary>Each step is a copy of one of these.</summary>
    public Node blue_step = null!;
    public Node red_step = null!;

    public Animator animator = null!;
    public ANIMATED_BOX box = null!;

    public readonly FINAL_PROWLE_STEPS steps = new();

    readonly List<FINAL_PROWLE_BAR_STEP> blue_steps = [];
    readonly List<FINAL_PROWLE_BAR_STEP> red_steps = [];

    public int get_num_blue_steps() => steps.num_blue_steps;

    public int get_num_red_steps() => steps.num_red_steps;

    public int get_num_steps_between() => steps.num_steps_between;

    public bool prowler_has_won() => steps.prowler_has_won;

    public void appear() => box.appear();

    /// <param name="should_animate">It grows, and is heard.</param>
    public void add_blue_step(bool should_animate)
    {
        steps.num_blue_steps++;
        show_new_blue_step(should_animate);
    }

    public void add_red_step()
    {
        steps.num_red_steps++;
        add_step(red_steps, red_step).play_appear_anim(steps.num_red_steps);
        SOUND_MANAGER.get().play_sfx(SFX_ID.FC_RED_STEP_ADDED);
        hop(red_marker);
        lay_out();
    }

    /// <summary>The prowler is pushed back. Where it has not made a step yet, the player makes one more.</summary>
    public void remove_red_step()
    {
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH13_PUSH_BACK_PROWLER).increment_progress();

        if (!steps.push_prowler_back())
        {
            // Only the last step can be in danger, and that is another one now.
            show_danger(is_close: false);
            show_new_blue_step(should_animate: true);
            return;
        }

        var pushed = red_steps[^1];
        red_steps.RemoveAt(steps.num_red_steps);
        push_away(pushed);
        red_steps.LastOrDefault()?.play_appear_anim(GLOBAL.INVALID_INT);
        animator.Play(PUSHBACK_ANIM_NAME);
        SOUND_MANAGER.get().play_sfx(SFX_ID.CORRECT_ANSWER_SELECTED);
    }

    /// <summary>Lights run round the bar for as long as the player is on a roll.</summary>
    public void show_streak(bool is_on) => animator.Play(is_on ? STREAK_ANIM_NAME : NO_STREAK_ANIM_NAME);

    /// <summary>One more step, and the prowler is there.</summary>
    public void show_danger(bool is_close) => blue_steps[^1].play_danger_anim(is_close);

    /// <summary>The steps light up one after the other: so many has the prowler to make.</summary>
    public void count_blue_steps() => wave(blue_steps);

    public void show_team_win_anim()
    {
        animator.Play(TEAM_WIN_ANIM_NAME);
        wave(blue_steps);
    }

    public void show_prowler_win_anim()
    {
        animator.Play(PROWLER_WIN_ANIM_NAME);
        wave(red_steps);
    }

    protected override void OnCreated()
    {
        for (var number = 1; number <= steps.num_blue_steps; number++)
            add_step(blue_steps, blue_step).play_appear_anim(number);

        for (var number = 1; number <= steps.num_red_steps; number++)
            add_step(red_steps, red_step).play_appear_anim(number);

        shown_num_steps = steps.num_blue_steps;
        lay_out();
    }

    protected override void OnResized() => lay_out();

    protected override void OnStep()
    {
        if (shown_num_steps < steps.num_blue_steps)
            grow();
    }

    void show_new_blue_step(bool should_animate)
    {
        var step = add_step(blue_steps, blue_step);
        step.play_appear_anim(steps.num_blue_steps);

        if (should_animate)
        {
            SOUND_MANAGER.get().play_sfx(SFX_ID.FC_BLUE_STEP_ADDED);
            step.play_sparks_anim();
            hop(blue_marker);
        }
        else
        {
            shown_num_steps = steps.num_blue_steps;
        }

        lay_out();
    }

    static FINAL_PROWLE_BAR_STEP add_step(List<FINAL_PROWLE_BAR_STEP> steps, Node template)
    {
        steps.LastOrDefault()?.play_disappear_anim();
        var step = UTILITIES.create_instance(template, template.Parent!).Get<FINAL_PROWLE_BAR_STEP>()!;
        steps.Add(step);
        UTILITIES.show_object(step);
        return step;
    }

    static void hop(SMALL_PORTRAIT marker) => marker.Node.Get<Animator>()!.Play(HOP_ANIM_NAME);

    void wave(List<FINAL_PROWLE_BAR_STEP> steps)
    {
        for (var i = 0; i < steps.Count; i++)
            CallLater(steps[i].play_flash_anim, i * SECONDS_BETWEEN_WAVING_STEPS);
    }
}
