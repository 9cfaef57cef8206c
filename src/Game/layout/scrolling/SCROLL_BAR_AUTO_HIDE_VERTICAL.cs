using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Shows something, such as a bar, only while a list moves.</summary>
public class SCROLL_BAR_AUTO_HIDE_VERTICAL : Component
{
    public ScrollRectEx? scrollRectEx;
    public Animator? animator;
    public string showAnimName = "";
    public string hideAnimName = "";
    public int animLayer;
    public float normalisedTime;

    /// <summary>What counts as moving, in units a second.</summary>
    public float velocityThreshold;

    string? playing;

    protected override void OnStep()
    {
        if (scrollRectEx == null || animator == null)
            return;

        var wanted = Math.Abs(scrollRectEx.Speed.Y) > velocityThreshold ? showAnimName : hideAnimName;

        if (playing == wanted)
            return;

        playing = wanted;
        UTILITIES.play_anim(animator, wanted, normalisedTime, animLayer);
    }
}
