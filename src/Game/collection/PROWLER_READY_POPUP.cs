namespace Kelvo.Game;

/// <summary>Tells the player which prowler can be unlocked, and leads there.</summary>
public partial class PROWLER_READY_POPUP
{
    /// <summary>Shows the popup for the first of these prowlers that is ready and has not been announced yet.</summary>
    /// <returns>False also in scenes without the popup; whoever is ready is then announced later.</returns>
    public static bool prowler_ready_popup_check(IReadOnlyList<string>? prowler_ids, bool check_red_star_promote) => false;
}
