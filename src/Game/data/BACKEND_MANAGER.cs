namespace Kelvo.Game;

/// <summary>
/// The one session with the backend: who plays, and what the backend tells of the player's possessions, messages and other
/// devices. It is started once and lives as long as the program.
/// </summary>
public partial class BACKEND_MANAGER
{
    // How far the loading bar is, at each step of the start.
    public const float BACKEND_READY_LOADING_PERCENT = 0.11f;
    public const float DEVICE_REGISTERED_LOADING_PERCENT = 0.12f;
    public const float MULTI_DEVICE_LOADING_PERCENT = 0.13f;
    public const float ON_READY_CALLBACKS_LOADING_PERCENT = 0.14f;

    static readonly SHARED<BACKEND_MANAGER?> instance = new();

    readonly TaskCompletionSource<IBackend> api_source = new();
    readonly List<IDisposable> subscriptions = [];
    Action<IBackend>? on_ready_callbacks;
    bool is_signed_in;

    BACKEND_MANAGER()
    {
    }

    public static bool is_valid => instance.value != null;

    public KelvoMicroserviceClient ms_client { get; } = new();

    public static BACKEND_MANAGER get() => instance.obj;

    /// <summary>Lets developers' tools start the session again.</summary>
    public static void remove_instance()
    {
        instance.value?.stop();
        instance.value = null;
    }

    /// <summary>Starts the session, unless there is one.</summary>
    public static void init(Action<IBackend> on_init_callback, Action<float> update_loading)
    {
        if (!GLOBAL.PTR_IS_NOT_VALID_ELSE_ASSERT(instance.value, "Unexpected invalid pointer?"))
            return;

        log_token("pre_init", use_context: false);
        instance.value = new BACKEND_MANAGER();
        ENGINE.world.MainThread.Forget(instance.value.start(on_init_callback, update_loading));
    }

    async Task start(Action<IBackend> on_init_callback, Action<float> update_loading)
    {
        await RETRY_ENDPOINT.call(() => BACKEND.api.Session.Ready, nameof(IPlayerSession.Ready), CALL_FAILURE.WAY_ON.TRY_AGAIN);
        update_loading(BACKEND_READY_LOADING_PERCENT);
        is_signed_in = true;

        ENGINE.world.MainThread.Forget(register_device());
        update_loading(DEVICE_REGISTERED_LOADING_PERCENT);
        GLOBAL.INFO_PRINT($"BACKEND_MANAGER - User ID = {get_user_id_string()}; Guest ID = {get_guest_name()}");
        log_token("init", use_context: true);

        init_multi_device_check();
        ENGINE.world.MainThread.Forget(init_energy());
        update_loading(MULTI_DEVICE_LOADING_PERCENT);

        on_ready_callbacks?.Invoke(BACKEND.api);
        on_ready_callbacks = null;
        api_source.SetResult(BACKEND.api);
        update_loading(ON_READY_CALLBACKS_LOADING_PERCENT);

        setup_backend_subscriptions();
        on_init_callback(BACKEND.api);
        ONE_SECOND_TIMER.one_second_timer_triggered.add(one_second_timer_triggered);
    }

    void stop()
    {
        cancel_subscriptions();
        WALLET.owned = null;
        platform_subscription?.Dispose();
        ONE_SECOND_TIMER.one_second_timer_triggered.remove(one_second_timer_triggered);
    }

    static async Task register_device()
    {
        var device_id = UTILITIES.get_device_id();

        try
        {
            await BACKEND.api.Accounts.RegisterDevice(device_id);
        }
        catch (BackendException error) when (error.Error == BackendException.DeviceAlreadyInUse)
        {
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"RegisterDeviceID:{device_id}:ERROR:{error.Message}");
        }
    }

    /// <summary>A player is signed in and the backend can be asked.</summary>
    public bool is_ready() => is_signed_in;

    public bool has_connectivity() => is_ready() && BACKEND.api.Connectivity.IsConnected;

    /// <summary>Nothing before the session is ready.</summary>
    public IBackend? get_api() => is_ready() ? BACKEND.api : null;

    /// <summary>Calls back at once, or as soon as the session is ready.</summary>
    public void get_api(Action<IBackend> callback)
    {
        if (is_ready())
            callback(BACKEND.api);
        else
            on_ready_callbacks += callback;
    }

    public Task<IBackend> get_api_async() => api_source.Task;

    public Task<ContentObject> get_content(string content_id) => BACKEND.api.Content.Get(content_id);

    void setup_backend_subscriptions()
    {
        subscriptions.Add(BACKEND.api.Inventory.Subscribe(inventory_view_subscription_handler));
        subscriptions.Add(BACKEND.api.Mail.Subscribe(mail_subscription_handler));
        subscriptions.Add(BACKEND.api.Announcements.Subscribe(announcement_subscription_handler));
    }

    /// <summary>After another player has signed in.</summary>
    public void update_subscriptions_for_current_player()
    {
        cancel_subscriptions();
        forget_energy();
        setup_backend_subscriptions();
    }

    void cancel_subscriptions()
    {
        subscriptions.ForEach(subscription => subscription.Dispose());
        subscriptions.Clear();
    }

    /// <summary>Asks for the newest state of everything that the session listens to.</summary>
    public void refresh_subscriptions()
    {
        if (get_api() is not { } api)
            return;

        api.Inventory.Refresh();
        api.Mail.Refresh();
        api.Announcements.Refresh();
    }
}
