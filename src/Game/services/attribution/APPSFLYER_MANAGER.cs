namespace Kelvo.Game;

/// <summary>Tells an attribution service that the game is played, and what players do that brings others. There is none where nobody has set <see cref="platform"/>.</summary>
public class APPSFLYER_MANAGER : Component
{
    /// <summary>Set before the game starts.</summary>
    public static readonly SHARED<I_ATTRIBUTION_SERVICE?> platform = new();

    public static readonly SHARED<SETTINGS> settings = new(() => new());

    static readonly SHARED<APPSFLYER_MANAGER?> instance = new();

    /// <summary>The game as the service knows it.</summary>
    public record SETTINGS
    {
        public string developer_key = "";
        public string store_id = "";
    }

    public static void init()
    {
        if (platform.value == null || instance.is_valid)
            return;

        instance.value = UTILITIES.create_kept_component<APPSFLYER_MANAGER>();
        call(service => service.set_is_debug(false));
    }

    public static void log_event(string name, Dictionary<string, string>? values = null)
    {
        init();
        call(service => service.send_event(name, values ?? []));
    }

    public void onConversionDataSuccess(string data) => log(nameof(onConversionDataSuccess), data);

    public void onConversionDataFail(string error) => log(nameof(onConversionDataFail), error);

    public void onAppOpenAttribution(string data) => log(nameof(onAppOpenAttribution), data);

    public void onAppOpenAttributionFailure(string error) => log(nameof(onAppOpenAttributionFailure), error);

    protected override void OnStarted() => call(service =>
    {
        if (GLOBAL.IS_DEVELOPMENT_BUILD)
            service.set_is_debug(true);

        service.init_sdk(settings.value.developer_key, settings.value.store_id, this);
        service.start_ad_revenue();
        service.start_sdk();
    });

    static void log(string name, string text) => call(service => service.log($"{name}: {text}"));

    /// <summary>Whatever the service makes of it, the game goes on.</summary>
    static void call(Action<I_ATTRIBUTION_SERVICE> what)
    {
        try
        {
            if (platform.value is { } service)
                what(service);
        }
        catch (Exception error)
        {
            // Its message may hold the key.
            GLOBAL.WARN_PRINT($"The attribution service has failed: {error.GetType().Name}");
        }
    }
}
