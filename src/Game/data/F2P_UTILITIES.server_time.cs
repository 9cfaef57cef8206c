namespace Kelvo.Game;

public partial class F2P_UTILITIES
{
    static readonly SHARED<SERVER_CLOCK> server_clock = new(() => new(get_utc_time_ticks));

    /// <summary>Asks the server itself. The others are cheap and never fail.</summary>
    public static Task<long> get_utc_time_ticks() => new KelvoMicroserviceClient().get_utc_time_ticks();

    /// <inheritdoc cref="SERVER_CLOCK.get_server_epoch_async"/>
    public static Task<long> get_server_epoch_async() => server_clock.value.get_server_epoch_async();

    /// <summary>Calls back within this call while the last reading of the server's clock holds, else when there is a new one.</summary>
    public static void get_server_epoch(Action<long> callback)
    {
        ENGINE.world.MainThread.Forget(tell());

        async Task tell() => callback(await get_server_epoch_async());
    }

    /// <summary>For what is shown in each frame: never waits, and sees to it that the next calls know better.</summary>
    public static long get_server_epoch_using_cached_data()
    {
        _ = get_server_epoch_async();
        return server_clock.value.get_adjusted_epoch();
    }
}
