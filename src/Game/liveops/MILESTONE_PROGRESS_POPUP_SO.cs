namespace Kelvo.Game;

/// <summary>How the progress of a milestone is told.</summary>
public class MILESTONE_PROGRESS_POPUP_SO
{
    public float seconds_before_auto_dismisses = 2;
    public string progress_anim = "Blue";
    public string completed_anim = "Gold";
}
