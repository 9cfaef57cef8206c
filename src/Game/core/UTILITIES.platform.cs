namespace Kelvo.Game;

public partial class UTILITIES
{
    /// <summary>Escape went down in this very frame.</summary>
    public static bool hardware_back_button_pressed() => ENGINE.world.Input.BackPressed;

    /// <summary>As the window is now; a square one counts as portrait.</summary>
    public static bool is_in_portrait_mode() => ENGINE.world.Screen.IsPortrait;
}
