/*
 * Starts the long-lived services and opens the backend session, once there is a connection. From
 * reinitialise on, control moves through callbacks: the backend calls on_init, which subscribes
 * process_user to the inventory, and the view it receives leads through check_user to the intro
 * scene's initialisation_finished. The methods are static and reach the scene through intro_scene,
 * which init has to set first.
 */
namespace Kelvo.Game;

/// <remarks>Once for each run of the program: the services that live as long as it, and the player's session.</remarks>
public partial class FIRST_START
{
    static readonly SHARED<bool> initialised = new();

    static void init_body()
    {
        if (initialised.value)
            return;

        // Set before the work below, so a second call returns even if the first one ended in an
        // exception.
        initialised.value = true;
        ENGINE.world.Application.AddressOpened += on_deep_link_activated;

        // The event covers addresses opened while the game runs. The one that launched it is read
        // here.
        if (ENGINE.world.Host.LaunchAddress is { Length: > 0 } address)
            on_deep_link_activated(address);

        start_service(() => F2P_FACEBOOK_MANAGER.get()?.init());
        start_service(KELVO_HELPSHIFT_MANAGER.init);
        start_service(APPSFLYER_MANAGER.init);
        start_service(KELVO_SIGNIN_MANAGER.init);
        start_service(Vantrel_TTS_Singleton.init);
        reinitialise();
    }

    /// <summary>No service is worth a game that doesn't start.</summary>
    static void start_service(Action start)
    {
        // This catches what is thrown during the call itself, not what fails later in work that
        // the service leaves running.
        try
        {
            start();
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"The game starts without one of its services: {error}");
        }
    }

    static void reinitialise()
    {
        intro_scene.value.set_initialisation_loading_progress(INIT_BACKEND_PROGRESS);
        BACKEND_MANAGER.init(api => ENGINE.world.MainThread.Forget(on_init(api)), intro_scene.value.set_initialisation_loading_progress);
    }

    static async Task on_init(IBackend api)
    {
        intro_scene.value.set_initialisation_loading_progress(CLIENT_ON_INIT_PROGRESS);

        var reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().on_init, api.Session.User.Id, way_on: CALL_FAILURE.WAY_ON.TRY_AGAIN);
        BACKEND_MANAGER.server_version.value = reply.version;
        BACKEND_MANAGER.subscribe_to_inventory_change(process_user);
    }

    static void process_user(InventoryView view)
    {
        // The first view is enough. Without this, a later inventory change would run the rest of
        // the start again.
        BACKEND_MANAGER.unsubscribe_to_inventory_change(process_user);
        ENGINE.world.MainThread.Forget(check_user(view));
    }

    static async Task check_user(InventoryView view)
    {
        // A mismatch is only reported. The start goes on either way.
        if (await BACKEND_MANAGER.get().sync_issue(view))
            report_sync_issue(F2P_SAVE_MANAGER.get_app_data().user_id);

        done_backend_user();
    }

    static void report_sync_issue(long local_user_id)
    {
        GLOBAL.DEBUG_ERROR("Sync error");
        HELPSHIFT_MANAGER.alt_account.value = $"A:{local_user_id}";
        F2P_ANALYTICS_MANAGER.log_event("syncError", new() { ["localAccount"] = BASE_UTILITIES.to_string(local_user_id) });
    }

    static void done_backend_user()
    {
        intro_scene.value.set_initialisation_loading_progress(DONE_BACKEND_USER_PROGRESS);
        TUTORIAL_DATA.init();
        first_start_finished();
    }

    static void first_start_finished() => ENGINE.world.MainThread.Forget(intro_scene.value.initialisation_finished());
}
