namespace Kelvo.Game;

/// <summary>What the game's screens and features need beyond <see cref="BASE_UTILITIES"/>.</summary>
public abstract partial class UTILITIES : BASE_UTILITIES
{
    const string INVALID_POINTER = "Unexpected invalid pointer?";
}
