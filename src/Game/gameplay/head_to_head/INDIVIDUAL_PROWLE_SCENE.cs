namespace Kelvo.Game;

/// <summary>A head-to-head, from the choice of the opponent to its end.</summary>
public abstract partial class INDIVIDUAL_PROWLE_SCENE : GAMEPLAY_SCENE
{
    /// <summary>False only while the player chooses an opponent.</summary>
    public static readonly SHARED<bool> can_restart = new(() => true);
}
