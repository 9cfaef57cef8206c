namespace Kelvo.Game;

/// <summary>Explains energy to players from before it came. There are none of them, so it stands in the gallery only.</summary>
public class ENERGY_INTRODUCTION_POPUP : WELCOME_POPUP;
