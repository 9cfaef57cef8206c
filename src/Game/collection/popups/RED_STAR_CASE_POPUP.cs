namespace Kelvo.Game;

/// <summary>Tells where red stars come from.</summary>
public class RED_STAR_CASE_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS;
