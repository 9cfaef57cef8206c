namespace Kelvo.Game;

/// <summary>Shows how something is set. Whoever keeps the setting hears of the player's press through the toggle itself.</summary>
public class AUDIO_SETTING : Component
{
    /// <summary>None for what cannot be switched off.</summary>
    public BASE_TOGGLE? toggle;

    public void set_enabled(bool enabled) => toggle?.SetWithoutTelling(enabled);
}
