using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The last seconds for an answer, one by one. It comes with the first one.</summary>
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

    int? shown_seconds;

    Animator animator => Node.Get<Animator>()!;

    public void show(float seconds_left)
    {
        var seconds = (int)MathF.Ceiling(Math.Max(0, seconds_left));

        if (seconds == shown_seconds)
            return;

        animator.Play(shown_seconds == null ? APPEAR_ANIM : seconds <= NUM_HURRIED_SECONDS ? SWELL_ANIM : TICK_ANIM);
        shown_seconds = seconds;
        digits.Text = $"{seconds}";

        for (var i = 0; i < sectors.Length; i++)
            sectors[i].SetActive(i >= sectors.Length - seconds);
    }

    public void hide()
    {
        if (shown_seconds != null)
            animator.Play(DISAPPEAR_ANIM);

        shown_seconds = null;
    }

    protected override void OnDisabled() => shown_seconds = null;
}
