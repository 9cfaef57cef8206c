using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells experienced players that stars can turn red, and what each red one is worth.</summary>
public class RED_STARS_UNLOCKED_POPUP : F2P_POPUP
{
    const string BOOST_FORMAT = "+{0}%";

    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Image red_star_prowler_image = null!;
    public Label red_star_label = null!;

    /// <summary>One for each red star.</summary>
    public Label[] boost_labels = [];

    COLLECTED_PROWLER? red_star_prowler;

    /// <summary>Speaks of the first prowler that can have one; without any it stays away.</summary>
    public void show_popup()
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        red_star_prowler = collection.get_red_star_unlocked_prowler();

        if (red_star_prowler == null)
            return;

        if (prowler_content_so.get_red_star_prowler_sprite(red_star_prowler.id) is { } sprite)
            red_star_prowler_image.Picture = sprite;

        red_star_label.Text = UTILITIES.to_string(red_star_prowler.empty_red_stars);

        for (var i = 0; i < boost_labels.Length; i++)
            boost_labels[i].Text = string.Format(BOOST_FORMAT, collection.get_red_star_rank_offer_boost(i));

        show();
    }

    public override void ok_button_pressed()
    {
        base.ok_button_pressed();

        if (red_star_prowler != null)
            PROWLER_READY_POPUP.prowler_ready_popup_check([red_star_prowler.id], check_red_star_promote: true);

        red_star_prowler = null;
    }
}
