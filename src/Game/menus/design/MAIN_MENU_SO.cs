using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the home screen says of what is not open yet.</summary>
public class MAIN_MENU_SO
{
    public float delay_final_prowle_pressable_seconds = .5f;
    public LocalisedText ok_button_ls = null!;
    public LocalisedText no_leaderboard_title_ls = null!;
    public LocalisedText no_leaderboard_body_ls = null!;
    public LocalisedText no_events_title_ls = null!;
    public LocalisedText no_events_body_ls = null!;
    public LocalisedText no_milestones_title_ls = null!;
    public LocalisedText no_milestones_body_ls = null!;
}
