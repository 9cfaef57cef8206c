namespace Kelvo.Game;

/// <summary>How a round has moved the player in the league.</summary>
public partial class LEADERBOARD_RESULTS_POPUP
{
    public delegate void SHOW_DELEGATE(LEADERBOARD_SERVER_ENTRY previous_player_entry, Action on_finished_callback);
}
