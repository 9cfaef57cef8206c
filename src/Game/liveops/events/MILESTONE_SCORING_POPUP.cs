/*
 * Shows a popup that explains how a milestone is scored, with one row for each pair of text and
 * value in the options. show_popup fills in everything first and opens the popup last.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How a milestone counts.</summary>
public class MILESTONE_SCORING_POPUP : F2P_POPUP
{
    public Label title_label = null!;
    public Label body_label = null!;
    public Image icon = null!;
    public Image milestone_glow_bg_image = null!;
    /// <summary>
    /// Holds nothing but the rows: its children are destroyed on each show_popup, so that those of
    /// the last milestone don't pile up.
    /// </summary>
    public Node content_root = null!;
    public MILESTONE_SCORING_ENTRY scoring_entry_prefab = null!;

    public void show_popup(MILESTONE_SCORING_POPUP_PARAMS options)
    {
        title_label.Text = options.title;
        body_label.Text = options.body;
        icon.Picture = options.icon;
        milestone_glow_bg_image.Silhouette = options.glow_colour;
        content_root.destroy_children();

        foreach (var (text, value) in options.scoring)
        {
            var entry = UTILITIES.create_instance(scoring_entry_prefab, content_root);
            entry.text_label.Text = text;
            entry.value_label.Text = value;
        }

        show();
    }
}

/// <summary>One thing that counts.</summary>
public class MILESTONE_SCORING_ENTRY : Component
{
    public Label text_label = null!;
    public Label value_label = null!;
}
