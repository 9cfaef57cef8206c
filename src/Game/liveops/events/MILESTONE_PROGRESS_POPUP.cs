using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Tells for a moment how far a milestone is, mostly that a step has been reached, over whatever is shown. It asks for nothing,
/// so nothing waits for it to go as for other popups.
/// </summary>
public class MILESTONE_PROGRESS_POPUP : Component
{
    public float seconds_before_auto_dismisses = 2;
    public Animator animator = null!;
    public Label completed_title_label = null!;
    public Label body_label = null!;
    public Image icon = null!;
    public Node completed_mark = null!;

    static readonly SHARED<MILESTONE_PROGRESS_POPUP?> instance = new();

    float seconds_left = UTILITIES.TIMER_OFF;

    /// <summary>There is one for all scenes.</summary>
    public static bool already_loaded => instance.value != null;

    public void show_popup(MILESTONE_PROGRESS_PARAMS options)
    {
        completed_title_label.Text = options.title;
        body_label.Text = options.body;
        icon.Picture = options.icon;
        completed_mark.SetActive(options.milestone_completed);
        seconds_left = seconds_before_auto_dismisses;

        UTILITIES.show_object(this);
        animator.Play(F2P_POPUP.SHOW_ANIM_NAME);
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.ACH_AWARDED);
    }

    [CalledByAnimation(F2P_POPUP.HIDE_ANIM_NAME)]
    public void disappear_anim_finished() => UTILITIES.hide_object(this);

    protected override void OnCreated()
    {
        instance.value = this;
        MILESTONE_MANAGER.show_milestone_progress_popup_delegate.listen_always(this, show_popup);
    }

    protected override void OnStep()
    {
        if (UTILITIES.timer_done(ref seconds_left))
            animator.Play(F2P_POPUP.HIDE_ANIM_NAME);
    }
}
