/*
 * Leads straight into one scene by doing in code what a player would have done before it. Open
 * posts OpenAsync to the main thread; that signs in, runs the preparation that the rounds table
 * holds for the address, if any, and loads the scene last. The preparations build on each other:
 * the final needs a head-to-head, and that needs a prowler. What they obtain is left in the game's
 * static data and managers, and a refused start is logged while the scene still opens.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo;

/// <summary>
/// Opens one scene of the game without all that usually comes before it: a player is signed in, and a round has been paid
/// for.
/// </summary>
public static class SingleScene
{
    const string FirstCase = "items.describable_items.lootboxes.starter_case_uk";
    const string FirstProwler = "items.prowlers.Drusk";

    /// <summary>What has to happen before a round can be entered.</summary>
    static readonly Dictionary<string, Func<World, Task>> rounds = new(StringComparer.OrdinalIgnoreCase)
    {
        [SCENE_STYLE.CASH_BUILDER_PARENT_SCENE] = StartCashBuilder,
        [SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE] = StartHeadToHead,
        [SCENE_STYLE.FINAL_PROWLE_PARENT_SCENE] = StartFinal,
    };

    /// <summary>
    /// Returns before the scene is open, so the caller has to keep the world running afterwards.
    /// </summary>
    public static void Open(World world, string address) => world.MainThread.Post(() => world.MainThread.Forget(OpenAsync(world, address)));

    static async Task OpenAsync(World world, string address)
    {
        await SignIn();
        world.Scenes.Keep(world.Files.Create("Tutorials"));
        // Works only after SignIn, which calls the save manager's init.
        KELVO_SAVE_MANAGER.get().Node.Add<ONE_SECOND_TIMER>();

        // An address that is not in the table, such as "Assets/Scenes/Menus", needs no preparation
        // and is loaded at once. Upper and lower case make no difference.
        if (rounds.TryGetValue(address, out var start))
            await start(world);

        await UTILITIES.load_scene(address);
    }

    static async Task SignIn()
    {
        KELVO_CHEAT_MANAGER.init();
        KELVO_SAVE_MANAGER.init();
        KELVO_SOUND_MANAGER.get().init();
        Vantrel_TTS_Singleton.init();
        KELVO_HELPSHIFT_MANAGER.init();
        TUTORIAL_DATA.init();
        // Both callbacks are empty because the code below awaits the backend itself.
        BACKEND_MANAGER.init(_ => { }, _ => { });

        var content = (await BACKEND_MANAGER.get().get_api_async()).Content;
        await KELVO_SAVE_MANAGER.get().load_user_data_async();

        // Fetches every entry of the manifest in one request and then sorts the result by type.
        // Where Single is used there must be exactly one entry of that type: none or two throw,
        // and the scene is not loaded.
        var everything = await content.Get((await content.GetManifest()).Select(entry => entry.Id));
        STAGE_DATA.init_from_backend(everything.OfType<STAGE_CONTENT>(), everything.OfType<XP_LEVELS_CONTENT>().Single());
        PROWLER_CONTENT_MANAGER.init(everything);
        PROWLER.init_prowler_question_odds_content(everything.OfType<PROWLER_QUESTION_ODDS_CONTENT>().Single());
        PROWLER_COLLECTION_MANAGER.get().set_prowler_power_data(
            everything.OfType<PROWLER_LEVELS_AND_STARS_CONTENT>().Single(), everything.OfType<PROWLER_OFFERS_CONTENT>().Single());
        BUY_POWERUP_POPUP.init_costs_content(everything.OfType<POWERUP_COST_CONTENT>().Single());
        await ACHIEVEMENTS_DATA.init();
        await ACHIEVEMENT_MANAGER.init();
    }

    static async Task StartCashBuilder(World world)
    {
        GAMEPLAY_DATA.start(new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER });
        var reply = await new KelvoMicroserviceClient().energy_start_cash_builder(
            new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_CASH_BUILDER_LISTING_REF_ID), NewTransaction());

        // A refusal does not stop the opening, but under SceneShot this error turns the exit code
        // into 1.
        if (reply.code != CASH_BUILDER_START_RESPONSE_CODE.SUCCESS)
            world.Log.Error($"The cash builder could not be started ({reply.code}); it will bring nothing");

        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_STING, SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED);
    }

    static async Task StartHeadToHead(World world)
    {
        // Comes before the request for offers, since the player must own a prowler by then.
        await GetProwler();
        GAMEPLAY_DATA.start(new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE });
        var stage = STAGE_DATA.find_stage_content(STAGE_DATA.get_current_stage())!;
        var reply = await new KelvoMicroserviceClient().energy_individual_prowle_offers(
            new(new(stage.stage_listing_ref.Id), new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_INDIVIDUAL_PROWLE_REF_ID), cost_and_reward_multiplier: 1, force_different_powered_offers: false),
            NewTransaction());

        if (reply.code != INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.SUCCESS)
            world.Log.Error($"The head-to-head could not be started ({reply.code})");
    }

    /// <summary>The jackpot comes from a head-to-head that somebody has won meanwhile.</summary>
    static async Task StartFinal(World world)
    {
        // The order of the requests matters: offers are made, one is chosen, the round is reported
        // as won with 6 correct answers, and only then is the final started.
        await StartHeadToHead(world);
        var client = new KelvoMicroserviceClient();
        await client.energy_individual_prowle_offer_chosen(new(FirstProwler, RESULTS_CONTENT.HIGH_OFFER_KEY), NewTransaction());
        await client.energy_individual_prowle_apply_results_with_params(new(won: true, num_correct: 6), NewTransaction());
        var reply = await client.energy_start_final_prowle(new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_FINAL_PROWLE_LISTING_REF_ID), NewTransaction());

        if (reply.code != FINAL_PROWLE_START_RESPONSE_CODE.SUCCESS)
            world.Log.Error($"The final round could not be started ({reply.code})");

        // Replaces the head-to-head that StartHeadToHead has set as the current game. Jackpot,
        // head starts, prowler and difficulty come from the reply, so this can't move above the
        // request.
        GAMEPLAY_DATA.start(new()
        {
            current_game_type = GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE,
            current_prowler_id = reply.prowler_id,
            total_cash = reply.jackpot,
            initial_num_steps = (int)reply.headstarts,
            final_prowle_game_difficulty = reply.game_difficulty,
        });
        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.FINAL_PROWLE_STING, SOUND_STYLE.MUSIC_ID.DECISION_BED);
    }

    /// <summary>Nobody can play a head-to-head without one.</summary>
    public static async Task GetProwler()
    {
        // A player who already has the prowler, as in a data folder used before, gets no second
        // case.
        if (BACKEND_MANAGER.get().get_item_count(FirstProwler) > 0)
            return;

        var client = new KelvoMicroserviceClient();
        await client.add_first_prowler_case(FirstCase, NewTransaction());
        // Relies on the new case being in the inventory once the request above has been answered;
        // IBackend promises that changes reach subscribers before the reply. The lootbox is opened
        // by the id of this one item, not by its content name alone.
        var lootbox = BACKEND_MANAGER.get().inventory_view!.Items[FirstCase][0];
        await client.open_lootbox(new(FirstCase, lootbox.Id), NewTransaction());
        await client.prowler_unlock_1_0_2(FirstProwler, NewTransaction());
    }

    /// <summary>
    /// Called anew for each request, so no two of them share an id.
    /// </summary>
    static string NewTransaction() => Guid.NewGuid().ToString();
}
