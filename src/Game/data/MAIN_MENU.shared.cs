namespace Kelvo.Game;

/// <remarks>What other screens tell the home screen on the way there.</remarks>
public partial class MAIN_MENU
{
    /// <summary>What the player comes for; nothing once it has been pointed out.</summary>
    static readonly SHARED<HIGHLIGHT_GAME_MODE?> wanted_game_mode = new();

    public enum HIGHLIGHT_GAME_MODE
    {
        NONE,
        CASH_BUILDER,
        PROWLE,
        FINAL_PROWLE,
    }

    /// <param name="mode">None is whichever is due.</param>
    public static void point_out(HIGHLIGHT_GAME_MODE mode) => wanted_game_mode.value = mode;
}
