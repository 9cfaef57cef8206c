/*
 * Takes a popup from its appearing to its end and keeps a register of those that count as showing.
 * show registers the popup, switches its node on and plays the first animation; hide only starts
 * the closing one, whose end calls disappear_anim_finished, which switches the node off.
 * OnDisabled then leaves the register, removes the blur and releases whoever awaits the end. The
 * button methods differ only in whether button_pressed also hides the popup.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>A popup of a feature, in a file of its own. Several may show at the same time.</summary>
public abstract class F2P_POPUP : Component
{
    public const string SHOW_ANIM_NAME = "Appear";
    public const string HIDE_ANIM_NAME = "Disappear";

    /// <summary>How strongly the scene behind a popup is blurred.</summary>
    const float BLUR = 16;

    public bool blur_bg_when_appears;

    /// <summary>
    /// Filled by show and emptied by OnDisabled, so a popup still counts while its closing
    /// animation plays.
    /// </summary>
    static readonly SHARED<POPUP_REGISTER<F2P_POPUP>> active_popups = new(() => new());

    protected Animator animator = null!;

    /// <summary>Called once, when nothing of the popup is left.</summary>
    protected Action? finished_callback;

    /// <summary>
    /// Exists only while somebody waits: the first waiter creates it, and OnDisabled completes and
    /// clears it.
    /// </summary>
    TaskCompletionSource<bool>? hide_and_wait_until_disappeared_task_completion_source;
    Camera? main_camera;

    public static bool any_active_popup => active_popups.value.any_active_popup;

    public bool is_popup_active => active_popups.value.contains(this);

    public bool is_in_front => active_popups.value.is_last(this);

    /// <summary>The player goes somewhere else.</summary>
    public static void hide_all()
    {
        foreach (var popup in active_popups.value.all)
            popup.hide();
    }

    public static void clear_active_popups() => active_popups.value.clear();

    public static void print_active_popups() => active_popups.value.print();

    public virtual void show()
    {
        active_popups.value.add(this);
        UTILITIES.show_object(this);
        UTILITIES.play_anim(animator, SHOW_ANIM_NAME, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    /// <summary>It counts as showing until it has disappeared.</summary>
    public virtual void hide()
    {
        // A second call during the closing animation does nothing, or the animation would start
        // over and the end be delayed.
        if (Node.IsActive && !UTILITIES.is_anim_playing(animator, HIDE_ANIM_NAME))
            UTILITIES.play_anim(animator, HIDE_ANIM_NAME);
    }

    /// <summary>Ends when nothing of the popup is left, in whatever way it went.</summary>
    public virtual Task<bool> hide_and_wait_until_disappeared_async()
    {
        if (!Node.IsActive)
            return Task.FromResult(true);

        // Later waiters share the first one's task. Its continuations run asynchronously, so they
        // don't run inside OnDisabled.
        if (GLOBAL.PTR_IS_NOT_VALID_ELSE_ASSERT(hide_and_wait_until_disappeared_task_completion_source, "Unexpected invalid pointer?"))
            hide_and_wait_until_disappeared_task_completion_source = new(TaskCreationOptions.RunContinuationsAsynchronously);

        // Taken before hide, because OnDisabled sets the field to null.
        var disappeared = hide_and_wait_until_disappeared_task_completion_source.Task;
        hide();
        return disappeared;
    }

    [CalledByAnimation(HIDE_ANIM_NAME)]
    public virtual void disappear_anim_finished()
    {
        // Checked before the node is switched off, since OnDisabled takes the popup out of the
        // register.
        GLOBAL.ASSERT_MESSAGE(is_popup_active, "Unexpected false expression?");
        UTILITIES.hide_object(this);
        var callback = finished_callback;
        // Cleared before the call, so that a callback which shows the popup again can set a new
        // one without losing it.
        finished_callback = null;
        callback?.Invoke();
    }

    public virtual void appear_anim_finished() => set_blur(BLUR);

    public virtual void ok_button_pressed() => button_pressed(also_hide: true);

    public virtual void ok_button_pressed_no_hide() => button_pressed(also_hide: false);

    public virtual void cancel_button_pressed() => button_pressed(also_hide: true);

    protected virtual void button_pressed(bool also_hide)
    {
        if (also_hide)
            hide();
    }

    /// <summary>Of two buttons whose colours code chooses, one is golden and pressed by Enter.</summary>
    protected static void recommend(BASE_BUTTON recommended, BASE_BUTTON other)
    {
        foreach (var button in new[] { recommended, other })
        {
            button.IsMain = button == recommended;
            UTILITIES.play_anim(button.Node.Get<Animator>()!, button.IsMain ? "Gold" : "Blue");
        }
    }

    protected override void OnCreated()
    {
        animator = Node.Get<Animator>()!;
        GLOBAL.ASSERT_PTR_IS_VALID(animator, "Invalid ptr?");
    }

    protected override void OnDisabled()
    {
        // Done here and not at the end of the animation, so that a node switched off in another
        // way also leaves the register and releases its waiters.
        active_popups.value.remove(this);
        set_blur(0);
        hide_and_wait_until_disappeared_task_completion_source?.SetResult(true);
        hide_and_wait_until_disappeared_task_completion_source = null;
    }

    void set_blur(float blur)
    {
        if (!blur_bg_when_appears)
            return;

        // The camera is looked up on first use and again once the kept one is no longer valid.
        if (!GLOBAL.PTR_IS_VALID(main_camera))
            main_camera = UTILITIES.get_main_camera();

        main_camera?.Blur = blur;
    }
}
