namespace Kelvo.Game;

/// <summary>How class-level code reaches the running engine: its log, clock, chance and scenes. Components have a world of their own.</summary>
public static class ENGINE
{
    /// <summary>Only on the thread that plays the game: what comes from others is posted to that one first.</summary>
    public static World world => World.Current!;
}
