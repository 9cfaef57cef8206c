using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const string Shootout = "Shootout";
    const string Challenge = "Challenge";
    const int XpOfTenthLevel = 20_000;

    /// <summary>The shootout is open, and whatever day it is, somebody waits there.</summary>
    public void OwnAllProwlers() => Give(account =>
    {
        account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfTenthLevel);

        foreach (var id in PROWLER_CONTENT_MANAGER.get().get_all_prowler_ids().Except(account.Items.All.Select(item => item.Content)))
        {
            var prowler = account.Items.Add(id);
            prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
            prowler.Set(PROWLER_CONTENT.STARS_KEY, 1);
        }
    });

    /// <summary>Challenges a prowler of the day from the home screen, until the list is there again.</summary>
    /// <returns>What it has brought.</returns>
    public long PlayShootout(double rightShare)
    {
        var coins = Owned(CURRENCIES.COUNTRY_CASE_ID);
        GoOnTo(Shootout);
        Press(Shootout);
        GoOnTo(Challenge);
        Press(Challenge);
        WaitUntil(() => !eyes.Reads(Challenge), "the round");

        // No results follow, so who has lost must hear it on the spot.
        if (rightShare == 0)
            GoOnUntil(() => AnswerWhatIsAsked(rightShare) || eyes.Reads("keeps the prize"), "the end of the question", seconds: 600);

        GoOnUntil(() => AnswerWhatIsAsked(rightShare) || eyes.Reads("Done for today"), "the end of the shootout", seconds: 600);
        return Owned(CURRENCIES.COUNTRY_CASE_ID) - coins;
    }
}
