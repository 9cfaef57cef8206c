namespace Kelvo.Game;

/// <summary>How class-level code reaches the running engine: its log, clock, chance and scenes. Components have a world of their own.</summary>
public static class ENGINE
{
    /// <summary>Set once, before any other code of the game runs.</summary>
    public static World world { get; set; } = null!;
}
