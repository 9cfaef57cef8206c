/*
 * Fills one card of the collection from a PROWLER_ITEM and reports a click on it by id. init runs
 * the base card's setup, keeps the id, and then derives the animation, indicator, stars or note,
 * and bar from the item's flags. The card doesn't follow later changes by itself: it shows what
 * the item held at the last init.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void PROWLER_DETAIL_CLICKED_DELEGATE(string prowler_id);

/// <summary>The card of a prowler in the collection, owned or not, and whether something can be done with it.</summary>
public class PROWLER_ENTRY : PROWLER_CARD
{
    public const string FOUND_ANIM = "Found";
    public const string RANK_UP_ANIM = "RankUp";
    public const string PROMOTE_ANIM = "Promote";
    public const string MISSING_ANIM = "Missing";
    public const string UNLOCK_ANIM = "Unlock";

    /// <summary>Stands in the place of the stars where there are none.</summary>
    public Node note = null!;
    public PROGRESS_BAR progress_bar = null!;
    public Animator prowler_animator = null!;
    public INDICATOR unlock_or_powerup = null!;
    public Node favourite_prowler = null!;

    /// <summary>Written on the bar of a prowler that needs no more pieces.</summary>
    public LocalisedText bar_override_ls = null!;

    public static readonly SIGNAL<PROWLER_DETAIL_CLICKED_DELEGATE> prowler_detail_clicked_delegate = new();

    /// <summary>
    /// Empty until init has run; a click sends whatever is held here.
    /// </summary>
    public string prowler_id { get; private set; } = "";

    public override void init(PROWLER_ITEM item)
    {
        base.init(item);
        prowler_id = item.id;

        UTILITIES.set_object_visible(favourite_prowler, item.original_favorite_flag);
        UTILITIES.play_anim(prowler_animator, get_anim(item), layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
        unlock_or_powerup.setup(item.can_unlock || item.can_rank_up ? 1 : 0);
        show_note(item);
        show_pieces(item);
    }

    public void prowler_detail_clicked() => prowler_detail_clicked_delegate.raise?.Invoke(prowler_id);

    /// <summary>
    /// The order matters. A prowler that can be unlocked isn't owned yet either, so UNLOCK_ANIM
    /// must be tried before MISSING_ANIM or it would never show. Promotion goes before a rank-up,
    /// as on the main button of the detail page.
    /// </summary>
    static string get_anim(PROWLER_ITEM item) => item switch
    {
        { can_unlock: true } => UNLOCK_ANIM,
        { prowler_found: false } => MISSING_ANIM,
        { can_promote: true } => PROMOTE_ANIM,
        { can_rank_up: true } => RANK_UP_ANIM,
        _ => FOUND_ANIM,
    };

    /// <summary>
    /// Shows either the stars or the note, never both. A prowler that isn't owned but has 2 empty
    /// red stars still shows stars; with 0 it gets the note.
    /// </summary>
    void show_note(PROWLER_ITEM item)
    {
        var has_stars = item.prowler_found || item.prowler_empty_red_stars > 0;
        UTILITIES.set_object_visible(prowler_stars, has_stars);
        UTILITIES.set_object_visible(note, !has_stars);
    }

    /// <summary>
    /// A full bar, 1 of 1, stands for an owned prowler at the highest star rank. Ownership is
    /// tested too, because one that isn't owned carries its min_stars and still has to show its
    /// pieces, such as 30 of 50.
    /// </summary>
    void show_pieces(PROWLER_ITEM item)
    {
        if (item.prowler_found && item.has_all_stars)
            progress_bar.set_bar_level(1, 1, bar_override_ls.Text);
        else
            progress_bar.set_bar_level(item.bar_min, item.bar_max);
    }
}
