using Kelvo.Engine.Controls;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>The switch of the game: it is heard when it is pressed.</summary>
public class BASE_TOGGLE : Toggle
{
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> sfx_id = SOUND_STYLE.SFX_ID.BUTTON_PRESS;

    public override void PointerClick(PointerEvent pointer)
    {
        base.PointerClick(pointer);

        if (Interactable && sfx_id != SOUND_STYLE.SFX_ID.INVALID)
            SOUND_MANAGER.get().play_sfx(sfx_id);
    }
}
