namespace Kelvo.Game;

/// <remarks>
/// What the chosen opponent offers. Whoever chooses it writes that down here, and the ladder shows it. In a shootout the
/// prize is the middle offer, and there are no others.
/// </remarks>
public abstract partial class INDIVIDUAL_PROWLE_SCENE
{
    public static readonly SHARED<long> middle_offer = new();
    public static readonly SHARED<long> low_offer = new();
    public static readonly SHARED<long> high_offer = new();

    /// <summary>All three are worth so many times as much: the player has put more energy into the round.</summary>
    public static readonly SHARED<int> energy_reward_multiplier = new(() => 1);

    /// <summary>The opponent was levelled up before the round, and offers what it offers at its new level.</summary>
    public static readonly SHARED<bool> levelled_up_prowler = new();
}
