namespace Kelvo.Game;

/// <summary>A present for each day on which the player comes.</summary>
public partial class DAILY_REWARDS_POPUP : F2P_POPUP;
