namespace Kelvo.Game;

/// <summary>The home screen.</summary>
public partial class MAIN_MENU
{
    public delegate void MAIN_MENU_ALLOW_CASH_AUTO_UPDATE();

    /// <summary>The cash in the top bar may count up to what the player has.</summary>
    public static MAIN_MENU_ALLOW_CASH_AUTO_UPDATE? allow_cash_auto_update_delegate { get; set; }
}
