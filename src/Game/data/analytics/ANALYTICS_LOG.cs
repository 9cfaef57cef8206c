using System.Text.Json;
using Kelvo.Engine.Files;

namespace Kelvo.Game;

/// <summary>Records what the player does in a file on this computer, as long as the player agrees. Nothing leaves the computer.</summary>
public class ANALYTICS_LOG : F2P_ENGINE_ANALYTICS_MANAGER.I_ANALYTICS_SERVICE
{
    public const string FILE_NAME = "analytics.jsonl";

    const int MOST_BYTES = 1024 * 1024;

    readonly LineFile file = new(Path.Combine(UTILITIES.get_save_data_path(), FILE_NAME), MOST_BYTES);
    readonly Errands errands;

    public ANALYTICS_LOG(World world)
    {
        errands = new Errands(fault => world.Log.Warning($"What the player does can't be recorded: {fault}"));
        world.Application.BeforeLeaving(() =>
        {
            errands.Finish();
            return Task.CompletedTask;
        });
    }

    public void record(string event_name, IReadOnlyDictionary<string, object> parameters)
    {
        if (!F2P_SAVE_MANAGER.get().user_data.tracking_consent)
            return;

        var world = ENGINE.world;
        var time = world.Host.UtcNow;
        var values = parameters.ToDictionary(value => value.Key, value => to_plain(value.Value));
        errands.Do(() =>
        {
            // The player's files may have gone with the game.
            if (!world.HasEnded)
                file.Add(JsonSerializer.Serialize(new { time, name = event_name, values }));
        });
    }

    public void delete() => errands.Do(file.Delete);

    /// <summary>Choices go by their names. What is no number can't be written as one.</summary>
    static object? to_plain(object? value) => value switch
    {
        null or string or bool or int or uint or long => value,
        float number when float.IsFinite(number) => number,
        double number when double.IsFinite(number) => number,
        _ => value.ToString(),
    };
}
