namespace Kelvo.Game;

/// <summary>Lies on a carousel and lets it be heard when it comes to rest on a page.</summary>
public class PAGE_SFX : Component
{
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> sfx_id = SOUND_STYLE.SFX_ID.TOGGLE_BUTTON_PRESS;

    protected override void OnEnabled() => UtilsVelocityEase.ease_sfx_event.listen(this, () => SOUND_MANAGER.get().play_sfx(sfx_id));
}
