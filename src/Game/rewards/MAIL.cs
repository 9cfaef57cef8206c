namespace Kelvo.Game;

/// <summary>What the game and other players have sent.</summary>
public partial class MAIL : MENU_SCREEN_WITH_MENU_BARS;
