/*
 * Runs the start as one asynchronous chain. OnStarted launches init, which loads the first scene,
 * starts cheats, saves and sound, and copies the configuration into static settings. It then waits
 * for the intro scene and for a connection before init_body starts the remaining services and the
 * session. The settings are filled before that, so those services find them in place.
 */
using static Kelvo.Game.NO_CONNECTION_POPUP;

namespace Kelvo.Game;

/// <summary>
/// Brings the game from its start to the menus: services first, then the session with the backend. How far it has come, it
/// tells the scene with the loading bar. It goes on when its own scene has gone.
/// </summary>
public partial class FIRST_START : Component
{
    /// <summary>
    /// Shares of the loading bar filled by the start, in rising order. The screens share the rest:
    /// at 0.2 with half of them loaded, the bar stands at 0.2 + 0.5 * 0.8 = 0.6.
    /// </summary>
    public const float INIT_ONLINE_SERVICES_PROGRESS = 0.05f;
    public const float INIT_BACKEND_PROGRESS = 0.1f;
    public const float CLIENT_ON_INIT_PROGRESS = 0.15f;
    public const float DONE_BACKEND_USER_PROGRESS = 0.2f;

    const int RETRY_MILLISECONDS = 2_000;

    static readonly SHARED<INTRO_SCENE> intro_scene = new(() => null!);

    CONFIG? config;

    protected override void OnCreated()
    {
        GLOBAL.INFO_PRINT($"Region:{UTILITIES.get_region_string()}, {UTILITIES.get_device_memory_gb()}GB memory");
    }

    protected override void OnStarted() => World.MainThread.Forget(init());

    async Task init()
    {
        await UTILITIES.load_scene(SCENE_STYLE.FIRST_SCENE);
        KELVO_CHEAT_MANAGER.init();
        KELVO_SAVE_MANAGER.init();

        // Before there is anything to press: each press is heard.
        start_service(KELVO_SOUND_MANAGER.get().init);
        config = load_config();

        // Without a configuration each of these settings keeps the value it had, and the start
        // goes on.
        if (config != null)
        {
            (BACKEND_MANAGER.config_default_cid.value, BACKEND_MANAGER.config_default_pid.value) = (config.cid, config.pid);
            KELVO_UTILITIES.store_page.value = config.store_page;
            KELVO_UTILITIES.info_url.value = config.info_url;
            KELVO_HELPSHIFT_MANAGER.support_address.value = config.support_address;
            OUR_MAILCHIMP_MANAGER.settings.value = config.newsletter;
            OUR_MORE_GAMES_MANAGER.MORE_GAMES_URL.value = config.more_games_url;
            OUR_SERVER_MANAGER.server_address.value = config.query_url;
            APPSFLYER_MANAGER.settings.value = config.attribution;
        }

        KELVO_UTILITIES.init();

        // This completes only when the loading bar has finished appearing, so the progress set
        // next can be seen.
        intro_scene.value = await INTRO_SCENE.get_async();
        intro_scene.value.set_initialisation_loading_progress(INIT_ONLINE_SERVICES_PROGRESS);
        await wait_for_online_services();
        init_body();
    }

    /// <summary>However long it takes: without them there is no player.</summary>
    async Task wait_for_online_services()
    {
        // Only a try without an exception leaves the loop. Each failure raises the error popup and
        // waits two seconds before the next try.
        while (true)
        {
            try
            {
                await CHEAT_MANAGER.check_fake_internet_cheat();
                await initialise_online_services(config);
                break;
            }
            catch (Exception error)
            {
                GLOBAL.WARN_PRINT($"The online services don't answer and are asked again: {error.Message}");
                show_or_hide_delegate.raise?.Invoke(SHOW_TYPE.ERROR, DEFAULT_SHOW_ERROR_SECONDS);
                await ENGINE.world.Clock.Delay(RETRY_MILLISECONDS);
            }
        }

        show_or_hide_delegate.raise?.Invoke(SHOW_TYPE.HIDE, 0);
    }

    static Task initialise_online_services(CONFIG? config)
    {
        // A configuration that could not be read counts as development. The result only goes into
        // the log line.
        var is_production = !GLOBAL.IS_DEVELOPMENT_BUILD && config != null && BACKEND_CONSTANTS.is_production_realm(config.pid);
        GLOBAL.INFO_PRINT($"Online services: {(is_production ? "production" : "development")}");
        // Without a connection this throws at once instead of returning a failed task. The
        // caller's try block catches both.
        return BACKEND.api.Connectivity.IsConnected ? Task.CompletedTask : throw new NoConnectivityException();
    }
}
