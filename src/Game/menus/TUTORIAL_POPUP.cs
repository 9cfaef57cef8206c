namespace Kelvo.Game;

/// <summary>A step of the tutorial, placed in the screen that it explains.</summary>
public partial class TUTORIAL_POPUP : Component
{
    public STABLE_ENUM<TUTORIAL_ID> tutorial_id;
}
