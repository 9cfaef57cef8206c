using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the reminders say, and the names by which they are counted.</summary>
public class PUSH_NOTIFICATIONS_SO
{
    public string leagues_id = "kelvo_leagues";
    public LocalisedText leagues_body_ls = null!;
    public int hours_before_league_ends_for_notification = 12;

    /// <summary>{0} is the prowler that is waiting.</summary>
    public LocalisedText final_prowle_body_ls = null!;
    public string final_prowle_id = "kelvo_final_prowle";

    public string free_cases_id = "kelvo_free_cases";
    public LocalisedText free_cases_body_ls = null!;
}
