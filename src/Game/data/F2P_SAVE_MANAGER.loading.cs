namespace Kelvo.Game;

public delegate void ON_LOADED_DELEGATE(USER_DATA user_data);

public abstract partial class F2P_SAVE_MANAGER
{
    const int RETRY_MILLISECONDS = 500;
    const int MAX_RETRY_MILLISECONDS = 8_000;

    /// <summary>Raised once, with the first document that is loaded.</summary>
    public event ON_LOADED_DELEGATE? on_user_data_loaded;

    /// <summary>How long a download may take before the player is told to wait.</summary>
    public float seconds_before_no_connection_popup { get; set; } = NO_CONNECTION_POPUP.DEFAULT_WAIT_BEFORE_BUSY;

    protected abstract Task<string> get_user_data(long user_id);

    /// <summary>The parsed document and the very text that the service holds.</summary>
    public record DOWNLOADED_USER_DATA(USER_DATA user_data, string serialised_user_data);

    /// <summary>Loads the signed-in player's document, however long that takes.</summary>
    public async Task load_user_data_async()
    {
        GLOBAL.ASSERT_MESSAGE(!has_loaded_user_data, "Loading over existing data will lose unsaved changes");

        var replaced = user_data;
        var api = await BACKEND_MANAGER.get().get_api_async();
        var downloaded = await get_user_data_from_server_async(api.Session.User.Id);

        // Cleared meanwhile: whoever did that loads again.
        if (replaced != user_data)
            return;

        validate_user_data(downloaded.user_data);
        user_data = downloaded.user_data;

        var listeners = on_user_data_loaded;
        on_user_data_loaded = null;
        listeners?.Invoke(user_data);

        serialised_user_data_on_server = downloaded.serialised_user_data;
        check_if_should_send_full_user_data();
    }

    /// <summary>Another account's document, to be looked at only.</summary>
    public async Task<USER_DATA> get_other_user_data_async(long user_id) => (await get_user_data_from_server_async(user_id)).user_data;

    async Task<DOWNLOADED_USER_DATA> get_user_data_from_server_async(long user_id)
    {
        var failures = 0;
        show_or_hide_popup(NO_CONNECTION_POPUP.SHOW_TYPE.SHOW, seconds_before_no_connection_popup);

        for (var retry_milliseconds = RETRY_MILLISECONDS; ;)
        {
            try
            {
                await CHEAT_MANAGER.check_fake_internet_cheat();
                var text = await get_user_data(user_id);
                var downloaded = WireJson.Read<USER_DATA>(text) ?? throw new InvalidOperationException("Error deserialising USER_DATA");
                show_or_hide_popup(NO_CONNECTION_POPUP.SHOW_TYPE.HIDE, 0);
                return new DOWNLOADED_USER_DATA(downloaded, text);
            }
            catch (Exception error)
            {
                GLOBAL.DEBUG_ERROR($"Error loading user data '{error.Message}'");

                if (CALL_FAILURE.is_of_connection(error))
                    show_or_hide_popup(NO_CONNECTION_POPUP.SHOW_TYPE.ERROR, NO_CONNECTION_POPUP.FOREVER);
                else if (++failures % RETRY_ENDPOINT.MAX_FAILURES == 0)
                    await CALL_FAILURE.tell(error, CALL_FAILURE.WAY_ON.TRY_AGAIN);

                await ENGINE.world.Clock.Delay(retry_milliseconds);

                // Nobody is helped by asking again and again where nobody can answer.
                if (error is NoConnectivityException)
                    retry_milliseconds = Math.Min(2 * retry_milliseconds, MAX_RETRY_MILLISECONDS);
            }
        }
    }

    static void show_or_hide_popup(NO_CONNECTION_POPUP.SHOW_TYPE type, float seconds) =>
        NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(type, seconds);

    /// <summary>Older documents may have fewer flags, and new ones have no name.</summary>
    static void validate_user_data(USER_DATA user_data)
    {
        if (user_data.tutorial_shown_array.Length < F2P_USER_DATA.MAX_NUM_TUTORIALS)
            ARRAY.resize(ref user_data.tutorial_shown_array!, F2P_USER_DATA.MAX_NUM_TUTORIALS);

        if (!user_data.is_default && !user_data.has_been_initialised)
            user_data.single_player_info.init_all_names(BACKEND_MANAGER.get_guest_name(BASE_UTILITIES.to_string(user_data._id)));
    }

    /// <summary>The next save sends everything when another program or another device has saved last.</summary>
    void check_if_should_send_full_user_data()
    {
        var saved_by = (user_data.client_version, user_data.save_data_version, user_data.current_device_id, user_data.default_user_data_hashcode);

        user_data.client_version = UTILITIES.get_version();
        user_data.save_data_version = USER_DATA.SAVE_DATA_VERSION;
        user_data.current_device_id = UTILITIES.get_multi_device_detection_device_id();

        // Where the program is still being changed, the layout of the document may change without a new version.
        if (!BACKEND_MANAGER.is_production_realm())
            user_data.default_user_data_hashcode = get_layout_hash();

        should_send_full_user_data = saved_by
            != (user_data.client_version, user_data.save_data_version, user_data.current_device_id, user_data.default_user_data_hashcode);
    }

    static int get_layout_hash() => Convert.ToInt32(BASE_UTILITIES.get_md5_sum(WireJson.Write(new USER_DATA()))[..8], 16);

    /// <summary>Forgets the document. Nothing of it is sent any more, and a send that is under way changes nothing here.</summary>
    public void clear_user_data()
    {
        user_data = new USER_DATA();
        serialised_user_data_on_server = "";
        pending_serialised_user_data_to_save = "";
        pending_changes = null;
        should_send_full_user_data = false;
        user_data_save_delay_frames_remaining = 0;
        user_data_save_task = null;
    }
}
