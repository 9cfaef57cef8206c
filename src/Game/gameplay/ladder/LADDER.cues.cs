using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>What the animations and buttons of a scene can let happen, besides the round's own course.</remarks>
public partial class LADDER
{
    const string INIT_PROWLER_ARROW = "0-1";

    /// <summary>Shows that the prowler is about to step on the ladder. Only where a scene has such an arrow.</summary>
    public Animator? prowler_arrow_animator;

    bool us_prowler_about_to_move;

    /// <summary>When the ladder is seen again, the prowler's first arrow stands there.</summary>
    public void us_prowler_to_move() => us_prowler_about_to_move = true;

    /// <summary>The prowler comes to where it begins a shootout.</summary>
    public void set_prowler_steps_to_red() => board.put_prowler_on(OQS_PROWLER_LADDER_STEP_INDEX);

    public void restore_oqs_lqdder() => board.show_prowler_position();

    public void call_pushback_popup()
    {
        if (positions.prowler_is_on_ladder)
            show_pushback_popup();
    }

    /// <summary>While a middle offer is picked: what follows comes after so many seconds.</summary>
    public void set_timer(float seconds)
    {
        if (clockwork.next_state is { } next and >= STATE.SHOWING_SELECTED_MIDDLE_OFFER and <= STATE.DELAY_BEFORE_MIDDLE_OFFERS_TRANSITION)
            clockwork.make_a_pause(next, seconds);
    }

    void show_first_arrow()
    {
        if (us_prowler_about_to_move && !positions.prowler_is_on_ladder && prowler_arrow_animator != null)
            UTILITIES.play_anim(prowler_arrow_animator, INIT_PROWLER_ARROW, 1);

        us_prowler_about_to_move = false;
    }
}
