using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>A tab of the bottom bar. Its bar says whether it may be pressed, and hears where it leads.</summary>
public class KELVO_BOTTOM_BAR_BUTTON : BASE_TOGGLE
{
    public STABLE_ENUM<MENUS_SCENE.STATE> state = MENUS_SCENE.STATE.INVALID;

    public override void PointerClick(PointerEvent pointer)
    {
        if (Node.GetAbove<BOTTOM_BAR>() is not { prevent_button_presses: false } bar)
            return;

        base.PointerClick(pointer);
        bar.bottom_bar_button_pressed(state);
    }
}
