namespace Kelvo.Game;

/// <summary>The home screen, from which all rounds start.</summary>
public partial class MAIN_MENU : MENU_SCREEN_WITH_MENU_BARS;
