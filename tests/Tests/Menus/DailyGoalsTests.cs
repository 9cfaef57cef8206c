using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Rules;
using static Kelvo.Model.Content.ACHIEVEMENT_ID;

namespace Kelvo.Tests.Menus;

/// <summary>What can be claimed each day: the goals, fresh energy and free cases.</summary>
public class DailyGoalsTests : PlayedMenus
{
    const int XpJustBelowLevel2 = 230;

    static DAILY_GOALS_SCREEN Screen => Menus.daily_goals_screen.obj;

    static int Badge => DAILY_GOALS_SCREEN.get_claimable_count();

    static long Energy => BACKEND_MANAGER.get().get_estimated_energy();

    static ACHIEVEMENT Goal(ACHIEVEMENT_ID id) => ACHIEVEMENT_MANAGER.get().get_achievement(id);

    static ACHIEVEMENT_LIST_ENTRY Tile(ACHIEVEMENT_ID id) =>
        Screen.content.GetAllBelow<ACHIEVEMENT_LIST_ENTRY>().Append(Screen.full_house_banner).Single(row => row.achievement.id == id);

    static Node TimeToEnergy => ((DAILY_REWARD_ROW)Tile(ENERGY1_TIMED_REWARD)).time_left_label!.Node;

    [Fact]
    public void Fresh_energy_is_there_every_twelve_hours_and_can_be_had_once()
    {
        Host.Now = new(2026, 12, 31, 23, 50, 0, TimeSpan.Zero);
        OpenGoals();
        var energy = Energy;
        Backend.LostReplies = 2;
        Claim(ENERGY1_TIMED_REWARD);
        Assert.Equal((energy + 3, 0), (Energy, Badge));
        Assert.True(TimeToEnergy.IsActive);

        Host.Now = new(2027, 1, 1, 0, 0, 1, TimeSpan.Zero);
        WaitUntil(() => Badge == 1);
        Step(10);
        Claim(ENERGY1_TIMED_REWARD);
        Assert.Equal((energy + 6, 0), (Energy, Badge));

        // Forwards and back, nothing comes twice.
        Host.Now += TimeSpan.FromDays(1);
        WaitUntil(() => Badge == 1);
        Step(10);
        Claim(ENERGY1_TIMED_REWARD);
        Host.Now -= TimeSpan.FromDays(1);
        Step(300);
        Assert.Equal((energy + 9, 0), (Energy, Badge));
        Assert.Empty(Errors);
    }

    [Fact]
    public void After_a_clock_that_was_four_hours_ahead_all_that_is_offered_is_given()
    {
        var today = Host.Now = new(2026, 3, 1, 9, 0, 0, TimeSpan.Zero);
        OpenGoals();
        var told = ListenToRefusals();
        Host.Now = today.AddHours(4);
        Step(100);
        Claim(ENERGY1_TIMED_REWARD);

        // What was done and not claimed meanwhile still counts, and waits for nothing.
        Host.Now = today;
        Step(100);
        Give(account => account.Records.Get<Deeds>().CashBuilders++);
        Goal(DAILY1_IN_THE_MONEY).increment_progress();
        Step(10);
        Assert.Equal((1, true), (Badge, FREE_CASES.can_claim()));
        Claim(DAILY1_IN_THE_MONEY);

        // The energy of this half of the day has been had.
        Host.Now = today.AddHours(3.5);
        Step(100);
        Assert.Equal((0, true), (Badge, FREE_CASES.can_claim()));
        Assert.True(TimeToEnergy.IsActive);
        Assert.True(Finish(REWARD_CLAIM.claim(Goal(FREE_CASES_TIMED_REWARD1))));

        Host.Now = today.AddHours(15.1);
        WaitUntil(() => Badge == 1);
        Assert.True(Finish(REWARD_CLAIM.claim(Goal(ENERGY1_TIMED_REWARD))));
        Assert.Empty(told);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_goal_that_was_paid_for_tomorrow_is_gone_tomorrow_and_comes_back_the_day_after()
    {
        var today = Host.Now = new(2026, 3, 1, 9, 0, 0, TimeSpan.Zero);
        OpenGoals();
        Host.Now = today.AddDays(1);
        Step(100);
        Give(account => account.Records.Get<Deeds>().CashBuilders++);
        Goal(DAILY1_IN_THE_MONEY).increment_progress();
        Step(10);
        Claim(DAILY1_IN_THE_MONEY);

        Host.Now = today;
        Step(100);
        Host.Now = today.AddDays(1).AddHours(2);
        Step(100);
        Assert.DoesNotContain(Screen.content.GetAllBelow<DAILY_REWARD_ROW>(), row => row.achievement.id == DAILY1_IN_THE_MONEY);

        Host.Now = today.AddDays(2);
        Step(100);
        Assert.True(Goal(DAILY1_IN_THE_MONEY).is_active());
    }

    [Fact]
    public void What_is_refused_all_the_same_is_told_in_plain_words_and_offered_no_more()
    {
        OpenGoals();
        var told = ListenToRefusals();
        Claim(ENERGY1_TIMED_REWARD);
        var energy = Energy;
        Screen.award_energy_timed_rewards();
        Step(10);
        Claim(ENERGY1_TIMED_REWARD);

        Assert.Equal(["Not this time"], told);
        Assert.Equal((energy, 0), (Energy, Badge));
        Assert.True(TimeToEnergy.IsActive);
        Assert.Single(Errors);
    }

    [Fact]
    public void Four_goals_make_a_full_house()
    {
        OpenGoals();
        Give(account =>
        {
            var deeds = account.Records.Get<Deeds>();
            (deeds.CashBuilders, deeds.HeadToHeadsStarted, deeds.FinalsStarted, deeds.CasesOpened) = (1, 3, 1, 1);
        });

        foreach (var (id, times) in new[] { (DAILY1_IN_THE_MONEY, 1), (DAILY2_THE_PROWLE_IS_ON, 3), (DAILY3_FINAL_SHOWDOWN, 1), (DAILY4_GET_LUCKY, 1) })
        {
            Assert.False(Goal(DAILY5_FULL_HOUSE).is_ready_to_claim());
            Goal(id).add_progress(times);
        }

        Step(2);
        Assert.Equal(6, Badge);
        Claim(DAILY4_GET_LUCKY);
        Assert.True(Screen.bottom_achievement_list_entry.achievement.is_ready_to_claim());
        Assert.All(Screen.full_house_goals, part => Assert.True(part.tick.IsActive));
        var gold = SaveManager.player_gold;
        Claim(DAILY5_FULL_HOUSE);
        Assert.Equal((gold + 50, 4), (SaveManager.player_gold, Badge));
        Assert.True(Screen.full_house_claimed.IsActive);
        Assert.DoesNotContain(Screen.content.GetAllBelow<DAILY_REWARD_ROW>(), row => row.achievement.id is DAILY5_FULL_HOUSE or DAILY11_FULL_HOUSE2);
        Assert.NotEqual(DAILY5_FULL_HOUSE, Screen.bottom_achievement_list_entry.achievement.id);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_was_reached_and_not_claimed_before_midnight_waits_in_the_mail()
    {
        Host.Now = new(2026, 3, 1, 23, 59, 0, TimeSpan.Zero);
        OpenGoals(() => Give(account =>
        {
            account.Records.Get<Deeds>().CashBuilders++;
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpJustBelowLevel2);
        }));
        Goal(DAILY1_IN_THE_MONEY).increment_progress();
        Goal(DAILY10_GOING_PLACES).increment_progress();
        Goal(DAILY13_ACHIEVEMENT_HUNTER).add_progress(3);
        Step(300);

        Host.Now = Host.Now.AddMinutes(2);
        WaitUntil(() => !Goal(DAILY1_IN_THE_MONEY).is_ready_to_claim());
        Step(60);
        Assert.True(Goal(DAILY13_ACHIEVEMENT_HUNTER).is_ready_to_claim());

        Click(Menus.bottom_bar.obj.Node.Find("mail")!);
        WaitUntil(() => Menus.mail.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Menus.mail.obj.content.GetAllBelow<MAIL_ITEM>().Single(row => row.subject_label.Text == "You left this behind").Node);
        var (xp, letter) = (SaveManager.player_xp, Menus.mail_item_popup.obj);
        WaitUntil(() => letter.claim_button.Node.IsActive);
        Step(60);
        Click(letter.claim_button.Node);
        WaitUntil(() => !letter.claim_button.Node.IsActive);
        Assert.Equal((xp + 40, 2), (SaveManager.player_xp, SaveManager.player_level));

        Click(letter.close_button.Node);
        WaitUntil(() => Menus.player_level_up_popup.obj.is_popup_active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Only_a_climb_in_the_league_counts_and_whoever_leads_is_asked_for_none()
    {
        OpenGoals(() => Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, 490)));

        // As after a start of the game.
        LEADERBOARDS_MANAGER.forget();
        ReachRank(1);
        ReachRank(1);
        Screen.init();
        Assert.Equal((0, false), (Goal(DAILY10_GOING_PLACES).get_progress(), IsShown()));

        ReachRank(3);
        Screen.init();
        Assert.Equal((0, true), (Goal(DAILY10_GOING_PLACES).get_progress(), IsShown()));

        ReachRank(1);
        Screen.init();
        Assert.Equal((1, true), (Goal(DAILY10_GOING_PLACES).get_progress(), IsShown()));

        static bool IsShown() => Screen.content.GetAllBelow<DAILY_REWARD_ROW>().Any(row => row.achievement.id == DAILY10_GOING_PLACES);

        static void ReachRank(int rank) => LEADERBOARDS_MANAGER.get().process_leaderboard_response(new()
        {
            min_level = 3,
            current_entries = [.. Enumerable.Range(1, 5).Select(place => new LEADERBOARD_SERVER_ENTRY { user_id = place == rank ? BACKEND_MANAGER.get().get_user_id()!.Value : place, rank = place })],
        });
    }

    [Fact]
    public void What_a_clock_that_was_years_ahead_has_left_holds_nothing_back_for_longer_than_a_day()
    {
        OpenGoals(() => Document.daily_goals_last_reset = Document.energy_last_claimed_timed_reward = Document.free_cases_last_claimed_timed_reward =
            Host.Now.AddYears(4).ToUnixTimeSeconds());
        Goal(DAILY1_IN_THE_MONEY).increment_progress();
        Assert.Equal((1, false), (Badge, FREE_CASES.can_claim()));

        Host.Now += TimeSpan.FromDays(1);
        WaitUntil(() => Goal(DAILY1_IN_THE_MONEY).get_progress() == 0);
        Assert.Equal((1, true), (Badge, FREE_CASES.can_claim()));
        Step(10);
        Claim(ENERGY1_TIMED_REWARD);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(5.5, 2.5, 1)]
    [InlineData(9, 7, 2)]
    [InlineData(1, 48, 1)]
    [InlineData(9.5, 1, 0)]
    public void Who_has_missed_a_free_case_on_the_same_day_gets_two(double hour, double hoursSinceLast, int cases)
    {
        Host.Now = new DateTimeOffset(2026, 3, 1, 0, 0, 0, TimeSpan.Zero).AddHours(hour);
        OpenMenusAsOldHand(() =>
        {
            Document.final_prowle_game_results_data.all_time_num_games_played = 1;
            Document.free_cases_last_claimed_timed_reward = Host.Now.AddHours(-hoursSinceLast).ToUnixTimeSeconds();
        });
        Step(60);
        Menus.special_offer_popup.obj.close_button_pressed();
        WaitUntil(() => !F2P_POPUP.any_active_popup);
        var button = Home.free_cases;
        Assert.Equal(cases, button.breadcrumb.get_count());

        Click(button.Node.Find("button")!);
        Step(30);
        Assert.Equal(cases == 0, button.tooltip_controller.Node.IsActive);

        if (cases == 0)
            return;

        WaitUntil(() => Menus.lootbox_open.obj.Node.IsActive);
        Assert.Equal((0, cases), (button.breadcrumb.get_count(), BACKEND_MANAGER.get().get_item_count("items.describable_items.lootboxes.basic_case")));
        Host.Now += TimeSpan.FromHours(4);
        WaitUntil(FREE_CASES.can_claim);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_is_shown_the_free_cases_can_open_one_at_once()
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT39_FREE_BASIC_CASES);
        Document.final_prowle_game_results_data.all_time_num_games_played = 1;
        OpenSignedIn();
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT39_FREE_BASIC_CASES));
        Step(60);
        Click(Home.free_cases.Node.Find("button")!);
        WaitUntil(() => Menus.lootbox_open.obj.Node.IsActive);
        Assert.Empty(Errors);
    }

    static List<string> ListenToRefusals()
    {
        var titles = new List<string>();
        CALL_FAILURE.tell_delegate.add((title, _, _, answered) =>
        {
            titles.Add(title);
            answered();
        });
        return titles;
    }

    void OpenGoals(Action? before = null)
    {
        OpenMenusAsOldHand(before);
        Click(Home.Node.Find("goals")!.Find("button")!);
        WaitUntil(() => Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }

    void Claim(ACHIEVEMENT_ID id)
    {
        // The tiles may still be on their way.
        Step(30);
        Click(Tile(id).Node);
        Assert.Equal(id, Screen.bottom_achievement_list_entry.achievement.id);
        var claim = Screen.bottom_achievement_list_entry.claim_visibility!;
        Click(claim);
        Click(claim);
        WaitUntil(() => !Goal(id).is_ready_to_claim() && Menus.interaction_is_enabled());
        Step(30);
    }
}
