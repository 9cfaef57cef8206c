using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const string HeadToHead = "THE PROWLE";
    static readonly string[] offers = ["LOW OFFER", "HIGH OFFER"];

    /// <summary>The player has somebody to play against.</summary>
    public void OwnProwler()
    {
        // What presents and free cases bring would be taken for winnings.
        Give(account => PresentOfTheDay.HasBeenTaken(account, host.Now));
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT39_FREE_BASIC_CASES);
        World.MainThread.Post(() => World.MainThread.Forget(SingleScene.GetProwler()));
        GoOnTo(HeadToHead);
    }

    /// <summary>Plays from the home screen until home can be used again.</summary>
    /// <returns>What it has brought for the jackpot; nothing when the player was caught.</returns>
    public long PlayHeadToHead(double rightShare)
    {
        var jackpot = Owned(CURRENCIES.JACKPOT_ID);
        PlayHeadToHeadUntil(HeadToHead, rightShare);
        return Owned(CURRENCIES.JACKPOT_ID) - jackpot;
    }

    /// <summary>Plays from the home screen until these words can be read.</summary>
    public void PlayHeadToHeadUntil(string words, double rightShare)
    {
        GoOnTo(HeadToHead);
        PlayHeadToHeadUntil(words, rightShare, HeadToHead);
    }

    /// <summary>Does not even go home after the last one.</summary>
    public void PlayAgain(double rightShare) => PlayHeadToHeadUntil(HeadToHead, rightShare, "Play again");

    void PlayHeadToHeadUntil(string words, double rightShare, string start)
    {
        Press(start);
        GoOnUntil(() => ChooseOpponent() || Find(offers) != null, "an offer");

        // In the same letters: some goals speak of the prowler.
        GoOnUntil(
            () => TakePart(rightShare) || eyes.Texts.Any(text => text.Contains(words, StringComparison.Ordinal)),
            $"the end of the head-to-head and \"{words}\"",
            seconds: 600);
    }

    /// <summary>Does what a round against a prowler asks for just now.</summary>
    /// <returns>Never: there may be more.</returns>
    bool TakePart(double rightShare)
    {
        if (Find(offers[player.Next(offers.Length)]) is { } offer)
            Press(offer);
        return ChooseOpponent() || AnswerPushbackOffer() || AnswerHeadStartOffer() || AnswerWhatIsAsked(rightShare);
    }

    /// <returns>Never: there may be more.</returns>
    bool AnswerWhatIsAsked(double rightShare)
    {
        if (eyes.Texts.FirstOrDefault(QuestionBank.IsQuestion) is { } question)
            Answer(question, isRight: player.NextDouble() < rightShare);
        return false;
    }

    /// <returns>Never, either.</returns>
    bool AnswerPushbackOffer()
    {
        // What can't be refused is free.
        if ((Find("Play on") ?? Find("Push back")) is { } answer)
            Press(answer);
        return false;
    }
}
