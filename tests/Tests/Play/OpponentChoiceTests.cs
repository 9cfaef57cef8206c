/*
 * Plays through the choice between two prowlers before a head-to-head: asking for others, leaving,
 * being interrupted and raising an opponent's level first. ComeFar or OutgrowOpponents prepares
 * the player, MeetOpponents leads to the choice, and Opponents reads the two cards from there.
 * Tests keep the cards or the balance from before a step and compare them afterwards. "LOW OFFER"
 * on the screen is the sign that the ladder has been reached.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>Before a head-to-head the player chooses one of two prowlers.</summary>
public class OpponentChoiceTests
{
    const string AskOthers = "Ask for others";
    const string FreeAdvert = "Watch";

    [Fact]
    public void Who_is_chosen_stands_at_the_ladder_with_its_offer()
    {
        using var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak");
        game.MeetOpponents();
        // Kept before the press, as the cards are gone at the ladder. "Choose" has to take this
        // first card.
        var left = game.Opponents[0];

        game.Press("Choose");
        game.WaitFor("LOW OFFER");
        game.WaitFor(left.Name);
        game.WaitFor(left.Offer.Trim('×'));
    }

    [Fact]
    public void Two_others_come_for_gold_and_cost_more_each_time_until_there_is_too_little()
    {
        using var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 60, "Tazzel", "Vorrak", "Quorrel", "Drusk");
        game.MeetOpponents();

        // Each row holds the price now, the price after it and the gold left. The player has 160
        // at first: 160 - 50 = 110, then 110 - 100 = 10. The third price of 150 is then 140 too
        // high, which is the sum named below.
        foreach (var (price, next, gold) in new[] { (50, 100, 110), (100, 150, 10) })
        {
            var refused = game.Opponents;
            game.Press(AskOthers);
            game.WaitFor($"for \uFFFC {price}");
            game.WaitFor($"it’s \uFFFC {next}");
            game.Press("Keep gold");
            game.Wait(1);
            // Asking for the price alone must change nothing. Only "Ask them in" brings others and
            // takes gold.
            Assert.Equal(refused, game.Opponents);

            game.Press(AskOthers);
            game.Press("Ask them in");
            game.Wait(1);
            // Neither of the two may come back, not even on the other side.
            Assert.Empty(refused.Select(card => card.Name).Intersect(game.Opponents.Select(card => card.Name)));
            Assert.Equal(gold, game.Owned(CURRENCIES.GOLD_ID));
        }

        game.WaitFor("150");
        game.Press(AskOthers);
        game.WaitFor("You need 140 more");
        game.Press("Good to know");
        game.Press("Choose");
        game.WaitFor("LOW OFFER");
    }

    [Fact]
    public void Two_others_come_for_each_of_two_adverts_and_cost_nothing()
    {
        using var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak", "Quorrel", "Drusk");
        game.MeetOpponents();
        var gold = game.Owned(CURRENCIES.GOLD_ID);

        for (var advert = 0; advert < 2; advert++)
        {
            var refused = game.Opponents;
            game.Press(FreeAdvert);
            game.WaitFor("Thank you for your patience!");
            game.Press("Continue");
            game.Wait(2);
            Assert.Empty(refused.Select(card => card.Name).Intersect(game.Opponents.Select(card => card.Name)));
        }

        // Two adverts are the limit, so the button must be gone after the second.
        Assert.False(game.CanPress(FreeAdvert));
        Assert.Equal(gold, game.Owned(CURRENCIES.GOLD_ID));
        game.Press("Choose");
        game.WaitFor("LOW OFFER");
    }

    [Fact]
    public void Who_is_interrupted_meets_the_same_two_again_and_has_paid_once()
    {
        using var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak", "Quorrel", "Drusk");
        game.MeetOpponents();
        // The stake is already paid here. Equal cash after the restart therefore means that it
        // wasn't taken again.
        var (opponents, cash) = (game.Opponents, game.Owned(CURRENCIES.CASH_ID));

        game.CrashAndStartAgain();
        game.Press("Go on");
        game.WaitFor("Who will you face?");

        Assert.Equal(opponents, game.Opponents);
        Assert.Equal(cash, game.Owned(CURRENCIES.CASH_ID));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_loses_the_stake_and_nothing_else(bool isFirstTime)
    {
        using var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak");
        // The array says what has been shown, hence the negation: a first-timer still has this
        // lesson ahead, and leaving must work with it and without it.
        F2P_SAVE_MANAGER.get().user_data.tutorial_shown_array[(int)TUTORIAL_ID.TUT22_PROWLER_POWER] = !isFirstTime;
        game.MeetOpponents();
        // Taken after the stake was paid, so equal cash at the end means that the stake stays lost
        // and nothing more goes with it.
        var cash = game.Owned(CURRENCIES.CASH_ID);

        game.GoOnTo("back");
        game.Press("back");
        game.WaitFor("they keep your stake");
        game.Press("Leave");
        game.Press("CASH BUILDER");
        game.WaitFor("CASH POT");
        Assert.Equal(cash, game.Owned(CURRENCIES.CASH_ID));
    }

    [Fact]
    public void For_twice_the_stake_the_offer_grows_before_the_players_eyes()
    {
        using var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak");
        F2P_SAVE_MANAGER.get_app_data().set_energy_multiplier(2);
        game.MeetOpponents();
        // Read at once, while the card still shows the plain offer. Three seconds later it must
        // show exactly twice as much, and the ladder takes over the grown number.
        var before = game.Opponents[0];

        game.Wait(3);
        Assert.Equal(NumberOn(before) * 2, NumberOn(game.Opponents[0]));
        game.Press("Choose");
        game.WaitFor(game.Opponents[0].Offer.Trim('×'));
    }

    /// <summary>The service has taken the price, and the game ends before the round has begun.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_opponent_that_was_raised_before_the_round_plays_for_its_better_offer(bool isInterrupted)
    {
        using var game = PlayedGame.OnANewMachine(seed: 3);
        game.OutgrowOpponents(prowlerXp: 9_000);
        game.MeetOpponents();
        var (name, offer) = game.Opponents[0];
        game.Press("Choose");
        game.Press("Level Up");
        game.WaitFor($"The {name}");

        if (isInterrupted)
        {
            game.CrashAndStartAgain();
            game.Press("Go on");
            game.WaitFor("Who will you face?");
            // Single also fails if the raised opponent isn't one of the two any more. The old name
            // and offer are put into a card again so that NumberOn can read them.
            Assert.True(NumberOn(game.Opponents.Single(card => card.Name == name)) > NumberOn(new(name, offer)));
            return;
        }

        game.GoOnTo("HIGH OFFER");
        game.Press("HIGH OFFER");
        game.WaitFor("Locked in");
    }

    /// <summary>
    /// Two rounds in a row, so that the state after a raised opponent also has to allow the next
    /// round. A result above 0 means that something was won.
    /// </summary>
    [Fact]
    public void Whoever_is_chosen_and_raised_can_be_played_against() =>
        Parallel.For(0, 4, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.OutgrowOpponents(prowlerXp: 20_000);
            Assert.True(game.PlayHeadToHead(rightShare: 1) > 0);
            Assert.True(game.PlayHeadToHead(rightShare: 1) > 0);
        });

    [Fact]
    public void Who_cannot_pay_for_an_opponents_level_plays_against_it_as_it_is()
    {
        using var game = PlayedGame.OnANewMachine(seed: 3);
        game.OutgrowOpponents(prowlerXp: 9_000);
        game.MeetOpponents();
        // Has to come after the meeting: the opponents are still those for 9,000 XP, so levelling
        // up is offered, but can no longer be paid.
        game.LoseProwlerXp();
        var offer = game.Opponents[0].Offer;
        game.Press("Choose");
        game.WaitFor("Level up first?");
        game.Press("Level Up");
        game.WaitFor("More prowler XP");
        game.Wait(1);
        // Closes the hint about missing XP and leads back to the question, where "Play anyway" is
        // still open. The ladder must then show the offer from before, as nothing was raised.
        game.Press("close");
        game.Wait(1);
        game.Press("Play anyway");
        game.WaitFor("LOW OFFER");
        game.WaitFor(offer.Trim('×'));
    }

    [Fact]
    public void Whoever_doubts_can_choose_another_opponent()
    {
        using var game = PlayedGame.OnANewMachine(seed: 3);
        game.OutgrowOpponents(prowlerXp: 9_000);
        game.MeetOpponents();
        game.Press("Choose");
        game.WaitFor("Level up first?");
        // Closing the question is no answer to it: the choice opens again, and no round has begun.
        game.Press("close");
        game.WaitFor("Who will you face?");
        game.Wait(1);
        game.Press("Choose");
        game.WaitFor("LOW OFFER");
    }

    /// <summary>
    /// Takes the sign from either end and the commas from between the digits: "12,000" becomes
    /// 12000. Anything else on the card makes int.Parse throw, and the test fails.
    /// </summary>
    static int NumberOn(PlayedGame.Opponent card) => int.Parse(card.Offer.Trim('×').Replace(",", ""));
}
