/*
 * Delays, shows and hides a network popup through three states, driven by requests and one
 * countdown. A request reaches show_or_hide, which the popup listens for from its creation on;
 * OnStep then runs the countdown, whose end either brings a waiting popup up or times a shown one
 * out. Hiding a shown popup only starts an animation, and disappear_anim_finished takes the object
 * away. shared_instance holds the popup that make_shared has kept, and OnCreated expects none to
 * be there yet.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// Tells the player that the game waits for the network. There is one for the whole game, and whoever waits raises
/// <see cref="show_or_hide_delegate"/>; the latest request decides what the player sees.
/// </summary>
public partial class NO_CONNECTION_POPUP : Component
{
    const string DISCONNECTED_EVENT = "wifiDisconnect";

    public float seconds_before_disappear = 10;
    public string off_anim_name = "Off";
    public string appear_anim_name = "Appear";
    public string timeout_anim_name = "Disappear";
    public string reconnected_anim_name = "Disappear";

    static readonly SHARED<NO_CONNECTION_POPUP?> shared_instance = new();

    Animator animator = null!;
    STATE state;
    /// <summary>
    /// Counts the delay in WAITING_TO_SHOW and the time left in SHOWING, so each change of state
    /// has to set it anew.
    /// </summary>
    float timer;
    double shown_time;

    public delegate void TIMEOUT_DELEGATE();

    enum STATE
    {
        HIDDEN,
        WAITING_TO_SHOW,
        SHOWING,
    }

    /// <summary>Raised when the popup has been shown for its time. Whoever listens hears of it once.</summary>
    public static readonly SIGNAL<TIMEOUT_DELEGATE> on_timeout = new() { may_go_unheard = true };

    public static NO_CONNECTION_POPUP? get_shared() => shared_instance.value;

    /// <summary>Keeps this popup for all scenes to come.</summary>
    public void make_shared()
    {
        if (!GLOBAL.PTR_IS_NOT_VALID_ELSE_ASSERT(shared_instance.value, "Unexpected invalid pointer?"))
            return;

        shared_instance.value = this;
        UTILITIES.set_dont_destroy_on_load(Node);
    }

    [CalledByAnimation]
    public void disappear_anim_finished() => UTILITIES.hide_object(this);

    protected override void OnCreated()
    {
        GLOBAL.ASSERT_MESSAGE(!shared_instance.is_valid, "Loading new instance of NO_CONNECTION_POPUP when shared one exists");
        animator = Node.Get<Animator>()!;
        show_or_hide_delegate.listen_always(this, show_or_hide);
        UTILITIES.hide_object(this);
    }

    protected override void OnStep()
    {
        if (state == STATE.SHOWING)
            shown_time += World.Clock.FrameSeconds;

        if (!UTILITIES.timer_done(ref timer))
            return;

        if (state == STATE.WAITING_TO_SHOW)
            show();
        else
            time_out();
    }

    protected override void OnDestroyed()
    {
        // Another popup that is destroyed must not clear the reference to the shared one.
        if (shared_instance.value == this)
            shared_instance.value = null;
    }

    void show_or_hide(SHOW_TYPE show_type, float timeout)
    {
        switch (show_type)
        {
            // A repeated SHOW matches no case, so the first delay runs on: SHOW with 3 and, a
            // second later, SHOW with 8 still brings it up after 3 seconds.
            case SHOW_TYPE.SHOW when state == STATE.HIDDEN:
                wait_to_show(timeout);
                break;
            case SHOW_TYPE.ERROR:
                if (state != STATE.SHOWING)
                    show();

                // Has to follow show(), which sets the timer to seconds_before_disappear; the
                // request's own timeout replaces that, also for a popup that is already up.
                timer = timeout;
                break;
            case SHOW_TYPE.HIDE or SHOW_TYPE.CANCEL when state == STATE.SHOWING:
                log_disconnect_event(show_type);
                hide(show_type == SHOW_TYPE.HIDE ? reconnected_anim_name : timeout_anim_name);
                break;
            // It has not appeared yet, so there is no time to report and nothing to animate;
            // stopping the timer keeps it from coming up.
            case SHOW_TYPE.HIDE or SHOW_TYPE.CANCEL:
                state = STATE.HIDDEN;
                timer = UTILITIES.TIMER_OFF;
                break;
        }
    }

    void wait_to_show(float seconds)
    {
        UTILITIES.show_object(this);
        UTILITIES.play_anim(animator, off_anim_name);
        state = STATE.WAITING_TO_SHOW;
        timer = seconds;
    }

    void show()
    {
        UTILITIES.show_object(this);
        UTILITIES.play_anim(animator, appear_anim_name);
        state = STATE.SHOWING;
        timer = seconds_before_disappear;
        shown_time = 0;
    }

    void hide(string anim_name)
    {
        UTILITIES.play_anim(animator, anim_name);
        state = STATE.HIDDEN;
        timer = UTILITIES.TIMER_OFF;
    }

    void time_out()
    {
        // The state is still SHOWING while the listeners run, so a SHOW that one of them raises is
        // ignored.
        on_timeout.release()?.Invoke();
        hide(timeout_anim_name);
    }

    void log_disconnect_event(SHOW_TYPE reason) => F2P_ANALYTICS_MANAGER.log_event(DISCONNECTED_EVENT, new()
    {
        ["disconnectionTime"] = (int)(shown_time * GLOBAL.MILLIS_PER_SECOND),
        ["disconnectionScreen"] = F2P_ANALYTICS_MANAGER.current_screen.value,
        ["disconnectionReason"] = reason.ToString(),
    });
}
