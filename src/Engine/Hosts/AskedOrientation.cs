namespace Kelvo.Engine.Hosts;

public enum ScreenOrientation
{
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,

    /// <summary>As the player holds the device, where that is allowed.</summary>
    AutoRotation,
}

/// <summary>How a game wants the screen to stand, and to what players may turn it.</summary>
public sealed record AskedOrientation(
    ScreenOrientation Orientation, bool Portrait, bool PortraitUpsideDown, bool LandscapeLeft, bool LandscapeRight);
