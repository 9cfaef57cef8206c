namespace Kelvo.Game;

/// <remarks>A network that is slow or gone, to see how the game copes.</remarks>
public partial class CHEAT_MANAGER
{
    const int SLOW_INTERNET_MILLIS = 5_000;

    public FAKE_SLOW_INTERNET fake_slow_internet;

    public enum FAKE_SLOW_INTERNET
    {
        NORMAL,
        SLOW,
        DISCONNECTED,
    }

    /// <summary>Awaited before each call to the server, where a failure counts as one of the call.</summary>
    public static async Task check_fake_internet_cheat()
    {
        if (get() is not { fake_slow_internet: not FAKE_SLOW_INTERNET.NORMAL } manager)
            return;

        var is_disconnected = manager.fake_slow_internet == FAKE_SLOW_INTERNET.DISCONNECTED;
        await ENGINE.world.Clock.Delay(SLOW_INTERNET_MILLIS);

        if (is_disconnected)
            throw new TimeoutException("Fake Timeout");
    }

    [Cheat(label_method_name: nameof(fake_slow_internet_state))]
    public void toggle_fake_slow_internet() => next_enum(ref fake_slow_internet);

    public string fake_slow_internet_state() => $"Network:{fake_slow_internet}";
}
