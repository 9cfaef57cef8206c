using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>Each of the two has a minute. The prowler's clock stops while the player may push it back.</remarks>
public partial class FINAL_PROWLE
{
    const float TIME_UP_VOLUME = 0.75f;

    /// <summary>Under the fanfare.</summary>
    const float WON_TIME_UP_VOLUME = 0.2f;

    public ANIMATED_BOX clock_box = null!;

    /// <summary>A sign on the clock.</summary>
    public ANIMATED_BOX clock_stopped_box = null!;

    bool clock_is_stopped;

    protected override int get_initial_num_seconds() => final_prowle_so.final_prowle_num_seconds;

    // What goes on is the player's own music, until the prowler has got over it.
    protected override bool can_resume_music() => !clock_is_stopped;

    protected override void last_seconds_changed(bool are_running)
    {
        base.last_seconds_changed(are_running);

        if (!is_prowler_turn)
            player.set_worried(are_running);
    }

    void stop_clock()
    {
        clock_is_stopped = true;
        clock_stopped_box.appear();
        SOUND_MANAGER.get().play_sfx(SFX_ID.FC_STOP_THE_CLOCK);
        SOUND_MANAGER.get().pause_music_group(MUSIC_GROUP.GENERIC);
        SOUND_MANAGER.get().play_secondary_music(MUSIC_ID.TENSION_HOLD);
    }

    void resume_clock()
    {
        clock_is_stopped = false;
        clock_stopped_box.disappear();
        SOUND_MANAGER.get().stop_music_group(MUSIC_GROUP.SECONDARY);
        SOUND_MANAGER.get().resume_music_group(MUSIC_GROUP.GENERIC);
    }

    void end_turn()
    {
        Vantrel_TTS_Singleton.StopSpeech();
        SOUND_MANAGER.get().play_sfx_at_volume(SFX_ID.CB_TIME_UP, is_prowler_turn ? WON_TIME_UP_VOLUME : TIME_UP_VOLUME);

        if (is_prowler_turn)
        {
            end_round();
            return;
        }

        SOUND_MANAGER.get().stop_music();
        background?.play_anim(BG.ANIMATION.OVERLAY_CASH_BUILDER_TIME_UP);
        clockwork.make_a_pause(STATE.PLAYERS_TURN_FINISHED, final_prowle_so.delay_before_moving_on_to_prowler_turn);
    }
}
