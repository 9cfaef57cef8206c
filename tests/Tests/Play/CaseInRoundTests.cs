/*
 * Opens cases at awkward moments of a head-to-head: at the question whether to level up, on the
 * offers, and during a question. Each time the test notes what was on screen, opens the case,
 * collects, and expects to find the same state again. Calls into the game's own classes are posted
 * to the world's main thread, while the rest goes through buttons and texts.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>A case can be opened in the middle of a head-to-head, which then goes on as if nothing had happened.</summary>
public class CaseInRoundTests
{
    const string PremiumCase = LOOTBOX_CONTENT.ID_PREFIX + ".premium_case";
    const string SaleOfPremiumCase = "listings.premium_case_gold";
    const int PriceInGold = 175;

    [Fact]
    public void Who_lacks_something_for_an_opponents_level_can_have_it_after_a_case()
    {
        using var game = PlayedGame.OnANewMachine(seed: 3);
        game.OutgrowOpponents(prowlerXp: 9_000, "Quorrel");
        game.MeetOpponents();
        // The XP is taken away only once the opponents are there, so that choosing one leads to
        // the question about levelling up.
        game.LoseProwlerXp();
        var opponent = game.Opponents[0];
        game.Press("Choose");
        game.WaitFor("Level up first?");

        OpenOwnedCase(game);
        // The XP arrives while the case is still open, so the screen beneath has to notice it on
        // return.
        game.Give(player => player.Wallet.Add(CURRENCIES.PROWLER_XP_ID, 9_000));
        game.Press("Collect");

        game.WaitUntilCanPress("Play anyway");
        Assert.Equal(opponent, game.Opponents[0]);
        game.WaitFor(UTILITIES.get_divided_amount_with_commas_and_suffix(game.Owned(CURRENCIES.CASH_ID), decimal_places: 2));
        game.Press("Level Up");
        game.WaitFor($"The {opponent.Name}");
        game.GoOnTo("LOW OFFER");
    }

    [Fact]
    public void Neither_the_ladder_nor_a_question_loses_anything_by_a_case()
    {
        using var game = PlayedGame.OnANewMachine();
        // The savings match the price exactly, which makes the purchase possible without a detour.
        game.ComeFar(savedGold: PriceInGold, "Tazzel", "Vorrak");
        game.MeetOpponents();
        game.Press("Choose");
        game.WaitUntilCanPress("LOW OFFER");
        var gold = game.Owned(CURRENCIES.GOLD_ID);

        game.World.MainThread.Post(() => LOOTBOX_OPEN.confirm_purchase(new ContentRef<ListingContent>(SaleOfPremiumCase)));
        game.Press($"{PriceInGold}");
        game.Press("Collect");
        game.Press("close");
        // The offer can be pressed only if the ladder is back after the case.
        game.Press("LOW OFFER");

        var question = game.WaitForQuestion();
        OpenOwnedCase(game);
        game.Press("Collect");
        Assert.Equal(question, game.WaitForQuestion());
        game.AnswerUntil("Added to your jackpot", rightShare: 1);
    }

    static void OpenOwnedCase(PlayedGame game)
    {
        game.Give(player => player.Items.Add(PremiumCase));
        // The case must be in the player's items before this runs, because the id is looked up on
        // the main thread at that moment.
        game.World.MainThread.Post(() => LOOTBOX_OPEN.open_owned_box(LOOTBOX_SUBSCRIPTION.get_case_id_to_open()!));
        game.Press("Open");
    }
}
