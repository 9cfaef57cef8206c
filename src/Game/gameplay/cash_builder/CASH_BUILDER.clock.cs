using Kelvo.Engine.Text;

namespace Kelvo.Game;

public partial class CASH_BUILDER
{
    const float sfx_volume = 0.75f;

    public Label time_left_label = null!;
    public ROUND_CLOCK? clock;

    bool time_expired() => time_left_seconds <= 0;

    void update_time_left()
    {
        if (!first_question_shown || time_expired() || (CHEAT_MANAGER.cheats_enabled && QUESTION_MANAGER.cheat_all_questions.value))
            return;

        time_left_seconds -= World.Clock.FrameSeconds;
        update_time_left_label();

        if (time_expired())
            end_time();
    }

    void update_time_left_label()
    {
        time_left_label.Text = get_time_left_text();
        clock?.show(time_left_seconds, get_initial_num_seconds());
    }

    void end_time()
    {
        Vantrel_TTS_Singleton.StopSpeech();
        SOUND_MANAGER.get().stop_music();
        SOUND_MANAGER.get().play_sfx_at_volume(SOUND_STYLE.SFX_ID.CB_TIME_UP, sfx_volume);
        background?.play_anim(BG.ANIMATION.OVERLAY_CASH_BUILDER_TIME_UP);
        post_time_expired_event();
        finish_after_delay(cash_builder_so.seconds_before_finished);
    }

    // Who leaves after the end may never come back, and has won the cash all the same.
    protected override void OnPaused(bool paused)
    {
        if (paused && can_update && first_question_shown && time_expired())
            finish();
    }

    void finish_after_delay(float delay)
    {
        if (delay <= UTILITIES.TIMER_OFF)
            set_state(STATE.FINISHED);
        else
            make_a_pause(STATE.FINISHED, delay);
    }

    protected override void cheat_add_time_body() => time_left_seconds += get_initial_num_seconds();

    protected override void cheat_skip_section_body() => time_left_seconds = .1f;
}
