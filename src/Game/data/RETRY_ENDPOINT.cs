using static Kelvo.Game.NO_CONNECTION_POPUP;

namespace Kelvo.Game;

/// <summary>
/// Calls the cloud service until it answers, while a popup asks the player to wait. All tries of one call carry the same
/// transaction id, so what is asked for happens once, however many answers are lost.
/// </summary>
public static class RETRY_ENDPOINT
{
    const int BACK_OFF_STEP_MILLISECONDS = 1_000;

    /// <param name="debug_name">The endpoint's name.</param>
    public static Task<T> call<T, P>(Func<P, string, Task<T>> endpoint_function, P arg, string debug_name)
    {
        var transaction_guid = Guid.NewGuid().ToString();
        return call(() => endpoint_function(arg, transaction_guid), debug_name);
    }

    /// <summary>For endpoints without a reply.</summary>
    public static Task call<P>(Func<P, string, Task> endpoint_function, P arg, string debug_name)
    {
        var transaction_guid = Guid.NewGuid().ToString();
        return call(() => endpoint_function(arg, transaction_guid), debug_name);
    }

    public static Task call(Func<Task> endpoint_function, string debug_name) =>
        call(
            async () =>
            {
                await endpoint_function();
                return true;
            },
            debug_name);

    /// <summary>For calls that change nothing and so need no transaction id.</summary>
    /// <param name="silent">Doesn't tell the player.</param>
    public static async Task<T> call<T>(Func<Task<T>> endpoint_function, string debug_name, bool silent = false)
    {
        tell_player(SHOW_TYPE.SHOW, DEFAULT_WAIT_BEFORE_BUSY);

        for (var back_off = BACK_OFF_STEP_MILLISECONDS; ; back_off += BACK_OFF_STEP_MILLISECONDS)
        {
            T reply;

            try
            {
                await CHEAT_MANAGER.check_fake_internet_cheat();
                reply = await endpoint_function();
            }
            catch (Exception error)
            {
                GLOBAL.WARN_PRINT($"{debug_name} has failed and is tried again: {error.Message}");
                tell_player(SHOW_TYPE.ERROR, NO_TIMEOUT);
                await ENGINE.world.Clock.Delay(back_off);
                continue;
            }

            tell_player(SHOW_TYPE.HIDE, 0);
            return reply;
        }

        void tell_player(SHOW_TYPE type, float seconds)
        {
            if (!silent)
                show_or_hide_delegate.raise?.Invoke(type, seconds);
        }
    }
}
