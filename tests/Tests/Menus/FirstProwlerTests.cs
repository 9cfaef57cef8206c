/*
 * Plays the choice of the first case, from the hidden button at home to the fade to black.
 * OpenSelection brings a player who has seen only the welcome to the screen, and the tests press
 * cases while replies are lost or refused. Cases reads the inventory the game holds, to show how
 * many cases have really come.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

/// <summary>From home to the case in which the first prowler sleeps.</summary>
public class FirstProwlerTests : PlayedMenus
{
    static FIRST_PROWLER_SELECTION Selection => Menus.first_prowler_selection.obj;

    static IEnumerable<string> Cases =>
        BACKEND_MANAGER.get().inventory_view!.Items.Keys.Where(id => id.StartsWith(LOOTBOX_CONTENT.ID_PREFIX, StringComparison.Ordinal));

    [Theory]
    [InlineData(0, "UK", ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER)]
    [InlineData(1, "US", ACHIEVEMENT_ID.ACH2_WIN_PROWLES_US_STARTER)]
    [InlineData(2, "AU", ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER)]
    public void The_chosen_case_comes_once_and_decides_which_prowler_is_the_second(int choice, string region, ACHIEVEMENT_ID goal)
    {
        OpenSelection();
        Backend.LostReplies = 1;

        Click(Selection.case_buttons[choice].Node);
        // Another case is pressed at once, with % 3 leading from the last back to the first. The
        // first press must win, even though a reply is lost.
        Click(Selection.case_buttons[(choice + 1) % 3].Node);
        WaitUntil(Menus.has_faded_to_black);

        Assert.EndsWith($"starter_case_{region}", Assert.Single(Cases), StringComparison.OrdinalIgnoreCase);
        // The general id is asked for and the goal of the chosen region comes back.
        Assert.Equal(goal, ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES).id);
        Assert.True(TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT4_YOUR_FIRST_PROWLER));
    }

    [Fact]
    public void Who_gets_no_case_can_choose_again()
    {
        OpenSelection();
        // The service refuses the case, so the tutorial must stay unseen and the screen must take
        // another press.
        Backend.FixedReplies["add_first_prowler_case"] = """{ "code": 3 }""";
        Click(Selection.case_buttons[0].Node);
        WaitUntil(() => Errors.Any());

        Assert.Equal("", Document.starter_case_region);
        Assert.False(TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT4_YOUR_FIRST_PROWLER));

        // From here on the service answers for itself again.
        Backend.FixedReplies.Clear();
        Click(Selection.case_buttons[0].Node);
        WaitUntil(Menus.has_faded_to_black);
        Assert.Single(Cases);
    }

    /// <summary>By somebody who has played a round and owns nobody to play against.</summary>
    void OpenSelection()
    {
        SignIn();
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT0_WELCOME);
        OpenSignedIn();
        Home.our_button_pressed(Home.hidden_first_prowler_selection_button);
        WaitUntil(() => Selection.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
