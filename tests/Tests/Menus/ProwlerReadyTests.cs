/*
 * Checks when the popup about a ready prowler appears, for whom, and what is remembered of the
 * answer. The tests give pieces or prowlers to the account, ask for the check themselves and
 * answer by clicking. The check returns whether it has announced somebody. The manager remembers
 * who has been announced, and some tests delete that memory to imitate a restart.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class ProwlerReadyTests : PlayedMenus
{
    const string Drusk = "items.prowlers.Drusk";
    const string Brammock = "items.prowlers.Brammock";
    const string Zesska = "items.prowlers.Zesska";

    /// <summary>
    /// Filled by the popup's closing delegate. Since Answer clicks twice, an answer that was
    /// reported twice would show up here.
    /// </summary>
    readonly List<(bool UnlockPressed, string Prowler)> answers = [];

    static PROWLER_READY_POPUP Popup => Menus.prowler_ready_popup.obj;

    [Fact]
    public void Each_prowler_with_all_its_pieces_is_announced_once_and_one_after_the_other()
    {
        OpenMenusAsOldHand();
        PROWLER_READY_POPUP.prowle_ready_popup_closed_delegate.add((unlock_pressed, prowler) => answers.Add((unlock_pressed, prowler)));
        GivePieces("Drusk", 10);
        GivePieces("Brammock", 30);
        // One piece short of the thirty that are needed, so Zesska stays out until the last one is
        // given below.
        GivePieces("Zesska", 29);
        // An owned prowler lets the popup be refused; without one it has no close button.
        GiveProwler("items.prowlers.Vorrak");

        Assert.True(Check());
        // Nobody else is announced while the popup is open: Brammock or Drusk, whoever is left,
        // has to wait for the answer.
        Assert.False(Check());
        Answer(Popup.unlock_button_label.Node);
        Assert.True(Check());
        Answer(Popup.Node.Find("panel")!.Find("close")!);
        Assert.False(Check());
        GivePieces("Zesska", 1);
        // Both have been announced already, one accepted and one refused, and naming them does not
        // bring them back.
        Assert.False(Check(Drusk, Brammock));
        Assert.True(Check(Zesska));

        // Only the answers have a fixed order, unlock first and close second. Which prowler comes
        // first is left open, so the names are compared sorted below.
        Assert.Equal([(true, answers[0].Prowler), (false, answers[1].Prowler)], answers);
        Assert.Equal([Brammock, Drusk], answers.Select(answer => answer.Prowler).Order());
    }

    [Fact]
    public void Who_has_not_answered_is_reminded_after_a_restart_and_who_has_refused_is_not()
    {
        OpenMenusAsOldHand();
        GiveProwler("items.prowlers.Vorrak");
        GivePieces("Drusk", 10);

        Assert.True(Check());
        Popup.hide();
        WaitUntil(() => !Popup.is_popup_active);
        // Deleting the memory of the announcement stands for the restart. The popup was hidden
        // without an answer, so the reminder is still due; after the refusal further down, the
        // same deletion brings nothing back.
        PROWLER_COLLECTION_MANAGER.get().remove_prowler_unlock_popup_check(Drusk);
        Assert.True(PROWLER_READY_POPUP.remind_of_ready_prowler());
        Answer(Popup.Node.Find("panel")!.Find("close")!);
        PROWLER_COLLECTION_MANAGER.get().remove_prowler_unlock_popup_check(Drusk);
        Assert.False(PROWLER_READY_POPUP.remind_of_ready_prowler());
        Assert.False(Check());
    }

    [Fact]
    public void The_first_prowler_can_not_be_put_off()
    {
        OpenMenusAsOldHand();
        GivePieces("Drusk", 10);

        Assert.True(Check());
        Assert.False(Popup.close_button.IsActive);
    }

    [Fact]
    public void Who_gets_ready_outside_the_menus_is_announced_in_them_later()
    {
        OpenMenusAsOldHand();
        GivePieces("Drusk", 10);
        Popup.Node.Destroy();
        Step(1);

        // Without a popup nothing can be announced, and the prowler must not be marked as
        // announced either, or the later check in the menus would pass it over.
        Assert.False(Check());
        Assert.False(PROWLER_COLLECTION_MANAGER.get().prowler_unlock_popup_check(Drusk));
    }

    [Fact]
    public void A_red_star_is_announced_for_an_owned_prowler_that_has_none()
    {
        OpenMenusAsOldHand();
        Assert.False(CheckRedStar());
        GiveProwler(Drusk);
        Assert.False(CheckRedStar());
        // Neither a missing prowler nor an owned one without empty red stars is announced; these
        // three make the difference, and their number is what the label shows.
        Give(account => account.Items.Find(Drusk)!.Set(PROWLER_CONTENT.EMPTY_RED_STARS_KEY, 3));

        Assert.True(CheckRedStar());
        Assert.Equal("3", Popup.red_star_label.Text);

        static bool CheckRedStar() => PROWLER_READY_POPUP.prowler_ready_popup_check([Drusk], check_red_star_promote: true);
    }

    /// <summary>After a long absence the menus begin anew, whatever was open.</summary>
    [Fact]
    public void An_answer_leads_nobody_out_of_a_case_that_went_with_the_old_menus()
    {
        OpenMenusAsOldHand();
        GiveProwler("items.prowlers.Vorrak");
        Give(account => account.Items.Add(LOOTBOX_CONTENT.ID_PREFIX + ".premium_case"));
        var cases = Menus.lootbox_open.obj;
        // Nothing is clicked to get here: the case that was given opens its screen by itself.
        WaitUntil(() => cases.lootbox_buy_button.Node.IsActive && cases.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(cases.lootbox_buy_button.Node);
        GivePieces("Drusk", 10);
        WaitUntil(() => cases.collect_button is { Node.IsActive: true, Interactable: true });
        Click(cases.collect_button.Node);
        WaitUntil(() => Popup.is_popup_active);

        // The popup is left unanswered, so that whatever waited for its answer belongs to the old
        // menus. The answer given below must not set that going and lead away from the main menu.
        GoHome();
        PROWLER_COLLECTION_MANAGER.get().remove_prowler_unlock_popup_check(Drusk);
        Assert.True(Check(Drusk));
        Answer(Popup.Node.Find("panel")!.Find("close")!);
        Step(60);

        Assert.Equal((MENUS_SCENE.STATE.MAIN_MENU, true), (MENUS_SCENE.current_state, Menus.interaction_is_enabled()));
    }

    /// <summary>
    /// Without names it passes null, and the check then looks for ready prowlers itself.
    /// </summary>
    static bool Check(params string[] prowlers) =>
        PROWLER_READY_POPUP.prowler_ready_popup_check(prowlers.Length == 0 ? null : prowlers, check_red_star_promote: false);

    void GivePieces(string prowler, int number) => Give(account => account.Wallet.Add(CURRENCIES.PROWLER_PIECES_PREFIX + prowler, number));

    void GiveProwler(string id) => Give(account =>
    {
        var prowler = account.Items.Add(id);
        prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
        prowler.Set(PROWLER_CONTENT.STARS_KEY, 2);
    });

    void Answer(Kelvo.Engine.Node button)
    {
        Step(60);
        Click(button);
        // The second click falls into the closing of the popup and must not count as another
        // answer.
        Click(button);
        WaitUntil(() => !F2P_POPUP.any_active_popup);
    }
}
