/*
 * Connects the static signals of the screens to the manager's handlers when it is enabled. A
 * screen only raises its signal with the popup, two optional callbacks and a number, and needs no
 * reference to the manager. Requests to show and to dismiss a step end in one handler each,
 * whichever screen they come from. The popups' own signals come back the same way, so the manager
 * also learns when a step has gone.
 */
namespace Kelvo.Game;

/// <remarks>Where the requests come from: each screen with steps has its own event.</remarks>
public partial class TUTORIAL_MANAGER
{
    /// <summary>
    /// A new screen with steps needs its own line here, or this manager never hears its requests.
    /// </summary>
    protected override void OnEnabled()
    {
        GAMEPLAY_SCREEN.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        RESULTS_MENU.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        // Only some screens can withdraw a step. Such a signal carries the step's id and whether
        // it goes at once, not the popup itself.
        RESULTS_MENU.dismiss_tutorial_popup_delegate.listen(this, dismiss_tutorial_popup);
        KELVO_BOTTOM_BAR.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        MAIN_MENU.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        MAP.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        STAGE_SELECTION.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        KELVO_ACHIEVEMENTS_LIST.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        KELVO_ACHIEVEMENTS_LIST.dismiss_tutorial_popup_delegate.listen(this, dismiss_tutorial_popup);
        DAILY_GOALS_SCREEN.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        PROWLER_READY_POPUP.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        PROWLER_READY_POPUP.dismiss_tutorial_popup_delegate.listen(this, dismiss_tutorial_popup);
        ONE_QUESTION_SHOOTOUT.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        LEADERBOARD_POPUP.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        LOOTBOX_OPEN.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        BATTLE_PASS_MENU.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        EVENTS.events_show_tutorial.listen(this, show_tutorial_popup);
        MILESTONE_GROUPS.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        SHOP_MENU.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        // This popup passes null for both callbacks and GLOBAL.INVALID_INT as the number, so the
        // handler has to accept requests without them.
        NEW_STAGE_POPUP.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        NEW_STAGE_POPUP.dismiss_tutorial_popup_delegate.listen(this, dismiss_tutorial_popup);
        PLAYER_STATS_POPUP.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        PROWLER_LESSONS.show_tutorial_popup_delegate.listen(this, show_tutorial_popup);
        PROWLER_LESSONS.dismiss_tutorial_popup_delegate.listen(this, dismiss_tutorial_popup);

        // These two come from the steps and not from a screen. Vanishing and being destroyed are
        // heard separately, since a popup can be destroyed along with its screen without having
        // played its way out.
        TUTORIAL_POPUP.tutorial_popup_disappear_finished_delegate.listen(this, tutorial_popup_disappeared);
        TUTORIAL_POPUP.tutorial_popup_destroyed_delegate.listen(this, tutorial_popup_destroyed);
    }
}
