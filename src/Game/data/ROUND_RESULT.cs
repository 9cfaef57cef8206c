using static Kelvo.Game.CALL_FAILURE;

namespace Kelvo.Game;

/// <summary>
/// Brings the result of a round to the service. It is written down before it leaves: whatever the service can't take now, or
/// the end of the program has cut short, is sent once more before the next round. It is the same call each time, so it is paid
/// once.
/// </summary>
public static class ROUND_RESULT
{
    const string FILE_NAME = "round_result";

    // Also here, since a full disk takes no files either.
    static readonly SHARED<KEPT?> kept = new(() => SAVE_MANAGER.load_body<KEPT>(FILE_NAME));

    /// <summary>A call that the service has not answered yet.</summary>
    public class KEPT
    {
        public long user_id;
        public string endpoint_name = "";
        public string arguments = "";
    }

    public static bool is_kept => kept.value is { } call && call.user_id == BACKEND_MANAGER.get().get_user_id();

    /// <summary>Nothing when the service can't take it now, of which the player has been told.</summary>
    public static async Task<T?> send<T>(string endpoint_name, object result) where T : class
    {
        var call = new KEPT
        {
            user_id = BACKEND_MANAGER.get().get_user_id() ?? GLOBAL.INVALID_LONG,
            endpoint_name = endpoint_name,
            arguments = CloudEndpoints.Find(endpoint_name)!.WriteArguments(result, Guid.NewGuid().ToString()),
        };
        kept.value = call;
        write_down();

        try
        {
            var reply = await RETRY_ENDPOINT.call(() => KelvoMicroserviceClient.repeat<T>(endpoint_name, call.arguments), endpoint_name, way_on: null);
            forget();
            return reply;
        }
        catch (Exception error)
        {
            await tell_that_it_waits(error);
            return null;
        }
    }

    /// <summary>To be called before the next round: its start ends the one before.</summary>
    /// <exception cref="BackendException">There is no room to save it, and so none for another round.</exception>
    public static async Task send_kept()
    {
        if (!is_kept)
            return;

        var call = kept.value!;

        try
        {
            await RETRY_ENDPOINT.call(() => KelvoMicroserviceClient.repeat(call.endpoint_name, call.arguments), call.endpoint_name, way_on: null);
        }
        catch (BackendException error) when (error.Error == BackendException.CannotSave)
        {
            await tell_that_it_waits(error);
            throw;
        }
        catch (Exception error)
        {
            // Nobody is to be kept from playing by a round that the service will never understand.
            await tell(error, WAY_ON.RESULT_LOST);
        }

        forget();
    }

    /// <returns>False as long as it would be lost with the program.</returns>
    public static bool write_down() => kept.value is not { } call || SAVE_MANAGER.save_body(FILE_NAME, call);

    static async Task tell_that_it_waits(Exception error)
    {
        if (write_down())
        {
            await tell(error, WAY_ON.RESULT_KEPT);
            return;
        }

        await tell_unsaved_result();
        var application = ENGINE.world.Application;
        application.AskedToClose -= warn_before_closing;
        application.AskedToClose += warn_before_closing;
    }

    // Once is enough. And there may be some room by now.
    static bool warn_before_closing()
    {
        ENGINE.world.Application.AskedToClose -= warn_before_closing;

        if (write_down())
            return false;

        ENGINE.world.MainThread.Forget(tell_unsaved_result());
        return true;
    }

    static void forget()
    {
        kept.value = null;
        SAVE_MANAGER.delete_file(FILE_NAME);
    }
}
