namespace Kelvo.Game;

/// <summary>What is added for players who are not there.</summary>
static class HIDDEN_PLAYERS
{
    /// <param name="max_iterations">One more than this are counted.</param>
    public static float get_offset(Node? players, float offset_per_player, int max_iterations) =>
        players == null ? 0 : offset_per_player * players.Children.Where(player => !player.ActiveSelf).Take(max_iterations + 1).Count();
}
