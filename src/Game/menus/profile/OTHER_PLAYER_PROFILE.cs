using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The same for somebody who doesn't play here now.</summary>
public class OTHER_PLAYER_PROFILE : PROFILE
{
    public Label level_label = null!;

    public void set_player_level(int level) => level_label.Text = BASE_UTILITIES.to_string(level);

    protected override void OnEnabled()
    {
    }
}
