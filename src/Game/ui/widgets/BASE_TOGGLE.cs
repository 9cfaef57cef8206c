using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>The switch of the game: it is heard when it is pressed.</summary>
public class BASE_TOGGLE : Toggle
{
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> sfx_id = SOUND_STYLE.SFX_ID.BUTTON_PRESS;
}
