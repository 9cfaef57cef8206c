using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>
/// A short interlude before or after a round: a box comes in, stays for a moment, and the scene goes on. Who has seen it
/// before can skip it.
/// </summary>
public class INTRO_OUTRO_SCREEN : GAMEPLAY_SCREEN
{
    public ANIMATED_BOX? animated_box;
    public Button skip_button = null!;
    public INTRO_OUTRO_SO intro_outro_so = null!;

    CLOCKWORK<STATE> clockwork = null!;

    public enum STATE
    {
        APPEARING,
        SHOW_ANIMATED_BOX,
        SET_READY_FOR_MANUAL_FINISH,
        WAITING_FOR_MANUAL_FINISH,
        FINISHED,
        MAKING_A_PAUSE,
        INVALID,
    }

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        skip_button.Enabled = true;

        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(clockwork.current_state == STATE.APPEARING, "The interlude has begun already"))
            clockwork.make_a_pause(STATE.SHOW_ANIMATED_BOX, intro_outro_so.seconds_before_showing_box);
    }

    public virtual void skip_button_pressed() => set_ready_to_finish();

    protected virtual float get_delay_before_finished() => intro_outro_so.seconds_before_finished;

    protected virtual void show_animated_box()
    {
        if (animated_box != null)
            animated_box.appear();

        SOUND_MANAGER.get().play_sfx(intro_outro_so.box_appear_sfx);
    }

    /// <summary>The interlude ends by itself, or <see cref="set_ready_for_manual_finish"/> offers a way to end it.</summary>
    protected virtual bool should_wait_for_manual_finish() => false;

    protected virtual void set_ready_for_manual_finish()
    {
    }

    protected void set_ready_to_finish()
    {
        skip_button.Enabled = false;
        post_finished_event();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        skip_button.Enabled = false;
        clockwork = new CLOCKWORK<STATE>(STATE.APPEARING, STATE.MAKING_A_PAUSE)
            .on(STATE.SHOW_ANIMATED_BOX, show_box_for_a_while)
            .on(STATE.SET_READY_FOR_MANUAL_FINISH, set_ready_for_manual_finish, then: STATE.WAITING_FOR_MANUAL_FINISH)
            .on(STATE.FINISHED, set_ready_to_finish);
    }

    protected override void update_body() => clockwork.step();

    // What follows may depend on what the box shows.
    void show_box_for_a_while()
    {
        show_animated_box();
        clockwork.make_a_pause(should_wait_for_manual_finish() ? STATE.SET_READY_FOR_MANUAL_FINISH : STATE.FINISHED, get_delay_before_finished());
    }
}
