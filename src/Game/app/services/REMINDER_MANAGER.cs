namespace Kelvo.Game;

/// <summary>Knows what the player could be reminded of while the game is closed.</summary>
public static partial class REMINDER_MANAGER
{
    /// <summary>When rounds cost their first price again.</summary>
    public static uint cash_builder_unlock_epoch { get; set; }
    public static uint final_prowle_unlock_epoch { get; set; }

    /// <summary>The opponent of the next final round.</summary>
    public static string final_prowle_prowler_id { get; set; } = "";
}
