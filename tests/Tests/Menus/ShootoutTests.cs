/*
 * Follows the one question shootout from the home button to the prize, and tests separately how
 * the subject of a prowler's next challenge is drawn. OpenMenusOn sets the clock, signs in an
 * account that owns four prowlers and opens the menus; OpenShootout then goes on to the screen,
 * whose entries are read afresh through Rows. The day chosen decides who is due: the 13th is a
 * Friday, the 15th a Sunday.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class ShootoutTests : PlayedMenus
{
    const int XpOfTenthLevel = 20_000;

    // Their days are Friday, Friday, Saturday and Monday.
    static readonly (string Name, int Stars)[] friends = [("Ombrine", 2), ("Quorrel", 3), ("Zesska", 2), ("Drusk", 1)];

    static ONE_QUESTION_SHOOTOUT Shootout => Menus.one_question_shootout.obj;

    static IEnumerable<OQS_ITEM> Rows => Shootout.dynamic_layout_group.Node.GetAllBelow<OQS_ITEM>();

    static Node HomeButton => Home.oqs_button_functions.Node.GetAllBelow<BASE_BUTTON>().Single().Node;

    static PURCHASED_POPUP Prize => Menus.purchased_popup.obj;

    /// <summary>
    /// On Friday the 13th Quorrel and Ombrine are due, the one with three stars before the one with
    /// two. On Sunday the 15th nobody is, so the list starts with Monday's Drusk and runs on
    /// through the week to Saturday's Zesska.
    /// </summary>
    [Theory]
    [InlineData(13, "Quorrel, Ombrine, Zesska, Drusk", 2)]
    [InlineData(14, "Zesska, Drusk, Quorrel, Ombrine", 1)]
    [InlineData(15, "Drusk, Quorrel, Ombrine, Zesska", 0)]
    [InlineData(16, "Drusk, Quorrel, Ombrine, Zesska", 1)]
    public void The_prowlers_of_the_day_come_first_then_those_of_the_next_days(int dayOfMarch, string order, int available)
    {
        OpenMenusOn(dayOfMarch);
        Assert.Equal(available, Home.oqs_button_functions.breadcrumbs.get_count());
        OpenShootout();

        Assert.Equal(order, string.Join(", ", Rows.Take(friends.Length).Select(row => row.prowler_name.Text)));
        // This count at the head of the list and the one over the whole list have to be equal,
        // which proves that no available row stands below another kind.
        Assert.Equal(available, Rows.TakeWhile(row => row is OQS_AVAILABLE_ITEM).Count());
        Assert.Equal((PROWLER_CONTENT_MANAGER.get().get_all_prowler_ids().Count, available), (Rows.Count(), Rows.OfType<OQS_AVAILABLE_ITEM>().Count()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_challenge_leads_into_a_round_about_the_subject_that_was_shown_and_a_prize_is_shown_once()
    {
        OpenMenusOn(13);
        OpenShootout();
        var row = Rows.OfType<OQS_AVAILABLE_ITEM>().First();
        // The first word of the description is the subject. The round has to ask about the same
        // one, whatever its case.
        var subject = row.next_available_desc.Text.Split(' ')[0];
        Click(row.challenge_button.Node);
        // A second click on the same button must not spoil the start of the round.
        Click(row.challenge_button.Node);
        WaitUntil(() => Round != "");

        var round = GAMEPLAY_DATA.get();
        Assert.Equal(("IndividualProwleParent", "items.prowlers.Quorrel", 150L), (Round, round.current_prowler_id, round.oqs_offer));
        Assert.Equal(subject, round.prowler_category, ignoreCase: true);
        Assert.NotEqual(round.oqs_active_subject, round.oqs_next_subject);

        // Pretends that the round was won. Result and game type are set before the menus load,
        // which then open on the shootout with the prize on show.
        ONE_QUESTION_SHOOTOUT.set_should_show_results(new() { player_won = true, reward_amount = 150, reward_currency = CURRENCIES.COUNTRY_CASE_ID });
        round.last_game_type = GAMEPLAY_DATA.GAME_TYPE.OQS_PROWLE;
        LoadMenus();
        WaitUntil(() => Prize.reward_content.GetBelow<DESCRIBE>() is { amount_tmp.Text: "150" });
        Assert.Equal(MENUS_SCENE.STATE.ONE_QUESTION_SHOOTOUT, MENUS_SCENE.current_state);

        Step(60);
        Click(Prize.only_button!.Node);
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);
        Click(Menus.top_bar.obj.back_button.obj.Node);
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        // The result must be used up by now. Sixty frames would give the prize time to appear
        // again if it were not.
        OpenShootout();
        Step(60);
        Assert.False(GENERIC_POPUP.any_active_popup);
    }

    [Fact]
    public void Beginners_are_told_when_it_opens()
    {
        OpenMenusAsOldHand();
        // No XP was added to this account, so the button brings up a message and the scene stays
        // where it is.
        Click(HomeButton);

        Assert.Contains("level 10", Menus.generic_popup.obj.body_text!.Text);
        Assert.Equal(MENUS_SCENE.STATE.MAIN_MENU, MENUS_SCENE.current_state);
    }

    [Fact]
    public void Its_goal_is_there_as_soon_as_somebody_is_due_wherever_the_player_is()
    {
        OpenMenusOn(15);
        var goal = ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY14_OQS_CHALLENGED);
        Assert.False(goal.is_active());

        Click(Menus.bottom_bar.obj.Node.Find("shop")!);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.SHOP);
        // Goes from Sunday to Monday, the day of Drusk, while the shop is open. The goal must
        // become active without a visit to the home menu.
        Host.Now += TimeSpan.FromDays(1);
        WaitUntil(goal.is_active);
    }

    /// <summary>On a Sunday nobody is due, and Zesska was the last.</summary>
    [Fact]
    public void Who_is_led_there_for_the_first_time_finds_somebody_to_challenge()
    {
        // These two lessons are left unshown, so that they come up. With them pending one row is
        // available on a Sunday, where otherwise there is none.
        OpenMenusOn(15, TUTORIAL_ID.TUT55_OQS_BUTTON, TUTORIAL_ID.TUT56_OQS);
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT55_OQS_BUTTON));
        OpenShootout();
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT56_OQS));

        Click(Rows.OfType<OQS_AVAILABLE_ITEM>().Single().challenge_button.Node);
        WaitUntil(() => Round != "");

        var round = GAMEPLAY_DATA.get();
        Assert.Equal("items.prowlers.Zesska", round.current_prowler_id);
        // Sends the start of the game by hand to see that the service accepts this prowler on a
        // day when it is not due. Afterwards the next subject has become its active one.
        var reply = Finish(new KelvoMicroserviceClient().oqs_game_start_1_1_4(
            new(round.current_prowler_id, round.oqs_active_subject, round.oqs_used_subjects, "", 0, round.oqs_next_subject), "1"));
        Assert.Equal(OQS_GAME_START_RESPONSE_CODE.SUCCESS, reply.code);
        Assert.Equal(round.oqs_next_subject, COLLECTED_PROWLER.get_prowler_active_subject(round.current_prowler_id));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_rank_of_a_prowler_shines_among_all_that_it_can_pay()
    {
        OpenMenusOn(13);
        OpenShootout();
        Rows.First().prowler_info_button_pressed();
        var rewards = Menus.oqs_prowler_info_popup.obj.dynamic_layout_group.Node.GetAllBelow<OQS_REWARDS>().ToArray();
        WaitUntil(() => rewards.All(reward => reward.reward_details.game_object_instantiated));

        Assert.Equal(["×100", "×125", "×150", "×175", "×200", "×250", "×300"], rewards.Select(reward => reward.reward_details.amount_tmp!.Text));
        // The first row on a Friday is Quorrel with three stars, hence the third amount, index 2.
        // That is ×150, the same as the offer when the challenge is taken.
        Assert.Equal([2], Enumerable.Range(0, rewards.Length).Where(i => rewards[i].reward_animator.IsIn(OQS_REWARDS.HIGHLIGHTED_ANIM)));
    }

    [Theory]
    [InlineData("", "", "TV", "", "HOBBIES, THEATRE")]
    [InlineData("TV", "", "HOBBIES", "", "THEATRE, TV")]
    [InlineData("TV", "HOBBIES", "THEATRE", "", "HOBBIES, TV")]
    [InlineData("TV", "HOBBIES", "THEATRE", "TV", "HOBBIES")]
    public void Next_time_a_prowler_asks_about_something_else_than_today_and_than_its_neighbours(string older, string newer, string today, string taken, string possible)
    {
        // Only today's subject and the taken ones are ruled out. The older and newer ones stay
        // possible: in the second case TV is the older one and still comes up. A hundred draws
        // make it practically certain that each possible subject is seen.
        var next = Enumerable.Range(0, 100).Select(_ => OQS_SUBJECTS.select_next_challenge_category(["TV", "HOBBIES", "THEATRE"], today, [older, newer], [taken]));

        Assert.Equal(possible, string.Join(", ", next.Distinct().Order()));
    }

    [Theory]
    [InlineData("TV", "", "THEATRE", "TV")]
    [InlineData("TV", "HOBBIES", "THEATRE", "TV")]
    [InlineData("TV", "HOBBIES", "TV", "THEATRE")]
    public void A_prowler_mostly_comes_back_to_what_it_asked_about_longer_ago(string older, string newer, string today, string usual)
    {
        // An even draw between the two subjects left would land near 500 and fail; the usual one
        // needs 55 to 75 percent. In the third case TV is both the older subject and today's, so
        // THEATRE, which is not in the history, is preferred to the newer HOBBIES.
        var next = Enumerable.Range(0, 1000).Select(_ => OQS_SUBJECTS.select_next_challenge_category(["TV", "HOBBIES", "THEATRE"], today, [older, newer], []));

        Assert.InRange(next.Count(subject => subject == usual), 550, 750);
    }

    /// <summary>
    /// The clock is set before signing in, and the account is filled before the menus open. Lessons
    /// that are named stay unshown; with none named, all count as shown.
    /// </summary>
    void OpenMenusOn(int dayOfMarch, params TUTORIAL_ID[] lessons)
    {
        Host.Now = new DateTimeOffset(2026, 3, dayOfMarch, 16, 0, 0, TimeSpan.Zero);
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(lessons);
        Give(account =>
        {
            // Without this XP the home button would only tell that the shootout opens at level 10.
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfTenthLevel);

            foreach (var (name, stars) in friends)
            {
                var prowler = account.Items.Add(PROWLER_CONTENT.ID_PREFIX + name);
                prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
                prowler.Set(PROWLER_CONTENT.STARS_KEY, stars);
            }
        });
        OpenSignedIn();
    }

    void OpenShootout()
    {
        Click(HomeButton);
        WaitUntil(() => Shootout.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
