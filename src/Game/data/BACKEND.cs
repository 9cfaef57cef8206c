namespace Kelvo.Game;

/// <summary>How class-level code reaches the backend with its signed-in player.</summary>
public static class BACKEND
{
    /// <summary>Set once, before any other code of the game runs.</summary>
    public static IBackend api { get; set; } = null!;
}
