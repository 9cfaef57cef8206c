/*
 * Times two steps of a save on a headless host with a temporary folder as its storage. Run builds
 * a world and a local backend, signs in by stepping the world until the load is done, and fills
 * the user and app documents to a heavy size. It then saves once and steps until nothing is
 * pending, so that the timed saves start from a settled state. The managers are shared through
 * static getters, which is why SignIn must come before the documents are touched.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;

namespace Kelvo.Benchmarks;

/// <summary>What a frame waits for when the game saves: the device's file, the whole document as text, and what has changed in it.</summary>
static class SaveBenchmarks
{
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName;
        using var world = GameWorld.Make(new HeadlessHost(folder), AssetFolder.OfProgram());
        using (new LocalBackend(world))
        {
            SignIn(world);
            var saveManager = KELVO_SAVE_MANAGER.get();
            FillDocument(saveManager.user_data);
            FillRecord(saveManager.app_data);
            saveManager.save();
            while (saveManager.have_pending_user_data_to_send())
                world.Step();

            // Integer division of the number of characters, so a text of 512,900 characters is
            // shown as 512 KB.
            var size = WireJson.Write(saveManager.user_data).Length / 1000;
            Measure.Run($"Save of a document of {size} KB", 3, () =>
            {
                // One field changes before each save, so that there is a difference to find in an
                // otherwise equal document.
                saveManager.user_data.cash_builder_max_win++;
                saveManager.save();
            });

            var answer = new Dictionary<string, object> { [nameof(USER_DATA.all_time_score)] = 5L };
            Measure.Run("The service's answer to it", 3, () => saveManager.update_server_controlled_fields(answer));
        }

        Directory.Delete(folder, recursive: true);
    }

    static void SignIn(World world)
    {
        KELVO_SAVE_MANAGER.init();
        BACKEND_MANAGER.init(_ => { }, _ => { });
        var load = KELVO_SAVE_MANAGER.get().load_user_data_async();
        // The load is polled between steps, since Run is synchronous and the world must keep
        // stepping meanwhile.
        while (!load.IsCompleted)
            world.Step();
    }

    static void FillDocument(USER_DATA document)
    {
        for (var i = 0; i < 600; i++)
            document.achievements_save_data.Add(new ACHIEVEMENT_SAVE_DATA($"achievements.goal_{i}") { level = i % 5, progress = i * 1000 });

        document.prowler_game_stats = [.. Enumerable.Range(0, 300).Select(i =>
            new PROWLER_GAME_STATS { id = $"items.prowlers.{i}", highest_offer = i * 100_000, appears_the_prowle = i })];
    }

    static void FillRecord(APP_DATA record)
    {
        record.standard_question_pack.question_ids_array = [.. Enumerable.Range(0, 3_000).Select(i => $"Q{i:00000}")];
        record.standard_question_pack.num_times_question_used_array = new int[3_000];
    }
}
