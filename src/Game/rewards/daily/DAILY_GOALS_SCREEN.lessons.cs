/*
 * Shows the tutorial popups that belong to the goals screen, one after another. When interaction
 * is enabled the general lesson comes first and its finish callback leads to the lesson of a
 * claimable goal; if the general one can't be shown, the goal's lesson is tried at once. Claiming
 * the battle pass goal starts a routine that later points to the battle pass button. Popups are
 * requested through one static signal and hidden directly.
 */
using System.Collections;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public delegate void DAILY_GOALS_SCREEN_SHOW_TUTORIAL_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>What newcomers are told here: first of the goals, later of the pass.</remarks>
public partial class DAILY_GOALS_SCREEN
{
    public TUTORIAL_POPUP tut33_daily_goals = null!;
    public TUTORIAL_POPUP tut33a_player_xp = null!;
    public TUTORIAL_POPUP tut74_battlepass_tokens = null!;
    public TUTORIAL_POPUP tut75_battlepass_button = null!;

    public static readonly SIGNAL<DAILY_GOALS_SCREEN_SHOW_TUTORIAL_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>
    /// True only for the two lessons that pick out a row; the general one and the one for the
    /// battle pass button don't count.
    /// </summary>
    bool is_explaining_goal =>
        TUTORIAL_MANAGER.is_tutorial_popup_active(tut33a_player_xp.tutorial_id)
        || TUTORIAL_MANAGER.is_tutorial_popup_active(tut74_battlepass_tokens.tutorial_id);

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (TUTORIAL_DATA.can_show_tutorial(tut33_daily_goals.tutorial_id))
            show_lesson(tut33_daily_goals, show_lesson_of_goal);
        else
            show_lesson_of_goal();
    }

    /// <summary>For the chosen goal.</summary>
    public void claim_button_pressed()
    {
        tut74_battlepass_tokens.hide_popup_immediately();

        // The routine yields before it first looks at is_claiming, so the claim below has been
        // called by then.
        if (bottom_achievement_list_entry.achievement.id == ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED)
            StartRoutine(lead_to_battle_pass());

        bottom_achievement_list_entry.claim_button_pressed();
    }

    protected override void OnDisabled()
    {
        foreach (var lesson in new[] { tut33_daily_goals, tut33a_player_xp, tut74_battlepass_tokens, tut75_battlepass_button })
            lesson.hide_popup_immediately();

        base.OnDisabled();
    }

    void show_lesson_of_goal()
    {
        // At most one lesson comes of this: the tokens are tried only if the player XP lesson was
        // not shown. TUT73 is marked as seen only together with the tokens lesson.
        if (!explain(tut33a_player_xp, ACHIEVEMENT_ID.DAILY13_ACHIEVEMENT_HUNTER) && explain(tut74_battlepass_tokens, ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED))
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT73_BATTLEPASS_DAILY_GOALS);
    }

    /// <summary>Chooses the goal, so that its rewards are seen, and lifts it out of the dark.</summary>
    bool explain(TUTORIAL_POPUP lesson, ACHIEVEMENT_ID id)
    {
        if (!TUTORIAL_DATA.can_show_tutorial(lesson.tutorial_id)
            || rows.FirstOrDefault(row => row.achievement.id == id && row.achievement.is_ready_to_claim()) is not { } row)
        {
            return false;
        }

        select(row);
        lesson.add_extra_highlight_canvas(row.Node.Get<Canvas>()!);
        show_lesson(lesson, null);
        return true;
    }

    /// <summary>When the tokens have been seen arriving.</summary>
    IEnumerator lead_to_battle_pass()
    {
        do
            yield return null;
        while (bottom_achievement_list_entry.is_claiming || battlepass_status_display.is_animating_bar());

        // A goal that is still active after the wait gets no lesson about the button.
        if (!get_achievement(ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED).is_active())
            show_lesson(tut75_battlepass_button, null);
    }

    static void show_lesson(TUTORIAL_POPUP lesson, Action? finished) =>
        show_tutorial_popup_delegate.raise?.Invoke(lesson, finished, null, GLOBAL.INVALID_INT);
}
