using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const string ChoiceOfOpponent = "Who will you face?";
    const string LevelUpOffer = "Level up first?";
    static readonly string[] levelUpAnswers = ["Level Up", "Play anyway"];

    /// <summary>The cards of those who want to play, from left to right.</summary>
    public Opponent[] Opponents =>
    [
        .. World.Scenes.Active.Roots.SelectMany(root => root.GetAllBelow<SELECTABLE_PROWLER>())
            .Select(card => new Opponent(card.prowler.nickname, card.prowler_values_box.starting_offer_label.ShownText.Trim('\uFFFC', ' '))),
    ];

    /// <summary>Somebody who has come far: no lesson is left but that of the daily goals, and there are opponents to choose from.</summary>
    public void ComeFar(int savedGold, params string[] prowlers)
    {
        PlayCashBuilder(rightShare: 1);
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT33_DAILY_GOALS);
        Give(player =>
        {
            PresentOfTheDay.HasBeenTaken(player, host.Now);
            player.Wallet.Add(CURRENCIES.GOLD_ID, savedGold);
            player.Wallet.Add(CURRENCIES.CASH_ID, 100_000);
            foreach (var prowler in prowlers)
            {
                var item = player.Items.Add(PROWLER_CONTENT.ID_PREFIX + prowler);
                item.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
                item.Set(PROWLER_CONTENT.STARS_KEY, 1);
            }
        });
    }

    /// <summary>The opponents can be raised to the player's level before a round.</summary>
    public void OutgrowOpponents(int prowlerXp, params string[] moreOpponents)
    {
        ComeFar(savedGold: 0, ["Tazzel", "Brammock", .. moreOpponents]);
        Give(player =>
        {
            player.Wallet.Add(CURRENCIES.PLAYER_XP_ID, 8_100);
            player.Wallet.Add(CURRENCIES.PROWLER_XP_ID, prowlerXp);
        });
        GoOnTo("CASH BUILDER");
        World.MainThread.Post(() => STAGE_DATA.set_current_stage_id(STAGE_ID.C));
    }

    /// <summary>What an opponent's level costs is gone after it was offered.</summary>
    public void LoseProwlerXp() => Give(player => player.Wallet.TakeAll(CURRENCIES.PROWLER_XP_ID));

    /// <summary>Pays the stake at home.</summary>
    public void MeetOpponents()
    {
        GoOnTo(HeadToHead);
        Press(HeadToHead);
        WaitFor(ChoiceOfOpponent);
    }

    /// <returns>Never: the ladder comes after it.</returns>
    bool ChooseOpponent()
    {
        var answers = eyes.Reads(LevelUpOffer) ? levelUpAnswers : eyes.Reads(ChoiceOfOpponent) ? ["Choose"] : [];
        var choices = eyes.Pressables.Where(pressable => answers.Any(pressable.Says)).ToArray();

        if (choices.Length > 0)
            Press(choices[player.Next(choices.Length)]);
        return false;
    }

    /// <param name="Offer">As it stands on the card.</param>
    public readonly record struct Opponent(string Name, string Offer);
}
