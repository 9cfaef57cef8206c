namespace Kelvo.Game;

/// <remarks>A network that is slow or gone, to see how the game copes.</remarks>
public partial class CHEAT_MANAGER
{
    const int NO_MILLIS = 0;
    const int MILLIS_FOREVER = int.MaxValue;
    const int SLOW_INTERNET_MILLIS = 5_000;
    const int MILLIS_BETWEEN_CHECKS = 1_000;

    public FAKE_SLOW_INTERNET fake_slow_internet;

    // Only for what waits by itself; calls to the server always wait equally long.
    public float min_slow_internet_seconds = 5;
    public float max_slow_internet_seconds = 10;

    public enum FAKE_SLOW_INTERNET
    {
        NORMAL,
        SLOW,
        DISCONNECTED,
    }

    public bool is_fake_slow_internet => fake_slow_internet != FAKE_SLOW_INTERNET.NORMAL;

    /// <summary>Awaited before each call to the server, where a failure counts as one of the call.</summary>
    public static async Task check_fake_internet_cheat()
    {
        if (get() is not { is_fake_slow_internet: true } manager)
            return;

        var is_disconnected = manager.fake_slow_internet == FAKE_SLOW_INTERNET.DISCONNECTED;
        await ENGINE.world.Clock.Delay(SLOW_INTERNET_MILLIS);

        if (is_disconnected)
            throw new TimeoutException("Fake Timeout");
    }

    [Cheat(label_method_name: nameof(fake_slow_internet_state))]
    public void toggle_fake_slow_internet() => next_enum(ref fake_slow_internet);

    public string fake_slow_internet_state() => $"Network:{fake_slow_internet}";

    /// <summary>Waits as long as a slow network might take, or for ever without one, unless the caller gives up.</summary>
    public async Task do_fake_slow_internet_delay(Func<bool> cancel_check_callback)
    {
        for (var millis_left = get_delay_millis(); millis_left > 0 && !cancel_check_callback(); millis_left -= MILLIS_BETWEEN_CHECKS)
            await World.Clock.Delay(MILLIS_BETWEEN_CHECKS);
    }

    public int get_random_millis() =>
        (int)(UTILITIES.get_random_in_range(min_slow_internet_seconds, max_slow_internet_seconds) * GLOBAL.MILLIS_PER_SECOND);

    int get_delay_millis() => fake_slow_internet switch
    {
        FAKE_SLOW_INTERNET.SLOW => get_random_millis(),
        FAKE_SLOW_INTERNET.DISCONNECTED => MILLIS_FOREVER,
        _ => NO_MILLIS,
    };
}
