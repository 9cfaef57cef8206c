namespace Kelvo.Game;

public partial class MENUS_SCENE
{
    /// <summary>Reports that the player wanted something that costs too much.</summary>
    public static void send_insufficient_funds_event(string currency, string action, long balance, long cost) =>
        F2P_ANALYTICS_MANAGER.log_event("insufficientFunds", new()
        {
            ["currency"] = currency,
            ["actionFailed"] = action,
            ["currencyBalance"] = balance,
            ["actionCost"] = cost,
        });
}
