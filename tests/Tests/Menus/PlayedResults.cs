/*
 * Settles rounds by calling the service directly and leaves the answers in GAMEPLAY_DATA, where
 * the results menu finds them. A test signs in, settles one or more rounds, then opens the results
 * and may leave through a button. Settling comes before opening, and each settled round replaces
 * the data of the one before, so a test that needs an earlier answer has to keep it.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

/// <summary>For tests of what the player sees after a round. The round is settled with the real service, without its scene.</summary>
public abstract class PlayedResults : PlayedMenus
{
    protected const int FramesOfASecond = 60;
    protected const string Drusk = "items.prowlers.Drusk";

    protected static CURRENCY_DISPLAY Counters => Menus.top_bar.obj.Node.GetBelow<CURRENCY_DISPLAY>()!;

    protected static LEVEL_AND_XP_DISPLAY Level => Menus.top_bar.obj.Node.GetBelow<LEVEL_AND_XP_DISPLAY>()!;

    protected static PLAYER_LEVEL_UP_POPUP LevelUp => Menus.player_level_up_popup.obj;

    protected static Node ContinueButton => Shown.continue_button_animator.Node.Find("button")!;

    /// <summary>
    /// Single throws unless exactly one row holds a results menu, so this works only while such a
    /// menu is there.
    /// </summary>
    static RESULTS_MENU Shown =>
        Menus.rows.Select(row => row.screen).OfType<RESULTS_MENU>().Single();

    protected void SignInAsOldHand()
    {
        SignIn();

        // With the daily goals come the offers, which would lie over everything.
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT33_DAILY_GOALS);
    }

    protected void OpenResults()
    {
        PrepareMenus();
        LoadMenus();
    }

    /// <summary>
    /// The extra second after the main menu accepts input gives a late popup time to appear, so
    /// that the assertions below would catch it.
    /// </summary>
    protected void GoHomeBy(Node button)
    {
        Click(button);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU && Menus.interaction_is_enabled());
        Step(FramesOfASecond);
        Assert.False(F2P_POPUP.any_active_popup);
        Assert.False(Menus.bottom_bar.obj.prevent_button_presses);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Drusk has to be owned before a round is settled, since both kinds of round are played with
    /// that prowler.
    /// </summary>
    protected void SignInWithDrusk()
    {
        SignInAsOldHand();
        Give(account =>
        {
            var drusk = account.Items.Add(Drusk);
            drusk.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
            drusk.Set(PROWLER_CONTENT.STARS_KEY, 1);
            account.Wallet.Add(CURRENCIES.CASH_ID, 10_000);

            // So that the next level is far.
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, 490);
        });
        Document.get_individual_prowle_game_results_data(default).all_time_num_games_played = 2;
    }

    protected void SettleHeadToHead(bool won)
    {
        var client = new KelvoMicroserviceClient();
        // A new id for each round keeps the names of its requests apart from those of another
        // round settled in the same test.
        var round = Guid.NewGuid();
        // The service is asked in the order of play: offers, choice, result. The result is fetched
        // while the argument of start is built, so it is there when start runs.
        Finish(client.energy_individual_prowle_offers(new(new("listings.stage_A"), new("listings.EnergyProwle"), 1, false), $"start {round}"));
        Finish(client.energy_individual_prowle_offer_chosen(new(Drusk, "high_offer"), $"choose {round}"));
        GAMEPLAY_DATA.start(new()
        {
            current_prowler_id = Drusk,
            last_game_type = GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE,
            game_cost = 3_000,
            num_correct_answers = 4,
            individual_prowle_apply_results_response =
                Finish(client.energy_individual_prowle_apply_results_with_params(new(won, 4), $"results {round}")),
        });
        Step(2);
    }

    /// <summary>
    /// Tests win a head-to-head first, so that there is a jackpot to play for. Its size is taken
    /// from the answer to the start, before the result is applied.
    /// </summary>
    protected void SettleFinal(bool won)
    {
        var client = new KelvoMicroserviceClient();
        var round = Guid.NewGuid();
        var start = Finish(client.energy_start_final_prowle(new("listings.EnergyFinalProwle"), $"start {round}"));
        GAMEPLAY_DATA.start(new()
        {
            current_prowler_id = Drusk,
            last_game_type = GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE,
            total_cash = start.jackpot,
            final_prowle_apply_results_response =
                Finish(client.energy_final_prowle_apply_results_with_params(new(won, 12), $"results {round}")),
        });
        Step(2);
    }
}
