/*
 * Fills the panel of the celebration with the values that init_params has stored. init calls
 * show_what_is_new for an unlocked prowler and show_growth for the other occasions, and each shows
 * its own panel and hides the other. Power and the three average offers are worked out by the
 * collection manager from the level and stars before and after, while the single offer before a
 * round comes ready from the caller.
 */
using System.Numerics;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What the panel tells: of a new prowler its stars and subjects, of one that has grown what it was worth and is worth now.</remarks>
public partial class PROWLER_UNLOCK
{
    /// <summary>From one star of the row to the next.</summary>
    const float STAR_DISTANCE = 37;

    const string THREE_ROWS_ANIM = "ThreeRows";
    const int ROWS_LAYER = 2;

    public Node new_prowler_panel = null!;
    public PROWLER_STARS new_prowler_stars = null!;
    public Label[] categories = [];

    public Node growth_panel = null!;
    public PROWLER_STARS growth_stars = null!;

    /// <summary>Lands on its place in the row.</summary>
    public Image new_star = null!;

    public PROWLER_UNLOCK_ROW level = null!;
    public PROWLER_UNLOCK_ROW power = null!;
    public PROWLER_UNLOCK_ROW high_offer = null!;
    public PROWLER_UNLOCK_ROW middle_offer = null!;
    public PROWLER_UNLOCK_ROW low_offer = null!;

    /// <summary>The one offer that counts between the offers and the round.</summary>
    public PROWLER_UNLOCK_ROW level_up_offer = null!;

    /// <summary>Each star is heard, however many there are.</summary>
    [CalledByAnimation]
    public void play_sfx_stars(int star)
    {
        // The animation may call for more stars than the prowler has. With min_stars at 2, calls
        // for 1 and 2 are heard and 3 stays silent.
        if (star <= PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_unlock_id).min_stars)
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.UNLOCK_GOLD_NUMBER);
    }

    void show_what_is_new(PROWLER_CONTENT content)
    {
        show_panel(new_prowler_panel);
        // The red stars are passed as the possible red ones too, so none is left over to be drawn
        // as ready to turn red.
        new_prowler_stars.set_stars(PROWLER_COLLECTION_MANAGER.get().get_max_star_rank(), content.min_stars, after.red_stars, after.red_stars, display_red_stars: true);

        // Zip stops at the shorter list, so a label without a subject keeps the text it had.
        foreach (var (label, subject) in categories.Zip(content.subjects))
            label.Text = QUESTIONS_STYLE.SUBJECT_DISPLAYED_STRINGS[(int)subject];
    }

    void show_growth()
    {
        var is_rank_up = prowler_state == PROWLER_STATE.PROWLER_RANK_UP;
        var is_before_round = prowler_state == PROWLER_STATE.PROWLER_INSITU_LEVEL_UP;
        show_panel(growth_panel);
        UTILITIES.set_object_visible(growth_stars, is_rank_up);
        UTILITIES.set_object_visible(new_star, is_rank_up);
        UTILITIES.set_object_visible(level, !is_rank_up);

        if (is_rank_up)
            show_new_star();

        // Rows are filled even when hidden; what is seen depends on the visibility set around
        // them.
        level.show(before.level, after.level);
        power.show(get_power(before), get_power(after));

        foreach (var row in new[] { high_offer, middle_offer, low_offer })
            UTILITIES.set_object_visible(row, !is_before_round);

        // Before a round the level, the power and one offer take the place of the longer list, so
        // the rows get their own arrangement on a separate layer.
        if (is_before_round)
            UTILITIES.play_anim(animator, THREE_ROWS_ANIM, layer: ROWS_LAYER);

        UTILITIES.set_object_visible(level_up_offer, is_before_round);
        level_up_offer.show(before.offer, after.offer);
        show_offers();
    }

    void show_offers()
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        var old_offers = collection.get_average_offers(before.level, before.stars, before.red_stars);
        var new_offers = collection.get_average_offers(after.level, after.stars, after.red_stars);
        high_offer.show(old_offers.high, new_offers.high);
        middle_offer.show(old_offers.middle, new_offers.middle);
        low_offer.show(old_offers.low, new_offers.low);
    }

    void show_new_star()
    {
        // Counts from zero: a prowler with 3 stars gets its new one at index 3, while a promotion
        // from 1 red star turns the star at index 1.
        var place = is_promotion ? before.red_stars : before.stars;
        // Draws the row as it was before. The new red count is passed as the possible one, so that
        // a row with empty red stars marks the star about to turn.
        growth_stars.set_stars(
            PROWLER_COLLECTION_MANAGER.get().get_max_star_rank(), before.stars, before.red_stars, after.red_stars, display_red_stars: true);
        new_star.Picture = is_promotion ? growth_stars.red_star_sprite : growth_stars.star_sprite;
        // Measured from the middle of the row. With five stars the middle index is 2, so index 3
        // lies at 37 and index 0 at -74. The height is kept.
        new_star.Placement.AnchoredPosition = new Vector2(STAR_DISTANCE * (place - growth_stars.stars.Length / 2), new_star.Placement.AnchoredPosition.Y);
    }

    void show_panel(Node shown)
    {
        foreach (var panel in new[] { new_prowler_panel, growth_panel })
            UTILITIES.set_object_visible(panel, panel == shown);
    }

    static int get_power(GROWTH growth) =>
        PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(growth.level, growth.stars, growth.red_stars);
}
