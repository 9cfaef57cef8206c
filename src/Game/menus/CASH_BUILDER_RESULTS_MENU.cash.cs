namespace Kelvo.Game;

/// <summary>What a cash builder has brought.</summary>
public partial class CASH_BUILDER_RESULTS_MENU
{
    public delegate void CASH_BUILDER_RESULTS_MENU_OVERRIDE_CASH_AUTO_UPDATE(long value_to_display);

    public delegate void CASH_BUILDER_RESULTS_MENU_ALLOW_CASH_AUTO_UPDATE();

    /// <summary>The top bar shows this cash until it may follow the wallet again.</summary>
    public static CASH_BUILDER_RESULTS_MENU_OVERRIDE_CASH_AUTO_UPDATE? override_cash_auto_update_delegate { get; set; }

    public static CASH_BUILDER_RESULTS_MENU_ALLOW_CASH_AUTO_UPDATE? allow_cash_auto_update_delegate { get; set; }
}
