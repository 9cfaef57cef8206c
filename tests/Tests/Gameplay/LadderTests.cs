/*
 * Checks the ladder of a head-to-head round: choosing an offer, skipping, pausing, and what is
 * saved and sent when somebody has won. Offers are static values of the scene, so tests set them
 * after creating PlayedHeadToHead and before a rung is taken. From then on the game is driven by
 * clicks, key presses and waits, and the outcome is read from the ladder, the save document and
 * the requests recorded by the backend.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Gameplay;

public class LadderTests
{
    const string ResultsEndpoint = "energy_individual_prowle_apply_results_with_params";
    const string OfferChosen = "energy_individual_prowle_offer_chosen";

    /// <summary>
    /// Rung 1 is the high offer, 2 the middle and 3 the low one. The stake multiplies them: 10,000
    /// at stake 2 is seen as 20,000. When two offers are equal, the name of the higher one is sent,
    /// so rung 2 with 10,000 for both middle and high sends "high_offer". A levelled-up prowler
    /// puts "MAX_" before the name.
    /// </summary>
    [Theory]
    [InlineData(2_000, 10_000, 40_000, 1, false, 1, "40,000", "high_offer")]
    [InlineData(2_000, 10_000, 40_000, 2, false, 2, "20,000", "starting_offer")]
    [InlineData(2_000, 10_000, 40_000, 2, true, 3, "4,000", "MAX_low_offer")]
    [InlineData(50_000, 400_000, 1_234_000, 1, false, 1, "1.23M", "high_offer")]
    [InlineData(2_000, 10_000, 10_000, 1, false, 2, "10,000", "high_offer")]
    [InlineData(10_000, 10_000, 40_000, 1, false, 3, "10,000", "starting_offer")]
    [InlineData(-150_000, 10_000, 40_000, 1, false, 3, "-150K", "low_offer")]
    public void What_a_rung_offers_is_what_the_player_takes(long low, long middle, long high, int stake, bool levelledUp, int rung, string seen, string sent)
    {
        using var game = new PlayedHeadToHead();
        INDIVIDUAL_PROWLE_SCENE.low_offer.value = low;
        INDIVIDUAL_PROWLE_SCENE.middle_offer.value = middle;
        INDIVIDUAL_PROWLE_SCENE.high_offer.value = high;
        INDIVIDUAL_PROWLE_SCENE.energy_reward_multiplier.value = stake;
        INDIVIDUAL_PROWLE_SCENE.levelled_up_prowler.value = levelledUp;

        game.StartOn(rung);
        // Only the last word of the label is compared, as other words may stand before the amount.
        Assert.Equal(seen, game.Ladder.ladder_steps[rung].label.Text.Split(' ')[^1]);
        Assert.Contains($"\"{sent}\"", game.Backend.Requests.Single(request => request.Endpoint == OfferChosen).Json, StringComparison.Ordinal);
        // The amount taken must be the one on the rung, with the stake already in it.
        Assert.Equal(game.Ladder.ladder_steps[rung].get_cash_value(), GAMEPLAY_DATA.get().active_cash);
    }

    [Fact]
    public void Who_is_told_to_choose_can_do_so_at_once()
    {
        using var game = new PlayedHeadToHead();
        // The order matters: the reset forgets all tutorials, and the next call marks them as
        // shown except the one wanted here. The other way round, the reset would undo the marks.
        TUTORIAL_DATA.reset_all_tutorials_for_first_time_user_experience();
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT12_DECISION_TIME);
        game.WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT12_DECISION_TIME));
        game.Wait(.5);

        // This single click must both close the tutorial and choose the offer, hence one request
        // and no popup afterwards.
        game.Click(game.Ladder.ladder_steps[LADDER.HIGH_OFFER_LADDER_STEP_INDEX].Node);
        game.WaitUntil(() => game.CanAnswer);

        Assert.Equal(1, game.CountSent(OfferChosen));
        Assert.False(TUTORIAL_MANAGER.any_active_popup);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_knows_the_ladder_can_skip_to_the_choice()
    {
        using var game = new PlayedHeadToHead();
        game.WaitUntil(() => game.Skip.IsActive);
        game.Click(game.Skip);
        Assert.InRange(game.WaitUntil(() => game.Ladder.ladder_steps[LADDER.HIGH_OFFER_LADDER_STEP_INDEX].interactable), 0, .2);
        // Skipping must not open the choice before the rung has its amount.
        Assert.True(game.Ladder.ladder_steps[LADDER.HIGH_OFFER_LADDER_STEP_INDEX].get_cash_value() > 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Home_or_caught_the_result_is_sent_once_and_even_a_refusal_leads_out(bool isRight)
    {
        using var game = new PlayedHeadToHead();
        BUY_POWERUP_POPUP.init_costs_content(new());
        // The server answers the result with an error code, so the way out leads through a message
        // that has to be confirmed.
        game.Backend.FixedReplies[ResultsEndpoint] = """{"code":6}""";
        game.StartOn(LADDER.LOW_OFFER_LADDER_STEP_INDEX);
        game.AnswerUntil(() => GENERIC_POPUP_SLIDE.any_active_popup, isRight);
        // Starting on the low rung, right answers bring the player home and wrong ones let the
        // prowler catch up. Exactly one of the two must have won.
        Assert.Equal((isRight, !isRight), (game.Ladder.contestant_has_won(), game.Ladder.prowler_has_won()));

        game.Wait(1);
        game.Click(game.Message.only_button!.Node);
        game.WaitUntil(() => game.HasLeft);
        // Single fails if the refused result is sent again.
        Assert.Contains($"\"won\":{(isRight ? "true" : "false")}", game.Backend.Requests.Single(request => request.Endpoint == ResultsEndpoint).Json, StringComparison.Ordinal);
    }

    [Fact]
    public void A_prowler_that_offers_nothing_is_left_without_a_round()
    {
        using var game = new PlayedHeadToHead();
        // Without a middle offer there is no choice to make: a message comes up, and its only
        // button leads out.
        INDIVIDUAL_PROWLE_SCENE.middle_offer.value = 0;
        game.WaitUntil(() => GENERIC_POPUP_SLIDE.any_active_popup);
        game.Wait(1);
        game.Click(game.Message.only_button!.Node);
        game.WaitUntil(() => game.HasLeft);
        Assert.Equal(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED, F2P_SAVE_MANAGER.get_app_data().individual_prowle_state);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_closes_the_game_while_the_ladder_shows_who_has_won_has_played_all_the_same(bool isRight)
    {
        using var game = new PlayedHeadToHead();
        game.StartOn(LADDER.LOW_OFFER_LADDER_STEP_INDEX);
        // Stops as soon as the ladder has a winner, while the round is still on screen, so the
        // game is closed before the usual way out.
        game.AnswerUntil(() => game.Ladder.contestant_has_won() || game.Ladder.prowler_has_won(), isRight);
        game.Wait(1);
        ((HeadlessHost)game.World.Host).Raise(new CloseRequested());
        game.WaitUntil(() => game.World.Application.IsClosed);

        var document = F2P_SAVE_MANAGER.get().user_data;
        var results = document.get_individual_prowle_game_results_data(INDIVIDUAL_PROWLE_OFFER_TYPE.LOW);
        var wins = isRight ? 1 : 0;
        // One game, a won one, was in the document before. A win therefore gives (2, 2) and a loss
        // (2, 1).
        Assert.Equal((2, 1 + wins), (results.all_time_num_games_played, results.all_time_num_games_won));
        // The player's progress and the opponent's wins are opposites: (1, 0) after a win, (0, 1)
        // after a loss.
        Assert.Equal((wins, 1 - wins), (ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES).get_progress(), document.prowler_game_stats.Single().wins_the_prowle));

        var report = F2P_ANALYTICS_MANAGER.queued_events.Single(logged => logged.event_name == "roundEnd").parameters;
        Assert.Equal(isRight ? "Won" : "Lost", report["roundFinishedReason"]);
        // Not only the names but also their places are fixed: these are the ninth to thirteenth
        // parameters of the report.
        Assert.Equal(["skippedQuestions", "pushbackTokenUsed", "pushbackBought", "pushbacksReward", "prowlerXPReward"], report.Keys.Skip(8).Take(5));
    }

    [Fact]
    public void The_ladder_stands_still_behind_the_pause_menu()
    {
        using var game = new PlayedHeadToHead();
        game.WaitUntil(() => game.Skip.IsActive);
        game.Press(Key.Escape);
        // Ten seconds are more than the 3 to 5 the ladder still needs after resuming, so a ladder
        // that ran on behind the menu would be found open.
        game.Wait(10);
        Assert.False(game.Ladder.ladder_steps[LADDER.LOW_OFFER_LADDER_STEP_INDEX].interactable);

        game.Click(game.PauseMenu.resume_button.Node);
        Assert.InRange(game.WaitUntil(() => game.Ladder.ladder_steps[LADDER.LOW_OFFER_LADDER_STEP_INDEX].interactable), 3, 5);
    }

    [Fact]
    public void Who_pauses_during_a_question_finds_the_ladder_waiting()
    {
        using var game = new PlayedHeadToHead();
        game.StartOn(LADDER.INITIAL_OFFER_LADDER_STEP_INDEX);
        game.WaitUntil(() => game.CanAnswer);
        game.Touch(game.Answer(isRight: true).Node);
        game.Press(Key.Escape);
        game.Wait(60);
        // Even after a minute the right answer has not moved the player: the step from 4 to 3
        // comes only after resuming.
        Assert.Equal((4, true), (game.Ladder.get_contestant_num_steps_away_from_home(), game.PauseMenu.is_active));

        game.Click(game.PauseMenu.resume_button.Node);
        Assert.InRange(game.WaitUntil(() => game.Ladder.get_contestant_num_steps_away_from_home() == 3), 0, 2);
    }
}
