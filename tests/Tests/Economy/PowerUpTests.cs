/*
 * Plays head-to-heads up to the moment when the prowler is one step behind the player, then checks
 * what each answer to the push-back offer costs and moves. MeetProwler brings a game to that
 * point. The tests answer through game.Offer by click, by key or not at all, wait for the popup to
 * close, and compare gold, distance on the ladder and requests sent. A push-back is paid with gold
 * or a token, or is free in a player's first head-to-head.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Tests.Gameplay;

namespace Kelvo.Tests.Economy;

public class PowerUpTests
{
    const string BuyPowerup = "buy_powerup";

    [Theory]
    [InlineData("at once")]
    [InlineData("its reply is lost")]
    [InlineData("pressed twice")]
    [InlineData("by keys")]
    public void A_push_back_is_paid_once(string how)
    {
        using var game = new PlayedHeadToHead();
        MeetProwler(game);
        var (gold, distance) = (game.Gold, game.Ladder.get_num_steps_between_prowler_and_contestant());
        // With two replies lost the game gets no word on whether the purchase went through, yet
        // the price may be taken only once.
        game.Backend.LostReplies = how == "its reply is lost" ? 2 : 0;

        if (how == "by keys")
        {
            // Enter alone spends no gold: the player has to go to the button.
            game.Press(Key.Enter);
            game.Wait(1);
            Assert.Equal((true, gold), (game.Offer.is_popup_active, game.Gold));
            game.Press(Key.Down);
            game.Press(Key.Enter);
        }
        else
            game.Click(game.Offer.ok_button.Node);

        // The second click follows without a wait, while the first purchase may still be under
        // way.
        if (how == "pressed twice")
            game.Click(game.Offer.ok_button.Node);
        game.WaitUntil(() => !game.Offer.is_popup_active);

        Assert.Equal(gold - 50, game.Gold);
        // The first pair checks the distance before the purchase, the second the distance after
        // it: 1 step becomes 2.
        Assert.Equal((1, distance + 1), (distance, game.Ladder.get_num_steps_between_prowler_and_contestant()));
        Assert.Equal((2, 1, 50), (GAMEPLAY_DATA.get().individual_prowle_current_max_pushbacks, GAMEPLAY_DATA.get().pushback_bought, GAMEPLAY_DATA.total_gold_spent.value));

        // The next one is dearer.
        game.AnswerUntil(() => game.Offer.is_popup_active, isRight: false);
        // Wrong answers have let the prowler make up the step it lost, which brings the second
        // offer, at 100 after 50.
        Assert.Equal("100", game.Offer.price_label.Text);
    }

    [Theory]
    [InlineData("no")]
    [InlineData("back")]
    [InlineData("nothing")]
    [InlineData("too little gold")]
    public void Who_does_not_buy_plays_on_and_pays_nothing(string answer)
    {
        using var game = new PlayedHeadToHead();
        // The scale has to be in place before MeetProwler, since the offer that appears there must
        // already be out of the player's reach.
        if (answer == "too little gold")
            BUY_POWERUP_POPUP.init_costs_content(new() { individual_prowle_pushback_cost_scale = 1_000_000, individual_prowle_max_pushbacks = 3 });

        MeetProwler(game);
        var gold = game.Gold;

        if (answer == "no")
            game.Click(game.Offer.cancel_button.Node);
        else if (answer == "back")
            game.Press(Key.Escape);
        else if (answer == "too little gold")
            game.Click(game.Offer.ok_button.Node);

        // Only an offer that nobody answers may stay longer than 5 seconds before it closes by
        // itself; the other answers have to close it sooner.
        var seconds = game.WaitUntil(() => !game.Offer.is_popup_active);
        Assert.Equal(answer == "nothing", seconds > 5);
        game.WaitUntil(() => game.CanAnswer);
        // No request at all means that too little gold is noticed without asking the service. The
        // pause menu is checked because Escape must close the offer and not open the menu as well.
        Assert.Equal((gold, 0, false), (game.Gold, game.CountSent(BuyPowerup), game.PauseMenu.Node.IsActive));
        Assert.Equal(1, game.Ladder.get_num_steps_between_prowler_and_contestant());
    }

    [Fact]
    public void An_offer_that_the_service_refuses_can_still_be_answered()
    {
        using var game = new PlayedHeadToHead();
        MeetProwler(game);
        // The fixed reply answers each purchase until it is cleared. With code 2 the popup stays
        // open and the distance stays 1, so the same button can be pressed again.
        game.Backend.FixedReplies[BuyPowerup] = """{"code":2}""";
        game.Click(game.Offer.ok_button.Node);
        game.Wait(1);
        Assert.True(game.Offer.is_popup_active);
        Assert.Equal(1, game.Ladder.get_num_steps_between_prowler_and_contestant());

        game.Backend.FixedReplies.Clear();
        game.Click(game.Offer.ok_button.Node);
        game.WaitUntil(() => !game.Offer.is_popup_active);
        Assert.Equal(2, game.Ladder.get_num_steps_between_prowler_and_contestant());
    }

    [Fact]
    public void A_token_pays_before_gold_does()
    {
        using var game = new PlayedHeadToHead();
        // The token is put only into the cached inventory. The reply is fixed to code 0 below, so
        // the purchase succeeds without the service having to know of the token.
        LADDER.ladder_inc_pushback_opertunities_delegate.add(() => BACKEND_MANAGER.get().add_currency_to_cached_inventory(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID, 1));
        game.Backend.FixedReplies[BuyPowerup] = """{"code":0}""";
        MeetProwler(game);
        var gold = game.Gold;

        game.Click(game.Offer.ok_button.Node);
        game.WaitUntil(() => !game.Offer.is_popup_active);
        // The request itself must name the token; unchanged gold alone would not show what was
        // offered as payment.
        Assert.Contains(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID, game.Backend.Requests.Last(request => request.Endpoint == BuyPowerup).Json, StringComparison.Ordinal);
        Assert.Equal((gold, 0, 1), (game.Gold, GAMEPLAY_DATA.total_gold_spent.value, GAMEPLAY_DATA.get().pushback_token_used));
        Assert.Equal((1, 1), (game.Controller!.pushback_opertunities, game.Controller.pushbacks_used));
    }

    [Fact]
    public void In_the_first_head_to_head_push_backs_are_presents_that_nobody_can_refuse()
    {
        using var game = new PlayedHeadToHead(isFirst: true);
        MeetProwler(game);
        for (var present = 0; present < 5; present++)
        {
            game.Press(Key.Escape);
            // Neither Escape nor 15 seconds of waiting may close a present, though each of them
            // closes an offer that costs gold.
            game.Wait(15);
            Assert.Equal((true, false, false), (game.Offer.is_popup_active, game.Offer.cancel_button.Node.IsActive, game.PauseMenu.Node.IsActive));

            game.Click(game.Offer.ok_button.Node);
            game.WaitUntil(() => !game.Offer.is_popup_active);
            // Wrong answers bring the prowler close again, so each pass ends with the next present
            // already on the screen.
            game.AnswerUntil(() => game.Offer.is_popup_active, isRight: false);
            game.Wait(1);
        }

        Assert.Equal(0, game.CountSent(BuyPowerup));
    }

    /// <summary>Answers nothing right until the prowler is right behind the player, and a push-back is offered.</summary>
    static void MeetProwler(PlayedHeadToHead game)
    {
        game.StartOn(LADDER.INITIAL_OFFER_LADDER_STEP_INDEX);
        game.AnswerUntil(() => game.Offer.is_popup_active, isRight: false);
        game.Wait(1);
    }
}
