using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const string Final = "FINAL PROWLE";
    static readonly string[] headStartAnswers = ["Play on", "Take it"];

    /// <summary>None while there is no home screen.</summary>
    public string? HomesJackpot => World.Scenes.Active.Roots
        .Select(root => root.GetBelow<MAIN_MENU>()).FirstOrDefault(home => home != null)?.jackpot_and_headstarts.jackpot_label.Text;

    /// <summary>Gives the player what many head-to-heads bring, and plays for it from the home screen until home can be used again.</summary>
    public void PlayFinal(double rightShare, long jackpot)
    {
        StartFinal(jackpot);
        FinishFinal(rightShare);
    }

    public void StartFinal(long jackpot)
    {
        GiveFinal(jackpot);
        GoOnTo(Final);
        Press(Final);
    }

    public void GiveFinal(long jackpot) => Give(account =>
    {
        account.Wallet.TakeAll(CURRENCIES.JACKPOT_ID);
        account.Wallet.TakeAll(CURRENCIES.HEADSTARTS_ID);
        account.Wallet.Add(CURRENCIES.JACKPOT_ID, jackpot);
        account.Wallet.Add(CURRENCIES.HEADSTARTS_ID, 3);
    });

    public void FinishFinal(double rightShare) => GoOnUntil(
        () => AnswerWhatIsAsked(rightShare) || AnswerPushbackOffer() || AnswerHeadStartOffer() || CanPress(Final), "the end of the final round", seconds: 600);

    /// <returns>Never: the round goes on.</returns>
    bool AnswerHeadStartOffer()
    {
        if (eyes.Reads("One step ahead?") && Find(headStartAnswers) is { } answer)
            Press(answer);
        return false;
    }
}
