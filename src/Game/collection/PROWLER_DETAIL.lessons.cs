using static Kelvo.Game.TUTORIAL_DATA;
using static Kelvo.Game.TUTORIAL_ID;

namespace Kelvo.Game;

/// <remarks>The steps of the tutorial that point at a button. They come only when it does what they say, and can be paid.</remarks>
public partial class PROWLER_DETAIL
{
    public TUTORIAL_POPUP lesson_of_main_button = null!;
    public TUTORIAL_POPUP lesson_of_level_button = null!;

    /// <summary>The first red star has been used, and the player doesn't know yet where others come from.</summary>
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> show_red_star_case_popup = new();

    /// <summary>Each time that the page has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (KELVO_SAVE_MANAGER.get().player_cash >= cost && find_due_lesson() is { } lesson)
            PROWLER_LESSONS.show(lesson_of_main_button, lesson);
        else if (is_levelling_explained_here())
            PROWLER_LESSONS.show(lesson_of_level_button, TUT26_LEVEL_UP_BUTTON);
        else if (item.prowler_found && have_seen_tutorial(TUT64_RED_STAR_PROMOTE_CONTINUE) && can_show_tutorial(TUT65_RED_STAR_SHOP))
            show_red_star_case_popup.raise?.Invoke();
    }

    bool is_levelling_explained_here() =>
        item.prowler_found
        && have_seen_tutorial(TUT25_FIRST_PROWLER)
        && can_show_tutorial(TUT26_LEVEL_UP_BUTTON)
        && PROWLER_COLLECTION_MANAGER.get().able_to_do_first_levelling();

    TUTORIAL_ID? find_due_lesson() => action switch
    {
        ACTION.UNLOCK when can_show_tutorial(TUT6B_PROWLER_UNLOCK) => TUT6B_PROWLER_UNLOCK,
        ACTION.UNLOCK when can_show_tutorial(TUT18_PROWLER_UNLOCK) => TUT18_PROWLER_UNLOCK,
        ACTION.RANK_UP when have_seen_tutorial(TUT46_PROWLER_THAT_CAN_BE_RANKED_UP) && can_show_tutorial(TUT47_RANK_UP) => TUT47_RANK_UP,
        ACTION.PROMOTE when have_seen_tutorial(TUT62_RED_STAR_PROMOTE_POPUP) && can_show_tutorial(TUT63_RED_STAR_PROMOTE_BUTTON) =>
            TUT63_RED_STAR_PROMOTE_BUTTON,
        _ => null,
    };
}
