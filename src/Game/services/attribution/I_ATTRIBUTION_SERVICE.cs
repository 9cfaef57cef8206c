namespace Kelvo.Game;

/// <summary>Who tells the publisher where players have heard of the game, as its own library offers it.</summary>
public interface I_ATTRIBUTION_SERVICE
{
    void set_is_debug(bool is_debug);

    /// <param name="listener">Told where the player comes from, on the main thread; maybe late, or never.</param>
    void init_sdk(string developer_key, string store_id, APPSFLYER_MANAGER listener);

    /// <summary>Has it also count what adverts earn.</summary>
    void start_ad_revenue();

    void start_sdk();

    void send_event(string name, IReadOnlyDictionary<string, string> values);

    void log(string line);
}
