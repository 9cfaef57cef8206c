namespace Kelvo.Game;

/// <summary>How the final round has ended, and what it has brought.</summary>
public partial class FINAL_PROWLE_RESULTS_MENU
{
    public delegate void FINAL_RESULTS_MENU_OVERRIDE_CASH_AUTO_UPDATE(long value_to_display);

    public delegate void FINAL_RESULTS_MENU_ALLOW_CASH_AUTO_UPDATE();

    /// <summary>The top bar shows this cash until it may follow the wallet again.</summary>
    public static readonly SIGNAL<FINAL_RESULTS_MENU_OVERRIDE_CASH_AUTO_UPDATE> override_cash_auto_update_delegate = new();

    public static readonly SIGNAL<FINAL_RESULTS_MENU_ALLOW_CASH_AUTO_UPDATE> allow_cash_auto_update_delegate = new();
}
