/*
 * Shows how a prowler's red stars and the player's coins come out of a conversion, and reports
 * when the player confirms. The caller passes finished numbers to show_popup, which only displays
 * them and grants nothing itself. Pressing the button raises a static signal, so listeners can
 * subscribe without holding the popup.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A case had red stars for which their prowler has no room, or not for all: the rest has become coins.</summary>
public class RED_STAR_CONVERSION_POPUP : F2P_POPUP
{
    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Label header_label = null!;
    public Label body_label = null!;
    public Label coins_label = null!;
    public Label new_red_star_label = null!;
    public Label old_red_star_label = null!;
    public Image new_red_star_image = null!;
    public Image old_red_star_image = null!;

    /// <summary>What a prowler that keeps its stars has no use for.</summary>
    public Node[] show_on_upgrade = [];

    public LocalisedText duplicate_header_ls = null!;
    public LocalisedText duplicate_body_ls = null!;
    public LocalisedText upgraded_header_ls = null!;
    public LocalisedText upgraded_body_ls = null!;

    public delegate void RED_STAR_CONVERSION_POPUP_COLLECT_BUTTON();

    public static readonly SIGNAL<RED_STAR_CONVERSION_POPUP_COLLECT_BUTTON> red_star_conversion_popup_collect_button = new();

    public void show_popup(string prowler_id, int old_red_stars, int new_red_stars, int num_coins)
    {
        // Equal numbers count as a duplicate: from 2 to 3 is an upgrade, from 2 to 2 is not. This
        // one flag chooses header, body and the visible parts.
        var is_upgrade = new_red_stars > old_red_stars;
        new_red_star_label.Text = UTILITIES.to_string(new_red_stars);
        old_red_star_label.Text = UTILITIES.to_string(old_red_stars);
        coins_label.Text = GLOBAL.TIMES_STRING + UTILITIES.to_string(num_coins);
        header_label.Text = $"{(is_upgrade ? upgraded_header_ls : duplicate_header_ls)}";
        body_label.Text = $"{(is_upgrade ? upgraded_body_ls : duplicate_body_ls)}";

        // Both images share one sprite. If none is found, they keep the picture they had.
        if (prowler_content_so.get_red_star_prowler_sprite(prowler_id) is { } sprite)
            new_red_star_image.Picture = old_red_star_image.Picture = sprite;

        foreach (var part in show_on_upgrade)
            UTILITIES.set_object_visible(part, is_upgrade);

        // Comes last, when all texts and pictures are in place.
        show();
    }

    public override void ok_button_pressed()
    {
        // The base class handles the press before listeners hear of it. The signal carries no
        // numbers, so a listener must know by itself what was converted.
        base.ok_button_pressed();
        red_star_conversion_popup_collect_button.raise?.Invoke();
    }
}
