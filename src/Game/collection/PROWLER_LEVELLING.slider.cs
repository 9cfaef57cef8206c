using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The slider leads from the prowler's level to the highest one that it can have.</remarks>
public partial class PROWLER_LEVELLING
{
    /// <summary>More of them would be a line.</summary>
    const int MOST_MARKS = 12;

    public Slider slider = null!;
    public Label slider_minimum_label = null!;
    public Label slider_maximum_label = null!;
    public Label slider_level_label = null!;

    /// <summary>How far the player can pay.</summary>
    public Node reach = null!;

    /// <summary>Stands for a level on the slider's way.</summary>
    public Node mark_prefab = null!;
    public Node marks = null!;

    /// <summary>Bound to the slider, which tells only what the player does.</summary>
    public void slider_button_activated(float levels_up)
    {
        if (levels != null && !is_levelling_up)
            choose_level(levels.old_level + (int)levels_up);
    }

    void show_slider(PROWLER_LEVELS_PURCHASE chosen, int level_in_reach, int max_level)
    {
        var most_levels_up = max_level - chosen.old_level;

        // A value beyond a new end would be told as the player's wish.
        slider.SetWithoutTelling(0);
        slider.Maximum = most_levels_up;
        slider.SetWithoutTelling(chosen.new_level - chosen.old_level);
        slider.Interactable = most_levels_up > 0;
        slider_minimum_label.Text = UTILITIES.to_string(chosen.old_level);
        slider_maximum_label.Text = UTILITIES.to_string(max_level);
        slider_level_label.Text = UTILITIES.to_string(chosen.new_level);
        reach.Placement.AnchorMax = new Vector2((level_in_reach - chosen.old_level) / (float)Math.Max(1, most_levels_up), 1);
        show_marks(most_levels_up);
    }

    void show_marks(int most_levels_up)
    {
        var count = most_levels_up < MOST_MARKS ? most_levels_up : 0;

        if (marks.Children.Count == count)
            return;

        marks.destroy_children();

        for (var levels_up = 1; levels_up <= count; levels_up++)
        {
            var mark = UTILITIES.create_instance(mark_prefab, marks);
            mark.Placement.AnchorMin = mark.Placement.AnchorMax = new Vector2(levels_up / (float)most_levels_up, 0.5f);
        }
    }
}
