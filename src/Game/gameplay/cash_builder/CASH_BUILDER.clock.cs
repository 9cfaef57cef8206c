/*
 * Handles the cash builder's running out of time. When update_time_left reports the end,
 * update_body calls end_time, which stops speech and music, shows the time-up effects and books
 * STATE.FINISHED, whose handler is finish. OnPaused takes a shortcut to the same finish.
 */
namespace Kelvo.Game;

public partial class CASH_BUILDER
{
    const float sfx_volume = 0.75f;

    protected override int get_initial_num_seconds() => cash_builder_so.cash_builder_num_seconds;

    protected override void last_seconds_changed(bool are_running)
    {
        base.last_seconds_changed(are_running);
        player.set_worried(are_running);
    }

    void end_time()
    {
        Vantrel_TTS_Singleton.StopSpeech();
        SOUND_MANAGER.get().stop_music();
        SOUND_MANAGER.get().play_sfx_at_volume(SOUND_STYLE.SFX_ID.CB_TIME_UP, sfx_volume);
        background?.play_anim(BG.ANIMATION.OVERLAY_CASH_BUILDER_TIME_UP);
        post_time_expired_event();

        if (cash_won_counting_number.get_value() > 0)
            player.set_happy_action(should_disable_auto_idle: true);

        clockwork.make_a_pause(STATE.FINISHED, cash_builder_so.seconds_before_finished);
    }

    // Who leaves after the end may never come back, and has won the cash all the same.
    protected override void OnPaused(bool paused)
    {
        // first_question_shown keeps a round that hasn't begun from being finished here; finish
        // clears can_update, so a second pause doesn't get this far.
        if (paused && can_update && first_question_shown && time_expired())
            finish();
    }

    [Cheat("Add Time")]
    protected override void cheat_add_time_body() => time_left_seconds += get_initial_num_seconds();

    [Cheat("Skip Section", hide_on_press: true)]
    protected override void cheat_skip_section_body() => time_left_seconds = .1f;
}
