namespace Kelvo.Game;

/// <summary>Offers new energy.</summary>
public partial class BUY_ENERGY_POPUP
{
    /// <summary>The player has got energy.</summary>
    public static readonly SIGNAL<Action> start_energy_reward_sequence = new();
}
