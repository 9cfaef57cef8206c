namespace Kelvo.Game;

/// <remarks>The end of a round: the cloud service must have the result before the round is left.</remarks>
public abstract partial class GAMEPLAY_SCREEN
{
    const string ENERGY_SOURCE_LEVEL_UP = "LevelUp";

    /// <summary>Then the screen has finished.</summary>
    /// <param name="keep">Takes the reply for the results, and says whether the service has counted the round.</param>
    /// <param name="minimum_seconds">The end is seen for at least so long.</param>
    protected Task send_result<T>(string endpoint_name, object result, Predicate<T> keep, float minimum_seconds = 0) where T : class
    {
        BACKEND_MANAGER.energy_analytics_source.value = ENERGY_SOURCE_LEVEL_UP;
        return finish_with(ROUND_RESULT.send<T>(endpoint_name, result), endpoint_name, keep, minimum_seconds);
    }

    protected async Task finish_with<T>(Task<T?> answer, string endpoint_name, Predicate<T> keep, float minimum_seconds) where T : class
    {
        var has_been_seen = World.Clock.Delay((int)TimeSpan.FromSeconds(minimum_seconds).TotalMilliseconds);
        var reply = await answer;

        if (!IsAlive)
            return;

        var is_refused = reply != null && !keep(reply);
        gameplay_screen_result_known_delegate.raise?.Invoke();
        await has_been_seen;

        if (!IsAlive)
            return;

        if (is_refused)
        {
            // No later answer would be another one.
            GLOBAL.ERROR_PRINT($"{endpoint_name}: the service has not counted the round: {reply}");
            show_message("ROUND_NOT_COUNTED", post_finished_event);
            return;
        }

        if (reply != null)
            GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.get().current_game_type;

        post_finished_event();
    }
}
