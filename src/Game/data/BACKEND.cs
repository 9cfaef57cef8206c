namespace Kelvo.Game;

/// <summary>The backend that this game talks to.</summary>
public static class BACKEND
{
    static readonly SHARED<IBackend> connected = new();

    /// <summary>Set once, before any other code of the game runs.</summary>
    public static IBackend api { get => connected.value; set => connected.value = value; }
}
