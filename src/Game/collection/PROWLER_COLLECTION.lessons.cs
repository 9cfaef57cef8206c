using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>What comes up by itself when the collection has appeared: the first card that can have a star, or pieces to spare.</remarks>
public partial class PROWLER_COLLECTION
{
    /// <summary>How far the tip of the arrow reaches into the card.</summary>
    const float ARROW_DEPTH = 60;

    /// <summary>From the lower half of the screen the one who explains makes room.</summary>
    static readonly Vector2 ABOVE_LOWER_CARDS = new(0, 700);

    public TUTORIAL_POPUP tut46_prowler_that_can_be_ranked_up = null!;

    EXCESS_PIECE_CONVERSION_POPUP? excess_piece_conversion_popup;

    /// <summary>Each time that the screen has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (TUTORIAL_MANAGER.any_active_popup)
            return;

        if (find_card_of_lesson() is { } card)
            show_lesson(card);
        else if (PROWLER_COLLECTION_MANAGER.get().any_prowler_has_excess_pieces())
            excess_piece_conversion_popup?.show();
    }

    protected override void OnDisabled()
    {
        PROWLER_LESSONS.dismiss(tut46_prowler_that_can_be_ranked_up);
        base.OnDisabled();
    }

    PROWLER_ENTRY? find_card_of_lesson() =>
        TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT45_PROWLER_RANK_UP)
        && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT46_PROWLER_THAT_CAN_BE_RANKED_UP)
            ? entries.ElementAtOrDefault(prowler_collection_list.FindIndex(item => item.can_rank_up))
            : null;

    void show_lesson(PROWLER_ENTRY card)
    {
        var lesson = tut46_prowler_that_can_be_ranked_up;
        scroll_view.Offset = new Vector2(0, Math.Min(-card.Placement.AnchoredPosition.Y, scroll_view.Range.Y));

        var upper_edge = card.Placement.SceneCentre + new Vector2(0, card.Placement.Height / 2);
        lesson.tutorial_arrow!.Placement.ScenePosition = upper_edge - new Vector2(0, ARROW_DEPTH);
        lesson.prowler_info!.Placement.Shift = card.Placement.SceneCentre.Y > 0 ? Vector2.Zero : ABOVE_LOWER_CARDS;
        lesson.extra_highlight_canvases = [card.Node.Get<Canvas>()!];
        PROWLER_LESSONS.show(lesson, TUTORIAL_ID.TUT46_PROWLER_THAT_CAN_BE_RANKED_UP);
    }
}
