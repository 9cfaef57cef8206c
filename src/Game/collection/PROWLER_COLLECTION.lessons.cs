using System.Numerics;
using Kelvo.Engine.Drawing;
using static Kelvo.Game.TUTORIAL_ID;

namespace Kelvo.Game;

/// <remarks>What comes up by itself when the collection has appeared: a lesson about one of the cards, or pieces to spare.</remarks>
public partial class PROWLER_COLLECTION
{
    const int MAX_PROWLERS_TO_HIGHLIGHT_FOR_LEVELLING_TUTORIAL = 6;

    /// <summary>How far the tip of the arrow reaches into the card.</summary>
    const float ARROW_DEPTH = 60;

    /// <summary>From the lower half of the screen the one who explains makes room.</summary>
    static readonly Vector2 ABOVE_LOWER_CARDS = new(0, 700);

    public TUTORIAL_POPUP lesson_of_card = null!;

    EXCESS_PIECE_CONVERSION_POPUP? excess_piece_conversion_popup;

    /// <summary>Each time that the screen has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (TUTORIAL_MANAGER.any_active_popup)
            return;

        if (find_due_lesson() is var (lesson, cards))
            show_lesson(lesson, cards);
        else if (PROWLER_COLLECTION_MANAGER.get().any_prowler_has_excess_pieces())
            excess_piece_conversion_popup?.show();
    }

    protected override void OnDisabled()
    {
        PROWLER_LESSONS.dismiss(lesson_of_card);
        base.OnDisabled();
    }

    /// <returns>Each of the cards can be pressed; the first is pointed at.</returns>
    (TUTORIAL_ID id, PROWLER_ENTRY[] cards)? find_due_lesson()
    {
        if (can_follow(TUT24_LEVELLING_UP, TUT25_FIRST_PROWLER) && PROWLER_COLLECTION_MANAGER.get().able_to_do_first_levelling())
            return find_cards(TUT25_FIRST_PROWLER, item => item.prowler_found, MAX_PROWLERS_TO_HIGHLIGHT_FOR_LEVELLING_TUTORIAL);

        return can_follow(TUT45_PROWLER_RANK_UP, TUT46_PROWLER_THAT_CAN_BE_RANKED_UP)
            ? find_cards(TUT46_PROWLER_THAT_CAN_BE_RANKED_UP, item => item.can_rank_up, most: 1)
            : null;
    }

    static bool can_follow(TUTORIAL_ID led_here, TUTORIAL_ID next) =>
        TUTORIAL_DATA.have_seen_tutorial(led_here) && TUTORIAL_DATA.can_show_tutorial(next);

    (TUTORIAL_ID id, PROWLER_ENTRY[] cards)? find_cards(TUTORIAL_ID lesson, Func<PROWLER_ITEM, bool> is_meant, int most)
    {
        var meant = entries.Zip(prowler_collection_list).Where(card => is_meant(card.Second)).Select(card => card.First).Take(most).ToArray();
        return meant.Length > 0 ? (lesson, meant) : null;
    }

    void show_lesson(TUTORIAL_ID id, PROWLER_ENTRY[] cards)
    {
        var (lesson, card) = (lesson_of_card, cards[0]);
        scroll_view.Offset = new Vector2(0, Math.Min(-card.Placement.AnchoredPosition.Y, scroll_view.Range.Y));

        var upper_edge = card.Placement.SceneCentre + new Vector2(0, card.Placement.Height / 2);
        lesson.tutorial_arrow!.Placement.ScenePosition = upper_edge - new Vector2(0, ARROW_DEPTH);
        lesson.prowler_info!.Placement.Shift = card.Placement.SceneCentre.Y > 0 ? Vector2.Zero : ABOVE_LOWER_CARDS;
        lesson.extra_highlight_canvases = [.. cards.Select(each => each.Node.Get<Canvas>()!)];
        PROWLER_LESSONS.show(lesson, id);
    }
}
