namespace Kelvo.Game;

/// <summary>A switch that is shown as one of two toggles.</summary>
public class AUDIO_SETTING : Component
{
    public BASE_TOGGLE? on_toggle;
    public BASE_TOGGLE? off_toggle;

    public void set_enabled(bool enabled)
    {
        UTILITIES.set_object_visible(off_toggle, !enabled);
        UTILITIES.set_object_visible(on_toggle, enabled);
    }
}
