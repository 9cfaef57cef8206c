/*
 * Follows the weekly league from the locked button on the home screen to the promotion at the end
 * of the week. The league opens at level 3, so most tests begin with OpenLeague, which grants the
 * experience first, and OpenBoard then shows the ranking. PlayCashBuilder scores at the backend
 * without any screen, and moving Host.Now lets days or weeks pass. The order matters: rounds count
 * for the week in which they are played, so the clock is moved on after them when a week has to
 * end.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Rules;

namespace Kelvo.Tests.Menus;

public class LeagueTests : PlayedMenus
{
    /// <summary>
    /// Enough player experience for level 3, at which the league button unlocks.
    /// </summary>
    const int XpOfThirdLevel = 490;

    static LEADERBOARD_POPUP Board => Menus.leaderboard_popup.obj;

    static Node HomeButton => Home.my_league_button.Node.GetAllBelow<BASE_BUTTON>().Single().Node;

    /// <summary>
    /// Searched anew at each use, so it gives the rows that exist at that moment.
    /// </summary>
    static IEnumerable<LEADERBOARD_LIST_ENTRY> Rows => Board.leaderboard.list_root.Node.GetAllBelow<LEADERBOARD_LIST_ENTRY>();

    [Fact]
    public void The_league_opens_while_the_player_is_at_home_and_shows_everybody()
    {
        OpenMenusAsOldHand();
        Click(HomeButton);
        // A click on the locked button opens a message with the level that is needed, and not the
        // board.
        Assert.Contains("level 3", Menus.generic_popup.obj.body_text!.Text);
        Menus.generic_popup.obj.ok_button_pressed();
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);

        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfThirdLevel));
        WaitUntil(() => !Home.my_league_button.is_locked());
        OpenBoard();

        Assert.Equal("1", Rows.First().rank_label.Text);
        // Keeps just the words of the prize text that are whole numbers, so wording and layout may
        // change without breaking the check.
        Assert.Equal(["100", "300"], Rows.First().prize_label.ShownText.Split('\n', ' ').Where(word => int.TryParse(word, out _)));
        Assert.Contains("The top 20 go up", Board.moves_label.Text);
        // A new player is in the lowest league, from which nobody can go down, so the text must
        // leave that part out.
        Assert.DoesNotContain("go down", Board.moves_label.Text);
        Assert.Equal("100", Board.leaderboard.user_entry_bottom.rank_label.Text);
        // The player is in place 100, far below the rows in view, so their own row is pinned to
        // the bottom.
        Assert.True(Board.leaderboard.user_entry_bottom.Node.IsActive);

        // 0 is the end of the list. The player's real row is in sight there, and the pinned copy
        // has to go; scrolling back to 1 brings it back.
        Board.leaderboard.scroll_to_normalized_value(0);
        Step();
        Assert.False(Board.leaderboard.user_entry_bottom.Node.IsActive);

        Board.leaderboard.scroll_to_normalized_value(1);
        Step();
        Assert.True(Board.leaderboard.user_entry_bottom.look.IsIn(nameof(LEADERBOARD_ITEM.LOOK.Player)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Each_league_shows_the_coins_of_its_winner_and_the_highest_one_shines()
    {
        OpenLeague();
        // Gives the lowest league another coin than the highest, so that a row showing the wrong
        // league's prize is noticed.
        LEAGUE_DATA.get_info(0).coin_type_for_first = CASE_COIN_TYPE.BASIC_CASE;
        Menus.league_rewards_popup.obj.show_popup();
        Step(60);
        Menus.league_rewards_popup.obj.scroll_rect.Offset = default;
        Step(60);

        var leagues = Menus.league_rewards_popup.obj.entries.Node.Children.Select(row => row.Get<LEAGUE_REWARD_LIST_ENTRY>()!).ToArray();
        Assert.Equal(["LEGENDARY"], leagues.Where(league => league.flare.IsActive).Select(league => league.tier_label.Text));
        Assert.Equal(
            [CASE_COIN_TYPE.PREMIUM_CASE, CASE_COIN_TYPE.BASIC_CASE],
            new[] { leagues[0], leagues[^1] }.Select(league => ((CASE_COIN_CONTENT)league.prize.describable_content!).type));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_takes_another_name_has_it_on_the_board_too()
    {
        OpenLeague();
        OpenBoard();
        var ownRow = Board.leaderboard.user_entry_bottom;

        ownRow.show_player_stats();
        Menus.player_stats_popup.obj.update_player_name("Ada");
        Step(60);
        Press(Key.Escape);
        // The pinned row belongs to the board underneath, which was open all the time, so it has
        // to take over the new name without being opened again.
        WaitUntil(() => ownRow.name_label.Text == "Ada");
    }

    [Fact]
    public void A_press_on_a_rival_shows_their_statistics_over_the_board()
    {
        OpenLeague();
        OpenBoard();
        // Entry 0 is the rival in the first row, the one that is clicked next.
        var rival = LEADERBOARDS_MANAGER.get().my_leaderboard_data_list.get_entry(0);

        Click(Rows.First().Node.GetBelow<BASE_BUTTON>()!.Node);
        var profile = Menus.player_stats_popup.obj;
        WaitUntil(() => profile.main_content.IsActive);
        Step(60);

        Assert.Equal((rival.player_name, $"Level {rival.level}"), (profile.profile_object.profile_name_label!.Text, profile.player_level.Text));
        // Escape closes one layer at a time: first the profile, then the board below it.
        Press(Key.Escape);
        Assert.Equal((false, true), (profile.is_popup_active, Board.is_popup_active));
        Press(Key.Escape);
        Assert.False(Board.is_popup_active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_round_that_moves_the_player_up_shows_the_climb_and_goes_on()
    {
        OpenLeague();
        Host.Now += TimeSpan.FromDays(2);
        var reply = PlayCashBuilder(rightAnswers: 20);
        // The round was played past the screens, so its reply has to be handed over by hand before
        // the climb can be shown.
        LEADERBOARDS_MANAGER.get().process_leaderboard_response(reply);

        var finished = 0;
        RESULTS_MENU.show_leaderboard_popup.raise!(reply.previous_player_entry!, () => finished++);
        Assert.True(Menus.leaderboard_results_popup.obj.is_popup_active);
        WaitUntil(() => finished > 0);
        // Twenty right answers make 12,000 points. The range of the user id sets the player apart
        // from a rival with the same score.
        Assert.Equal($"{reply.current_entries.Single(row => row.score == 12_000 && row.user_id > 1_000_000_000).rank}", Menus.leaderboard_results_popup.obj.results_leaderboard.user_entry.rank_label.Text);

        Home.fake_overtake_from_last();
        Step(30);
        // A click during the climb cuts it short and closes the popup.
        Click(Menus.leaderboard_results_popup.obj.results_leaderboard.Node);
        Step(30);
        Assert.False(F2P_POPUP.any_active_popup);

        reply = PlayCashBuilder(rightAnswers: 0);
        RESULTS_MENU.show_leaderboard_popup.raise!(reply.previous_player_entry!, () => finished++);
        // Without right answers the player does not move up. The popup is skipped and the callback
        // comes at once, which is why nothing is waited for here.
        Assert.Equal(2, finished);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_end_of_a_week_is_told_once_nothing_else_is_open_and_leads_through_the_leagues_back_home()
    {
        OpenLeague();
        // Fifteen rounds with 60 right answers each lift the player far enough to be promoted.
        for (var round = 0; round < 15; round++)
            PlayCashBuilder(rightAnswers: 60);
        OpenBoard();
        Host.Now += TimeSpan.FromDays(7);
        WaitUntil(() => Document.tier == 1);
        WaitUntil(() => Board.league_label.Text == LEADERBOARD_STYLE.get_league_string(1));
        Step(120);
        // The new league already holds, but the board is still open, so the news has to wait.
        Assert.False(Menus.league_promotion_popup.obj.is_popup_active);

        // The game is closed before the player has seen it.
        LEADERBOARDS_MANAGER.forget();

        Board.cancel_button_pressed();
        WaitUntil(() => Menus.league_promotion_popup.obj.is_popup_active);
        Assert.Equal("NOVICE", Menus.league_promotion_popup.obj.old_league_label.Text);
        Step(200);
        Menus.league_promotion_popup.obj.ok_button_pressed();
        WaitUntil(() => Menus.league_rewards_popup.obj.is_popup_active);
        Step(100);
        Menus.league_rewards_popup.obj.cancel_button_pressed();
        WaitUntil(() => !F2P_POPUP.any_active_popup);
        // A further wait shows that the promotion is not told a second time.
        Step(200);
        Assert.False(F2P_POPUP.any_active_popup);
        Assert.Empty(Errors);
    }

    [Fact]
    public void After_a_clock_that_was_ahead_the_league_ends_within_the_week()
    {
        OpenLeague();
        Host.Now += TimeSpan.FromDays(40);
        // The league has to be renewed while the clock is ahead, so that its end lies some 40 days
        // too late once the clock is put back.
        WaitUntil(() => !LEADERBOARDS_MANAGER.get().league_ended);
        Host.Now -= TimeSpan.FromDays(40);
        Step(200);
        // At most 604,800 seconds, which is one week. An end that was kept from the wrong clock
        // would lie far above that.
        Assert.InRange(LEADERBOARDS_MANAGER.get().seconds_left, 1, 7 * 86_400);
        Assert.Empty(Errors);
    }

    void OpenLeague()
    {
        OpenMenusAsOldHand(() => Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfThirdLevel)));
        WaitUntil(() => !Home.my_league_button.is_locked());
    }

    void OpenBoard()
    {
        Click(HomeButton);
        WaitUntil(() => Board.is_popup_active);
        Step(60);
    }

    /// <summary>
    /// Pays for a round and hands in its result, in this order. Fresh keys make each call count as
    /// a new one. The league has to be open already, as the reply is expected to carry a ranking.
    /// </summary>
    LEADERBOARD_RESPONSE PlayCashBuilder(int rightAnswers)
    {
        var client = new KelvoMicroserviceClient();
        Finish(client.energy_start_cash_builder(new("listings.EnergyCashBuilder"), $"{Guid.NewGuid()}"));
        return Finish(client.energy_cash_builder_apply_results_with_params(new(0, rightAnswers), $"{Guid.NewGuid()}")).leaderboard_response!;
    }
}
