using static Kelvo.Game.TUTORIAL_DATA;
using static Kelvo.Game.TUTORIAL_ID;

namespace Kelvo.Game;

/// <remarks>The first time, the player is shown how a level is chosen, and then how it is bought.</remarks>
public partial class PROWLER_LEVELLING
{
    public TUTORIAL_POPUP lesson_of_plus_button = null!;
    public TUTORIAL_POPUP lesson_of_apply_button = null!;

    /// <summary>Each time that the screen has appeared.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (plus_button.Interactable && can_show_tutorial(TUT27_PLUS_BUTTON) && PROWLER_COLLECTION_MANAGER.get().able_to_do_first_levelling())
            PROWLER_LESSONS.show(lesson_of_plus_button, TUT27_PLUS_BUTTON);
    }

    void continue_lesson()
    {
        PROWLER_LESSONS.dismiss(lesson_of_plus_button);

        if (levels!.is_affordable && have_seen_tutorial(TUT27_PLUS_BUTTON) && can_show_tutorial(TUT28_LEVELLING_UP_PROWLER))
            PROWLER_LESSONS.show(lesson_of_apply_button, TUT28_LEVELLING_UP_PROWLER);
    }

    void end_lessons()
    {
        PROWLER_LESSONS.dismiss(lesson_of_plus_button);
        PROWLER_LESSONS.dismiss(lesson_of_apply_button);
    }
}
