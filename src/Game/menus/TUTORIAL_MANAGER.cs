namespace Kelvo.Game;

/// <summary>Decides which step of the tutorial the player sees.</summary>
public partial class TUTORIAL_MANAGER : Component
{
    /// <summary>The popups on screen, by step.</summary>
    static readonly Dictionary<TUTORIAL_ID, TUTORIAL_POPUP> ids = [];

    public static bool any_active_popup => ids.Count > 0;
}
