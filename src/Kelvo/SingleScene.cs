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
    const string CashBuilder = "Assets/Scenes/Gameplay/CashBuilder/CashBuilderParent";

    public static void Open(World world, string address) => world.MainThread.Post(() => world.MainThread.Forget(OpenAsync(world, address)));

    static async Task OpenAsync(World world, string address)
    {
        await SignIn();
        world.Scenes.Keep(world.Files.Create("Tutorials"));
        KELVO_SAVE_MANAGER.get().Node.Add<ONE_SECOND_TIMER>();

        if (address.Equals(CashBuilder, StringComparison.OrdinalIgnoreCase))
            await StartCashBuilder(world);

        await UTILITIES.load_scene(address);
    }

    static async Task SignIn()
    {
        KELVO_SAVE_MANAGER.init();
        KELVO_SOUND_MANAGER.get().init();
        TUTORIAL_DATA.init();
        BACKEND_MANAGER.init(_ => { }, _ => { });

        var content = (await BACKEND_MANAGER.get().get_api_async()).Content;
        await KELVO_SAVE_MANAGER.get().load_user_data_async();

        var everything = await content.Get((await content.GetManifest()).Select(entry => entry.Id));
        STAGE_DATA.init_from_backend(everything.OfType<STAGE_CONTENT>(), everything.OfType<XP_LEVELS_CONTENT>().Single());
        await ACHIEVEMENTS_DATA.init();
        await ACHIEVEMENT_MANAGER.init();
    }

    static async Task StartCashBuilder(World world)
    {
        GAMEPLAY_DATA.start(new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER });
        var reply = await new KelvoMicroserviceClient().energy_start_cash_builder(
            new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_CASH_BUILDER_LISTING_REF_ID), Guid.NewGuid().ToString());

        if (reply.code != CASH_BUILDER_START_RESPONSE_CODE.SUCCESS)
            world.Log.Error($"The cash builder could not be started ({reply.code}); it will bring nothing");

        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_STING, SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED);
    }
}
