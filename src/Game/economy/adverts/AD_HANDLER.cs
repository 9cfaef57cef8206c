namespace Kelvo.Game;

/// <summary>Turns what is heard of an advert into one answer for whoever has asked for it. The music waits meanwhile.</summary>
public abstract class AD_HANDLER(AD_KIND kind)
{
    /// <summary>An advert of which nothing more is heard counts as closed: it must not hold the player.</summary>
    public const float MAX_SILENT_SECONDS = 60;

    const float MAX_SECONDS_BETWEEN_LOADS = 64;

    protected Action? ad_finished_callback;
    protected Action? ad_failed_callback;

    bool can_reward;
    bool ad_did_close;
    bool is_showing;
    float silence_timer;
    float load_timer;
    float seconds_between_loads = GLOBAL.ONE_SECOND;

    public AD_KIND kind { get; } = kind;

    protected bool is_available => AD_MANAGER.provider.value.is_ready(kind);

    protected bool can_show => is_available && !is_showing;

    public void load_ad() => AD_MANAGER.provider.value.load(this);

    /// <summary>Without a connection every load fails, so each waits longer than the one before.</summary>
    public void ad_failed_load(string message)
    {
        GLOBAL.WARN_PRINT($"No {kind} advert: {message}");
        load_timer = seconds_between_loads;
        seconds_between_loads = Math.Min(seconds_between_loads * 2, MAX_SECONDS_BETWEEN_LOADS);
    }

    public void ad_failed_show(string message)
    {
        GLOBAL.WARN_PRINT($"A {kind} advert could not be shown: {message}");
        ad_closed();
    }

    /// <summary>The player has seen enough of it, which some providers tell only after it has closed.</summary>
    public void ad_can_reward()
    {
        can_reward = true;
        silence_timer = is_showing ? MAX_SILENT_SECONDS : UTILITIES.TIMER_OFF;

        if (ad_did_close)
            answer(ref ad_finished_callback);
    }

    public void ad_closed()
    {
        ad_did_close = true;

        if (is_showing)
        {
            is_showing = false;
            silence_timer = UTILITIES.TIMER_OFF;
            SOUND_MANAGER.get().resume_music();
            load_ad();
        }

        if (can_reward)
            answer(ref ad_finished_callback);
        else
            answer(ref ad_failed_callback);
    }

    internal void update()
    {
        if (UTILITIES.timer_done(ref silence_timer))
            ad_closed();

        if (UTILITIES.timer_done(ref load_timer))
            load_ad();
    }

    protected void show_ad(Action? finished, Action? failed)
    {
        (ad_finished_callback, ad_failed_callback) = (finished, failed);
        can_reward = ad_did_close = false;
        is_showing = true;
        silence_timer = MAX_SILENT_SECONDS;
        seconds_between_loads = GLOBAL.ONE_SECOND;
        SOUND_MANAGER.get().pause_music();

        try
        {
            AD_MANAGER.provider.value.show(this);
        }
        catch (Exception error)
        {
            ad_failed_show(error.Message);
        }
    }

    // Whatever else is heard of the same advert, nobody is answered twice.
    static void answer(ref Action? callback)
    {
        var waiting = callback;
        callback = null;
        waiting?.Invoke();
    }
}

/// <summary>Adverts between a round and the menus.</summary>
public class INTERSTITIAL_AD_HANDLER() : AD_HANDLER(AD_KIND.INTERSTITIAL)
{
    public bool interstitial_ad_available() => is_available;

    /// <param name="callback">Goes on, also when there is no advert.</param>
    public void show_ad(Action callback)
    {
        if (can_show)
        {
            show_ad(callback, callback);
            return;
        }

        load_ad();
        callback();
    }
}

/// <summary>Adverts that the player watches for a reward.</summary>
public class REWARDED_AD_HANDLER() : AD_HANDLER(AD_KIND.REWARDED)
{
    public bool rewarded_ad_available() => is_available;

    /// <param name="success">Gives the reward.</param>
    public new void show_ad(Action success, Action failure)
    {
        if (can_show)
            base.show_ad(success, failure);
        else
            failure();
    }
}
