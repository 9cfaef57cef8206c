namespace Kelvo.Game;

/// <remarks>What the chosen opponent offers. Each is still to be multiplied with the stake.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public static readonly SHARED<long> low_offer = new();

    /// <summary>What the player starts with, or the prize of a shootout.</summary>
    public static readonly SHARED<long> middle_offer = new();
    public static readonly SHARED<long> high_offer = new();

    /// <summary>The stake: so many times the energy and the cash, and so many times the prize.</summary>
    public static readonly SHARED<int> energy_reward_multiplier = new(() => 1);

    /// <summary>The opponent was raised to the player's level within this round, and offers what it can at most.</summary>
    public static readonly SHARED<bool> levelled_up_prowler = new();
}
