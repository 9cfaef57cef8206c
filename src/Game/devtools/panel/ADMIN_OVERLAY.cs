namespace Kelvo.Game;

/// <summary>The list of cheats, until it is closed or one of them asks for the whole screen.</summary>
public class ADMIN_OVERLAY : Component
{
    public void hide() => UTILITIES.hide_object(this);

    protected override void OnEnabled() => ADMIN_CHEAT_ROW.hide_overlay_delegate.listen(this, hide);
}
