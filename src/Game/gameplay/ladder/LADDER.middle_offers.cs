using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>
/// Another way to begin: the player picks the middle offer among some that lie face down. A scene that has such offers starts it
/// with <see cref="show_initial_cascade"/>; head-to-heads begin with the offers on the rungs.
/// </remarks>
public partial class LADDER
{
    public MIDDLE_OFFERS_GROUP? middle_offers_group;

    Camera? perspective_camera;

    public LADDER_STEP[] middle_offer_buttons => middle_offers_group!.buttons;

    /// <summary>The light runs up the ladder and goes out behind itself. Only the rung to start on keeps it.</summary>
    public void show_initial_cascade()
    {
        for (var i = 0; i < ladder_steps.Length; i++)
        {
            var step = ladder_steps[^(i + 1)];
            var delay = i * DELAY_BETWEEN_STEPS_CASCADE;
            clockwork.do_later(delay, step.show_dark);

            if (step == ladder_steps[INITIAL_OFFER_LADDER_STEP_INDEX])
                clockwork.make_a_pause(STATE.INITIAL_CASCADE_FINISHED, delay + ladder_steps.Length * DELAY_BETWEEN_STEPS_CASCADE);
            else
                clockwork.do_later(delay + (ladder_steps.Length + 1) * DELAY_BETWEEN_STEPS_CASCADE, step.show_hidden);
        }
    }

    public void middle_offers_appear_anim_finished() => middle_offers_group!.allow_pick(true);

    public void middle_offer_button_pressed(int index)
    {
        middle_offers_group!.pick(index);
        clockwork.make_a_pause(STATE.SHOWING_SELECTED_MIDDLE_OFFER, ladder_so.seconds_before_revealing_other_middle_offers);
    }

    /// <summary>One after the other, beginning with the first.</summary>
    public void reveal_other_middle_offers()
    {
        middle_offers_group!.begin_with_first_other();
        clockwork.set_state(STATE.REVEALING_OTHER_MIDDLE_OFFERS);
    }

    /// <summary>The middle offer is known, however it was found.</summary>
    public void middle_offers_transition_anim_finished()
    {
        middle_offers_group?.hide();
        show_initial_offer();
    }

    public override void set_camera(Camera? new_camera)
    {
        base.set_camera(new_camera);
        perspective_camera = new_camera;
    }

    void show_middle_offers()
    {
        middle_offers_group!.appear();
        play_camera_anim(ladder_so.middle_offers_appear_camera_anim);
    }

    void reveal_next_other_middle_offer()
    {
        if (middle_offers_group!.reveal_next_other())
            clockwork.make_a_pause(STATE.REVEALING_OTHER_MIDDLE_OFFERS, ladder_so.seconds_delay_between_revealing_other_middle_offers);
        else
            clockwork.make_a_pause(STATE.DELAY_BEFORE_MIDDLE_OFFERS_TRANSITION, ladder_so.seconds_delay_before_transitioning_from_middle_offers);
    }

    void leave_middle_offers()
    {
        middle_offers_group!.start_transition_anim(ladder_so.middle_offer_group_transition_anims[middle_offers_group.picked_index]);
        play_camera_anim(ladder_so.middle_offers_transition_camera_anim);
    }

    void play_camera_anim(string anim)
    {
        if (perspective_camera?.Node.Get<Animator>() is { } camera_animator)
            UTILITIES.play_anim(camera_animator, anim);
    }
}
