namespace Kelvo.Game;

/// <remarks>
/// The cloud service has a copy of the document, and so has the save manager: only the difference between that copy and
/// the document is sent. After any trouble nobody knows what has arrived, so the whole document follows.
/// </remarks>
public abstract partial class F2P_SAVE_MANAGER
{
    const int DELAY_FRAMES_BEFORE_SENDING_USER_DATA = 4;
    const float INITIAL_BACKOFF_SECONDS = 1;
    const float MAX_BACKOFF_SECONDS = 30;
    const float BACKOFF_STEP_MULTIPLIER = 2;
    const int MAX_SECONDS_TO_FINISH = 5;

    string serialised_user_data_on_server = "";
    string pending_serialised_user_data_to_save = "";
    MONGODB_UPDATE? pending_changes;
    bool should_send_full_user_data;

    Task? user_data_save_task;
    int user_data_save_delay_frames_remaining;
    float backoff_seconds = INITIAL_BACKOFF_SECONDS;

    /// <summary>Why the last save has failed. It is tried again until it succeeds.</summary>
    public Exception? save_failure { get; private set; }

    /// <summary>Only what was loaded can be saved.</summary>
    public bool has_loaded_user_data => serialised_user_data_on_server != "";

    public bool have_pending_user_data_to_send() =>
        pending_serialised_user_data_to_save != "" && (should_send_full_user_data || pending_changes is { is_empty: false });

    public bool save_is_in_progress() => user_data_save_task is { IsCompleted: false };

    /// <summary>Stores the whole document and gives the members that the service owns.</summary>
    protected abstract Task<string> store_user_data(string serialised_user_data);

    protected abstract Task<UPDATE_USER_DATA_RESPONSE> update_user_data(string device_id, string json_data);

    /// <summary>Notes what has changed. It leaves with the next send, together with whatever changes until then.</summary>
    public void start_async_user_data_save()
    {
        if (!has_loaded_user_data)
            return;

        prepare_to_save_user_data();

        if (have_pending_user_data_to_send() && user_data_save_delay_frames_remaining == 0)
            user_data_save_delay_frames_remaining = DELAY_FRAMES_BEFORE_SENDING_USER_DATA;
    }

    protected virtual void prepare_to_save_user_data()
    {
        var player_info = user_data.single_player_info;
        user_data._id = BACKEND_MANAGER.get().get_user_id() ?? user_data._id;
        user_data.set_profile_data(player_info.name, player_info.profile_picture_url);
        pending_serialised_user_data_to_save = WireJson.Write(user_data);
        find_pending_changes();
    }

    void find_pending_changes()
    {
        pending_changes = UTILITIES.get_changes(serialised_user_data_on_server, pending_serialised_user_data_to_save);
        should_send_full_user_data |= pending_changes == null;
    }

    protected override void OnStep()
    {
        if (!BASE_UTILITIES.countdown_triggered(ref user_data_save_delay_frames_remaining)
            || !has_loaded_user_data
            || !have_pending_user_data_to_send())
            return;

        if (save_is_in_progress())
            user_data_save_delay_frames_remaining = DELAY_FRAMES_BEFORE_SENDING_USER_DATA;
        else
            user_data_save_task = send_pending_user_data_async();
    }

    async Task send_pending_user_data_async()
    {
        var document = user_data;
        var delay_frames = DELAY_FRAMES_BEFORE_SENDING_USER_DATA;

        try
        {
            await send_pending_user_data_to_server_async();
            backoff_seconds = INITIAL_BACKOFF_SECONDS;
            save_failure = null;
        }
        catch (Exception error)
        {
            save_failure = error;
            GLOBAL.DEBUG_ERROR($"User data send failed {error.Message}");
            if (document != user_data)
                return;

            should_send_full_user_data = true;
            delay_frames = (int)MathF.Ceiling(backoff_seconds * Clock.StepsPerSecond);
            backoff_seconds = Math.Min(backoff_seconds * BACKOFF_STEP_MULTIPLIER, MAX_BACKOFF_SECONDS);
        }

        if (document == user_data && have_pending_user_data_to_send())
            user_data_save_delay_frames_remaining = delay_frames;
    }

    async Task send_pending_user_data_to_server_async()
    {
        var document = user_data;
        var sent = pending_serialised_user_data_to_save;
        var server_controlled_fields = should_send_full_user_data ? await store_whole_document_async(sent) : await send_pending_changes_async();

        // Another document has taken the place of the one that was sent.
        if (document != user_data)
            return;

        if (server_controlled_fields == null)
        {
            clear_user_data();
            await BACKEND_MANAGER.show_multi_device_popup();
            return;
        }

        var values = USER_DATA.deserialise_server_controlled_fields(server_controlled_fields, GLOBAL.DEBUG_ERROR)
            ?? throw new InvalidOperationException("Error deserialising server_controlled_fields_json");

        serialised_user_data_on_server = sent;
        update_server_controlled_fields(values);
        should_send_full_user_data = false;

        // Saved again meanwhile: what is new since then goes next.
        if (pending_serialised_user_data_to_save != sent)
        {
            find_pending_changes();
            return;
        }

        pending_serialised_user_data_to_save = "";
        pending_changes = null;
    }

    /// <summary>Nothing when another device has saved since the document was loaded: it would lose what it has saved.</summary>
    async Task<string?> store_whole_document_async(string document)
    {
        var on_server = WireJson.Read<USER_DATA>(await get_user_data(user_data._id))!;
        var loaded = WireJson.Read<USER_DATA>(serialised_user_data_on_server)!;

        return on_server.current_device_id == loaded.current_device_id || on_server.current_device_id == user_data.current_device_id
            ? await store_user_data(document)
            : null;
    }

    /// <summary>Nothing when another device has saved since: then the changes build on a document that is no more.</summary>
    async Task<string?> send_pending_changes_async()
    {
        var response = await update_user_data(UTILITIES.get_multi_device_detection_device_id(), WireJson.Write(pending_changes));

        return response.code switch
        {
            UPDATE_USER_DATA_RESPONSE.RESPONSE_CODE.SUCCESS => response.server_controlled_fields_json,
            UPDATE_USER_DATA_RESPONSE.RESPONSE_CODE.MODIFIED_BY_OTHER_DEVICE => null,
            _ => throw new InvalidOperationException($"Unexpected update_user_data() response code: {response.code}"),
        };
    }

    /// <summary>Takes over what the service has decided, here and in the copy of what it has, so that it doesn't count as a change.</summary>
    public void update_server_controlled_fields(IReadOnlyDictionary<string, object>? name_to_value)
    {
        if (!has_loaded_user_data)
            return;

        user_data.update_server_controlled_fields(name_to_value);

        var on_server = WireJson.Read<USER_DATA>(serialised_user_data_on_server)!;
        on_server.update_server_controlled_fields(name_to_value);
        serialised_user_data_on_server = WireJson.Write(on_server);
    }

    /// <summary>
    /// Saves and sends everything now, for whoever is about to close the program or to load the document again. Gives up
    /// after a few seconds.
    /// </summary>
    public async Task finish_saving_async()
    {
        save();
        ROUND_RESULT.write_down();

        if (user_data_save_delay_frames_remaining > 1)
            user_data_save_delay_frames_remaining = 1;

        var clock = ENGINE.world.Clock;
        var latest = clock.UnscaledSeconds + MAX_SECONDS_TO_FINISH;

        while (has_loaded_user_data && (have_pending_user_data_to_send() || save_is_in_progress()) && clock.UnscaledSeconds < latest)
            await clock.Delay(0);
    }
}
