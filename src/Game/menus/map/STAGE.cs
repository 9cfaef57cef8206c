/*
 * Writes a city's name and unlock level onto its place on the map; whether it looks locked is left
 * to the base class's animations.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A city where rounds can be played.</summary>
public class STAGE : UNLOCKABLE
{
    public STABLE_ENUM<STAGE_ID> stage_id;
    public Label stage_name = null!;
    public Label unlocks_at = null!;
    public LocalisedText level_format_ls = null!;

    public void init(STAGE_CONTENT content)
    {
        stage_name.Text = content.city;
        level_format_ls.Arguments = [content.unlock_level];
        unlocks_at.Text = $"{level_format_ls}";
    }
}
