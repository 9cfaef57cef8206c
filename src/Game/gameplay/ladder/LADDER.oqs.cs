using static Kelvo.Model.Cloud.INDIVIDUAL_PROWLE_OFFER_TYPE;

namespace Kelvo.Game;

/// <remarks>
/// A shootout has nothing to choose: the prowler runs down the ladder until it stands right behind the player, who is on the
/// last rung and needs one right answer.
/// </remarks>
public partial class LADDER
{
    const float OQS_HIGH_OFFER_PROBABILITY = 4f / 9;

    // So the last rung, which says when it has ended, turns red on the chord of the music.
    const float FULL_ARROW_SECONDS_PER_STEP = 0.29f;

    /// <summary>Until the prowler has come down on the player.</summary>
    const float SECONDS_BEFORE_OQS_LOST = 0.9f;

    public OQS_LOST_SIGN oqs_lost = null!;

    void start_oqs()
    {
        ladder_steps[OQS_OFFER_LADDER_STEP_INDEX].set_cash_value(INDIVIDUAL_PROWLE_SCENE.middle_offer.value);
        run_down_ladder();
        start_on(OQS_OFFER_LADDER_STEP_INDEX, UTILITIES.get_random_bool(OQS_HIGH_OFFER_PROBABILITY) ? HIGH : MEDIUM);
        clockwork.set_state(STATE.WAITING_FOR_SERVICE);
        send_and_wait_oqs_start(GAMEPLAY_DATA.get().current_prowler_id);
    }

    void run_down_ladder()
    {
        play_prowle_is_on_music();

        for (var i = 0; i < OQS_PROWLER_LADDER_STEP_INDEX; i++)
            clockwork.do_later(i * FULL_ARROW_SECONDS_PER_STEP, ladder_steps[i].show_red);

        ladder_steps[OQS_PROWLER_LADDER_STEP_INDEX].play_oqs_prowler_full_arrow();
    }

    /// <summary>The service knows of the shootout.</summary>
    void oqs_started()
    {
        INDIVIDUAL_PROWLE_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_SHOOTOUT);
        clockwork.set_state(STATE.WAIT_OQS_ARROW);
    }

    void wait_for_full_arrow()
    {
        if (!ladder_steps[OQS_PROWLER_LADDER_STEP_INDEX].prowler_full_ladder_anim_finished)
            return;

        set_prowler_steps_to_red();
        threaten_player();
        make_a_pause_before_finishing();
    }
}
