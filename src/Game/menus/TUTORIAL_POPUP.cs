namespace Kelvo.Game;

/// <summary>A step of the tutorial, placed in the screen that it explains.</summary>
public partial class TUTORIAL_POPUP : Component
{
    public STABLE_ENUM<TUTORIAL_ID> tutorial_id;

    /// <summary>Points at what is explained.</summary>
    public Node? tutorial_arrow;

    /// <summary>The player has not been through it yet.</summary>
    public void only_hide_popup_dont_dismiss() => UTILITIES.hide_object(this);

    public void dismiss_popup()
    {
        TUTORIAL_DATA.set_tutorial_been_shown(tutorial_id);
        UTILITIES.hide_object(this);
    }
}
