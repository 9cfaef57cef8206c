/*
 * Runs the game's advert handlers against SentAdverts, which records calls and shows nothing,
 * while the tests call the handlers' callbacks as an advert network would. Start keeps a fixed
 * order: sign in, set the consents, set the provider, and only then call init, which passes those
 * consents on to the provider.
 */
using Kelvo.Game;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Economy;

/// <summary>However an advert goes, whoever has asked for it hears of it once, and the game goes on.</summary>
public class AdvertTests : SessionTest
{
    readonly SentAdverts adverts = new();

    static AD_MANAGER Manager => AD_MANAGER.get();

    [Fact]
    public void A_provider_knows_what_the_player_has_agreed_to_before_it_starts()
    {
        Start(app_data => (app_data.gdpr_consent, app_data.do_not_sell_consent) = (true, false));

        // The list is cut at the first load, so the consents and their place before "initialise"
        // are fixed, but not what is loaded afterwards.
        Assert.Equal(
        [
            "consent True", "AdMob_TFUA False", "do_not_sell False",
            "is_child_directed False", "AdMob_TFCD False", "AdMob_MaxContentRating MAX_AD_CONTENT_RATING_PG",
            "initialise",
        ], adverts.Calls.TakeWhile(call => call != "load"));
    }

    /// <summary>
    /// A reward that comes after closing still counts, so "close reward reward" gives "failure
    /// success"; the second reward adds nothing.
    /// </summary>
    [Theory]
    [InlineData("reward close close", "success")]
    [InlineData("close", "failure")]
    [InlineData("close reward reward", "failure success")]
    [InlineData("fail close", "failure")]
    [InlineData("silence", "failure")]
    [InlineData("", "failure")]
    [InlineData("reward silence close", "success")]
    public void A_reward_is_given_once_and_only_for_an_advert_that_was_watched(string events, string answers)
    {
        Start();
        // The row without events makes show throw, and the handler has to answer "failure" with no
        // callback from the provider.
        adverts.IsBroken = events == "";
        var handler = Manager.rewarded_ad_handler;
        List<string> heard = [];
        handler.show_ad(() => heard.Add("success"), () => heard.Add("failure"));

        foreach (var happened in events.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (happened)
            {
                case "reward": handler.ad_can_reward(); break;
                case "close": handler.ad_closed(); break;
                case "fail": handler.ad_failed_show("broken"); break;
                // One second more than the handler's own limit passes without a callback.
                default: World.Run(AD_HANDLER.MAX_SILENT_SECONDS + 1); break;
            }
        }

        Assert.Equal(answers, string.Join(' ', heard));
    }

    [Fact]
    public void Without_a_connection_it_asks_less_and_less_often_and_holds_nobody_up()
    {
        adverts.HasAdverts = false;
        Start();
        World.Run(60);
        // Loads counts both kinds of advert together. Too many means that the waits do not grow,
        // too few that a handler has given up.
        Assert.InRange(adverts.Loads, 6, 14);

        List<string> heard = [];
        Manager.interstitial_ad_handler.show_ad(() => heard.Add("on"));
        Manager.rewarded_ad_handler.show_ad(() => heard.Add("success"), () => heard.Add("failure"));
        // No step lies between asking and checking, so both answers must come from within show_ad.
        Assert.Equal(["on", "failure"], heard);
        Assert.Equal(0, adverts.Shown);
    }

    void Start(Action<APP_DATA>? set = null)
    {
        SignIn();
        set?.Invoke(F2P_SAVE_MANAGER.get_app_data());
        AD_MANAGER.provider.value = adverts;
        AD_MANAGER.init();
        Step(2);
    }
}
