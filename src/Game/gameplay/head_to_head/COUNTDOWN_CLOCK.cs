using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <summary>The time for an answer. Its last seconds are heard, and can be seen one by one; it comes with the first of them.</summary>
public class COUNTDOWN_CLOCK : Component
{
    const string APPEAR_ANIM = "Appear";
    const string TICK_ANIM = "Tick";
    const string SWELL_ANIM = "Swell";
    const string DISAPPEAR_ANIM = "Disappear";
    const int NUM_HURRIED_SECONDS = 2;

    public Label digits = null!;

    /// <summary>One for each second, clockwise from the top. They go out in that order.</summary>
    public Node[] sectors = [];

    float time_up_seconds;
    int? shown_seconds;

    /// <summary>0 while nobody is waited for.</summary>
    public float seconds_left => time_up_seconds;

    Animator animator => Node.Get<Animator>()!;

    public void start(float seconds)
    {
        time_up_seconds = seconds;

        if (seconds <= sectors.Length)
            play_countdown();
    }

    /// <summary>To be called in each frame, as long as somebody is waited for.</summary>
    /// <param name="is_seen">Otherwise it is only heard.</param>
    /// <returns>The time is up in this frame.</returns>
    public bool count_down(bool is_seen)
    {
        var is_heard = time_up_seconds <= sectors.Length;

        if (UTILITIES.timer_done(ref time_up_seconds))
        {
            SOUND_MANAGER.get().stop_stoppable_sfx();
            SOUND_MANAGER.get().play_sfx(SFX_ID.IC_COUNTDOWN_FINISHED);
            return true;
        }

        if (time_up_seconds <= 0 || time_up_seconds > sectors.Length)
            return false;

        if (is_seen)
            show(time_up_seconds);

        if (!is_heard)
            play_countdown();

        return false;
    }

    public void stop()
    {
        time_up_seconds = 0;
        SOUND_MANAGER.get().stop_stoppable_sfx();
        hide();
    }

    public void show(float seconds)
    {
        var whole_seconds = (int)MathF.Ceiling(Math.Max(0, seconds));

        if (whole_seconds == shown_seconds)
            return;

        animator.Play(shown_seconds == null ? APPEAR_ANIM : whole_seconds <= NUM_HURRIED_SECONDS ? SWELL_ANIM : TICK_ANIM);
        shown_seconds = whole_seconds;
        digits.Text = $"{whole_seconds}";

        for (var i = 0; i < sectors.Length; i++)
            sectors[i].SetActive(i >= sectors.Length - whole_seconds);
    }

    public void hide()
    {
        if (shown_seconds != null)
            animator.Play(DISAPPEAR_ANIM);

        shown_seconds = null;
    }

    protected override void OnDisabled() => shown_seconds = null;

    static void play_countdown() => SOUND_MANAGER.get().play_stoppable_sfx(SFX_ID.IC_COUNTDOWN);
}
