namespace Kelvo.Game;

/// <summary>Has the system remind the player of what is worth coming back for, while the game is minimised.</summary>
public partial class REMINDER_MANAGER : Component
{
    /// <summary>When rounds cost their first price again.</summary>
    public static readonly SHARED<uint> cash_builder_unlock_epoch = new();
    public static readonly SHARED<uint> final_prowle_unlock_epoch = new();

    /// <summary>The opponent of the next final round.</summary>
    public static readonly SHARED<string> final_prowle_prowler_id = new(() => "");
}
