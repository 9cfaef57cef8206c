/*
 * Copies one PROWLER_ITEM into the labels, pictures and stars of a card. All of it happens in
 * init, which sets each of them anew, so a card can be given another item later.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The card of an owned prowler. It shows what it was given last and never looks by itself.</summary>
public class PROWLER_CARD : Component
{
    public const string POWER_FORMAT = "<sprite=26>{0:N0}";

    public Label prowler_name = null!;
    public Label prowler_level = null!;
    public Label prowler_power = null!;
    public Image prowler_image = null!;
    public Image light = null!;
    public PROWLER_STARS prowler_stars = null!;
    public LocalisedText level_format_ls = null!;
    public bool display_red_stars = true;

    public virtual void init(PROWLER_ITEM item)
    {
        prowler_name.Text = item.prowler_name;
        // Without a look both pictures become null, so none stays from an item shown before.
        prowler_image.Picture = item.look?.prowle_collection_sprite;
        light.Picture = item.look?.light;
        level_format_ls.Arguments = [item.prowler_level];
        prowler_level.Text = level_format_ls.Text;
        prowler_power.Text = string.Format(POWER_FORMAT, item.prowler_power);
        prowler_stars.show(item, display_red_stars);
    }
}
