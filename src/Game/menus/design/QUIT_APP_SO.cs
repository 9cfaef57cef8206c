using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks before the game is closed.</summary>
public class QUIT_APP_SO
{
    public LocalisedText quit_title = null!;
    public LocalisedText quit_body = null!;
    public LocalisedText quit_ok = null!;
}
