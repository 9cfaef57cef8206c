namespace Kelvo.Game;

/// <summary>What a row of a board's list shows: a player, or a line that says what happens to those above or below it.</summary>
public sealed class LEADERBOARD_ITEM(LEADERBOARD_DATA? player, LEADERBOARD_ITEM.LOOK look, string message = "") : ICloneable
{
    /// <summary>Named like the states of the row's animation.</summary>
    public enum LOOK
    {
        Rival,
        Player,
        Promotion,
        Middle,
        Demotion,
    }

    public LEADERBOARD_DATA? player { get; } = player;
    public LOOK look { get; } = look;
    public string message { get; } = message;

    /// <summary>What the place is worth when the league's week ends; empty on all other boards.</summary>
    public string prize { get; init; } = "";

    public static LEADERBOARD_ITEM of(LEADERBOARD_DATA player) => in_league(player, prize: "");

    public static LEADERBOARD_ITEM in_league(LEADERBOARD_DATA player, string prize) =>
        new(player, player.is_player ? LOOK.Player : LOOK.Rival) { prize = prize };

    public object Clone() => MemberwiseClone();
}
