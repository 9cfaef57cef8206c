using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public delegate void KELVO_ACHIEVEMENTS_LIST_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

public delegate void PROWLER_ACHIEVEMENTS_LIST_TUTORIAL_DISMISS_POPUP_DELEGATE(TUTORIAL_ID tutorial_id, bool immediate);

/// <summary>The list of goals of this game. It leads newcomers to the reward that brings their second prowler.</summary>
public class KELVO_ACHIEVEMENTS_LIST : ACHIEVEMENTS_LIST
{
    public TUTORIAL_POPUP tut16_collect_achievements = null!;

    public static readonly SIGNAL<KELVO_ACHIEVEMENTS_LIST_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<PROWLER_ACHIEVEMENTS_LIST_TUTORIAL_DISMISS_POPUP_DELEGATE> dismiss_tutorial_popup_delegate = new();

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (TUTORIAL_DATA.can_show_tutorial(tut16_collect_achievements.tutorial_id)
            && PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count <= 1
            && find_starter_goal() is { achievement: var goal } entry
            && goal.is_ready_to_claim())
        {
            show_collect_lesson(entry.claim_visibility!);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ACHIEVEMENT_LIST_ENTRY.collect_reward_delegate.listen(
            this, _ => dismiss_tutorial_popup_delegate.raise?.Invoke(tut16_collect_achievements.tutorial_id, immediate: true));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        tut16_collect_achievements.hide_popup_immediately();
    }

    /// <summary>None for players whose first prowler came from nowhere in particular.</summary>
    ACHIEVEMENT_LIST_ENTRY? find_starter_goal() => entries.FirstOrDefault(entry => entry.achievement.id < 0);

    // What can be claimed shines by itself. From now on nobody has to be led here.
    void show_collect_lesson(Node claim_button)
    {
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT15_ACHIEVEMENTS);
        tut16_collect_achievements.extra_highlight_canvases = [claim_button.Get<Canvas>()!];
        show_tutorial_popup_delegate.raise?.Invoke(tut16_collect_achievements, null, null, GLOBAL.INVALID_INT);
    }
}
