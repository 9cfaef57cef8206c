namespace Kelvo.Game;

/// <summary>Offers new energy.</summary>
public partial class BUY_ENERGY_POPUP
{
    /// <summary>The player has got energy.</summary>
    public static Action? start_energy_reward_sequence { get; set; }
}
