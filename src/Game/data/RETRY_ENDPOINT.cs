using static Kelvo.Game.CALL_FAILURE;
using static Kelvo.Game.NO_CONNECTION_POPUP;

namespace Kelvo.Game;

/// <summary>
/// Calls the cloud service until it answers. A missing connection is waited for without end, and a popup asks the player to
/// wait. When the service itself fails again and again, the player is told, and whoever has called hears of it. All tries of one
/// call carry the same transaction id, so what is asked for happens once, however many answers are lost.
/// </summary>
public static class RETRY_ENDPOINT
{
    /// <summary>So often the service itself may fail before nobody expects an answer any more.</summary>
    public const int MAX_FAILURES = 3;

    const int BACK_OFF_STEP_MILLISECONDS = 1_000;

    /// <param name="debug_name">The endpoint's name, if the function has another one.</param>
    /// <inheritdoc cref="call{T}(Func{Task{T}}, string, bool, WAY_ON?)"/>
    public static Task<T> call<T, P>(Func<P, string, Task<T>> endpoint_function, P arg, string? debug_name = null, WAY_ON? way_on = WAY_ON.BACK)
    {
        var transaction_guid = Guid.NewGuid().ToString();
        return call(() => endpoint_function(arg, transaction_guid), debug_name ?? endpoint_function.Method.Name, way_on: way_on);
    }

    /// <summary>For endpoints without a reply.</summary>
    public static Task call<P>(Func<P, string, Task> endpoint_function, P arg, string? debug_name = null, WAY_ON? way_on = WAY_ON.BACK)
    {
        var transaction_guid = Guid.NewGuid().ToString();
        return call(() => endpoint_function(arg, transaction_guid), debug_name ?? endpoint_function.Method.Name, way_on);
    }

    public static Task call(Func<Task> endpoint_function, string debug_name, WAY_ON? way_on = WAY_ON.BACK) =>
        call(
            async () =>
            {
                await endpoint_function();
                return true;
            },
            debug_name,
            way_on: way_on);

    /// <summary>For calls that change nothing and so need no transaction id.</summary>
    /// <param name="silent">Doesn't tell the player.</param>
    /// <param name="way_on">What the player is told when the service fails; nothing when the caller does that.</param>
    /// <exception cref="Exception">The service has failed, and nothing of the call was done.</exception>
    public static async Task<T> call<T>(
        Func<Task<T>> endpoint_function, string debug_name, bool silent = false, WAY_ON? way_on = WAY_ON.BACK)
    {
        var failures = 0;
        tell_player(SHOW_TYPE.SHOW, DEFAULT_WAIT_BEFORE_BUSY);

        for (var back_off = BACK_OFF_STEP_MILLISECONDS; ; back_off += BACK_OFF_STEP_MILLISECONDS)
        {
            try
            {
                await CHEAT_MANAGER.check_fake_internet_cheat();
                var reply = await endpoint_function();
                tell_player(SHOW_TYPE.HIDE, 0);
                return reply;
            }
            catch (Exception error) when (is_of_connection(error))
            {
                GLOBAL.WARN_PRINT($"{debug_name} has failed and is tried again: {error.Message}");
                tell_player(SHOW_TYPE.ERROR, NO_TIMEOUT);
            }
            catch (Exception error) when (++failures < MAX_FAILURES)
            {
                GLOBAL.WARN_PRINT($"{debug_name} has failed and is tried again: {error.Message}");
            }
            catch (Exception error)
            {
                tell_player(SHOW_TYPE.HIDE, 0);

                if (way_on is { } told && !silent)
                    await tell(error, told);

                if (way_on != WAY_ON.TRY_AGAIN)
                    throw;

                failures = 0;
                back_off = 0;
            }

            await ENGINE.world.Clock.Delay(back_off);
        }

        void tell_player(SHOW_TYPE type, float seconds)
        {
            if (!silent)
                show_or_hide_delegate.raise?.Invoke(type, seconds);
        }
    }
}
