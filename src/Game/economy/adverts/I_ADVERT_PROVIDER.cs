namespace Kelvo.Game;

public enum AD_KIND
{
    /// <summary>Comes by itself, between a round and the menus.</summary>
    INTERSTITIAL,

    /// <summary>Chosen by the player, for a reward.</summary>
    REWARDED,
}

/// <summary>
/// Who has full-screen adverts, as its own library offers them. What becomes of an advert is told to the handler that asked
/// for it, on the main thread; it may come late, or never.
/// </summary>
public interface I_ADVERT_PROVIDER
{
    /// <summary>Told before <see cref="initialise"/>. Who sends nothing anywhere needs no consent.</summary>
    void set_consent(bool consent)
    {
    }

    /// <inheritdoc cref="set_consent"/>
    void set_meta_data(string key, string value)
    {
    }

    Task initialise() => Task.CompletedTask;

    void on_application_pause(bool paused)
    {
    }

    bool is_ready(AD_KIND kind);

    /// <summary>Fetches the next one.</summary>
    void load(AD_HANDLER handler)
    {
    }

    void show(AD_HANDLER handler);
}
