/*
 * Covers the loading of the menus and what the service decides in them: failing requests, the back
 * key during loading, the opponents' tables and the claim of a goal. Each test first brings the
 * backend or the client into a certain state, then loads or uses the menus and compares what the
 * client holds afterwards.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class MenusLoadingTests : PlayedMenus
{
    [Fact]
    public void The_menus_open_however_often_the_service_has_to_be_asked()
    {
        StartSession();
        Finish(BACKEND_MANAGER.get().get_api_async());
        // Set after the API has been fetched, so that the failures fall on the opening of the
        // menus.
        Backend.Failures = 3;
        PresentOfTheDayWaits = true;

        OpenSignedIn();

        Assert.True(F2P_SAVE_MANAGER.get().has_loaded_user_data);
        Assert.Equal("London", Home.stage_name.Text);
    }

    [Fact]
    public void The_back_key_closes_nothing_that_is_only_being_loaded()
    {
        OpenMenusAsOldHand();
        // Not GoHome, as that would wait for the loading to end, and the key has to be hit during
        // it.
        World.Scenes.Load("Assets/Scenes/Menus");

        for (var frame = 0; frame < 60; frame++)
        {
            Host.Raise(new KeyPressed(Key.Escape));
            Step();
            Host.Raise(new KeyReleased(Key.Escape));
        }

        Assert.Empty(Errors);
    }

    [Fact]
    public void The_opponents_have_their_tables_which_are_read_anew_only_when_the_server_has_others()
    {
        OpenMenusAsOldHand();
        Assert.True(PROWLER.prowler_question_odds_content_inited);
        Assert.Equal(Enum.GetValues<INDIVIDUAL_PROWLE_OFFER_TYPE>(), DIFFICULTY_ADJUSTER.individual_prowle_content.value.Keys.Order());

        // An empty table serves as a marker: the same object after a visit home means that nothing
        // was read again.
        var old = DIFFICULTY_ADJUSTER.final_prowle_content.value = new();
        GoHome();
        Step(60);
        Assert.Same(old, DIFFICULTY_ADJUSTER.final_prowle_content.value);

        Backend.FixedFile = """{ "content_changed_epoch": 1 }""";
        GoHome();
        WaitUntil(() => DIFFICULTY_ADJUSTER.final_prowle_content.value != old);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_reward_of_a_goal_is_paid_and_counted_once()
    {
        OpenMenusAsOldHand();
        var goal = ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY);
        var row = Menus.Node.Add<ACHIEVEMENT_LIST_ENTRY>();
        row.init(goal);

        // The game thinks that it is reached, but the service knows of no round.
        goal.increment_progress();
        Claim();
        Assert.Equal((0, 5_000, 0), (goal.get_level(), SaveManager.player_cash, SaveManager.player_xp));

        PlayCashBuilder();
        Claim();
        // On top of the 5,000 from the start, 600 comes from the round and 1,500 from the goal.
        Assert.Equal((1, 5_000 + 600 + 1_500, 60 + 40), (goal.get_level(), SaveManager.player_cash, SaveManager.player_xp));

        void Claim()
        {
            row.claim_button_pressed();
            // Input must be blocked at once; its return tells that the claim is settled, whether
            // it paid or not.
            Assert.False(Menus.interaction_is_enabled());
            WaitUntil(Menus.interaction_is_enabled);
        }
    }

    void PlayCashBuilder()
    {
        var client = new KelvoMicroserviceClient();
        Finish(client.energy_start_cash_builder(new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_CASH_BUILDER_LISTING_REF_ID), "start"));
        Host.Now += TimeSpan.FromMinutes(1);
        Finish(client.energy_cash_builder_apply_results_with_params(new(600, 1), "results"));
        Step(2);
    }
}
