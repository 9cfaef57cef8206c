using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>An arrow that runs down the whole ladder at once. Each rung on its way is heard.</summary>
public class US_LADDER_FULL_ARROW_FUNCTIONS : Component
{
    [CalledByAnimation]
    public void ladder_play_prowler_move_sfx() => SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LADDER_PROWLER_MOVES);
}
