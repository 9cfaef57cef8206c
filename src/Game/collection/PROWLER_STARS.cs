using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The stars of a prowler, in front of the slots for those that it can still get. They turn red one by one.</summary>
public class PROWLER_STARS : Component
{
    public Image[] stars = [];
    public Image[] star_slots = [];

    /// <summary>The light around a red star; not every row has it.</summary>
    public Node[] red_star_flares = [];
    public bool show_empty_red_stars;

    public Picture? star_sprite;
    public Picture? red_star_sprite;

    /// <summary>A star that can turn red next.</summary>
    public Picture? red_star_ready;
    public Picture? empty_star_sprite;
    public Picture? empty_red_star_sprite;

    /// <summary>How the row stands until it is set.</summary>
    public int first_stars;
    public int first_red_stars;

    /// <summary>A prowler that is not owned shows only the places for its stars.</summary>
    public void show(PROWLER_ITEM item, bool display_red_stars = true) => set_stars(
        PROWLER_COLLECTION_MANAGER.get().get_max_star_rank(),
        item.prowler_found ? item.prowler_stars_current : 0,
        item.prowler_red_stars_current,
        item.prowler_empty_red_stars,
        display_red_stars || !item.prowler_found);

    /// <param name="empty_stars">How many stars the prowler can have in all.</param>
    /// <param name="empty_red_stars">How many of them may turn red.</param>
    public void set_stars(int empty_stars, int yellow_stars, int red_stars, int empty_red_stars, bool display_red_stars)
    {
        hide_red_star_flares();
        show_stars(stars, yellow_stars);
        show_stars(star_slots, empty_stars);

        if (!display_red_stars)
            return;

        set_red_stars(stars, red_stars, red_star_sprite, star_sprite, stars.Length, do_red_star_glow: true);

        if (!show_empty_red_stars)
            return;

        set_red_stars(star_slots, empty_red_stars, empty_red_star_sprite, empty_star_sprite, star_slots.Length, do_red_star_glow: false);

        var num_promotable = Math.Min(empty_red_stars, yellow_stars);
        if (red_stars < num_promotable)
            set_red_stars(stars, red_stars, red_star_sprite, red_star_ready, num_promotable, do_red_star_glow: true);
    }

    public static void show_stars(Image[] star_array, int num_stars)
    {
        for (var i = 0; i < star_array.Length; i++)
            UTILITIES.set_object_visible(star_array[i], i < num_stars);
    }

    public void set_red_stars(
        Image[] star_array, int num_red_stars, Picture? red_sprite, Picture? normal_sprite, int max_num, bool do_red_star_glow)
    {
        if (!PROWLER_COLLECTION_MANAGER.get().red_stars_active())
            return;

        for (var i = 0; i < Math.Min(max_num, star_array.Length); i++)
        {
            var is_red = i < num_red_stars;
            star_array[i].Picture = is_red ? red_sprite : normal_sprite;

            if (is_red && do_red_star_glow && i < red_star_flares.Length)
                UTILITIES.show_object(red_star_flares[i]);
        }
    }

    public void hide_red_star_flares()
    {
        foreach (var flare in red_star_flares)
            UTILITIES.hide_object(flare);
    }

    protected override void OnCreated()
    {
        show_stars(stars, first_stars);

        foreach (var star in stars.Take(first_red_stars))
            star.Picture = red_star_sprite;
    }
}
