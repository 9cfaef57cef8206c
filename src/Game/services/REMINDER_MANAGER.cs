namespace Kelvo.Game;

/// <summary>Knows what the player could be reminded of while the game is closed.</summary>
public static partial class REMINDER_MANAGER
{
    /// <summary>When rounds cost their first price again.</summary>
    public static readonly SHARED<uint> cash_builder_unlock_epoch = new();
    public static readonly SHARED<uint> final_prowle_unlock_epoch = new();

    /// <summary>The opponent of the next final round.</summary>
    public static readonly SHARED<string> final_prowle_prowler_id = new(() => "");
}
