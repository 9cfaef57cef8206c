namespace Kelvo.Game;

/// <summary>What gold and cash can buy.</summary>
public partial class SHOP_MENU : MENU_SCREEN_WITH_MENU_BARS;
