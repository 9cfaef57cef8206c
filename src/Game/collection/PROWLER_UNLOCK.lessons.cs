using Kelvo.Engine.Animation;
using static Kelvo.Game.TUTORIAL_ID;

namespace Kelvo.Game;

/// <remarks>
/// What is celebrated for the first time is also explained. Until then the show can be neither skipped nor left.
/// </remarks>
public partial class PROWLER_UNLOCK
{
    /// <summary>Explains who has come, and leaves its face and its name free.</summary>
    public TUTORIAL_POPUP introduction = null!;

    /// <summary>Explains what has grown.</summary>
    public TUTORIAL_POPUP explanation = null!;

    /// <summary>Points at the way on.</summary>
    public TUTORIAL_POPUP way_on = null!;

    static readonly LESSON[] lessons =
    [
        new(TUT6B_PROWLER_UNLOCK, TUT6C_ONE_STAR_PROWLER, TUT7_CONGRATULATIONS, is_about_unlocks: true),
        new(TUT18_PROWLER_UNLOCK, TUT18B_TWO_STAR_PROWLER, TUT19_PROWLER_CONTINUE, is_about_unlocks: true),
        new(TUT28_LEVELLING_UP_PROWLER, TUT29_HIGHER_OFFERS, TUT30_CONTINUE_BUTTON),
        new(TUT63_RED_STAR_PROMOTE_BUTTON, TUT64_RED_STAR_PROMOTE_CONTINUE, TUT64_RED_STAR_PROMOTE_CONTINUE),
    ];

    /// <param name="led_here">The step that has sent the player here.</param>
    /// <param name="explanation">The same as the way on where there is nothing to explain.</param>
    /// <param name="is_about_unlocks">Others are about a prowler that has grown. Who was led to one may do the other first.</param>
    record LESSON(TUTORIAL_ID led_here, TUTORIAL_ID explanation, TUTORIAL_ID way_on, bool is_about_unlocks = false)
    {
        public bool is_due => TUTORIAL_DATA.have_seen_tutorial(led_here) && TUTORIAL_DATA.can_show_tutorial(explanation);
    }

    /// <summary>The player has seen it all.</summary>
    [CalledByAnimation]
    public void show_lesson()
    {
        if (find_lesson() is not { } lesson)
            return;

        if (lesson.explanation == lesson.way_on)
            show_way_on(lesson);
        else
            PROWLER_LESSONS.show(is_unlock ? introduction : explanation, lesson.explanation, () => show_way_on(lesson));
    }

    bool should_disable_continue_button_for_tutorial() => find_lesson() != null;

    LESSON? find_lesson() => Array.Find(lessons, lesson => lesson.is_about_unlocks == is_unlock && lesson.is_due);

    void show_way_on(LESSON lesson)
    {
        continue_button.Interactable = true;
        UTILITIES.show_object(continue_button);

        if (TUTORIAL_DATA.can_show_tutorial(lesson.way_on))
            PROWLER_LESSONS.show(way_on, lesson.way_on);
    }

    void end_lessons()
    {
        PROWLER_LESSONS.dismiss(way_on);

        if (prowler_state == PROWLER_STATE.PROWLER_LEVEL_UP)
            PROWLER_COLLECTION_MANAGER.mark_optional_prowler_levelling_tutorials_as_seen();
    }
}
