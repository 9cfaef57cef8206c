using System.Globalization;

namespace Kelvo.Game;

/// <remarks>Keeps the device record's account in step with the backend's, and replaces accounts.</remarks>
public partial class BACKEND_MANAGER
{
    const string STATS_DOMAIN = "game";
    const string USER_ID_STAT = "app_data.user_id";
    const string PLAYER_XP_STAT = "app_data.player_xp";
    const string MARKED_FOR_DELETION_STAT = "marked_for_deletion";

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    public void store_new_user(bool player_signed_in, long player_xp)
    {
        app_data.user_id = get_user_id() ?? app_data.user_id;
        app_data.player_xp = player_xp;
        app_data.user_realm = get_realm();
        app_data.player_signed_in = player_signed_in;
        F2P_SAVE_MANAGER.get().save_non_user_data();
    }

    public bool should_store_user() => !app_data.has_user_id || app_data.user_realm != get_realm();

    public void store_user_if_needed()
    {
        if (should_store_user())
            store_new_user(player_signed_in: true, get_currency_amount(CURRENCIES.PLAYER_XP_ID));
    }

    /// <summary>
    /// Whether the device remembers another player than the one who is signed in, or one who was further. The account may
    /// have been moved, so the backend's own notes decide in doubt.
    /// </summary>
    public async Task<bool> sync_issue(InventoryView view)
    {
        if (should_store_user())
            return false;

        var player_id = get_user_id() ?? GLOBAL.INVALID_LONG;
        var player_xp = view.Currencies.GetValueOrDefault(CURRENCIES.PLAYER_XP_ID);
        var before = (app_data.user_id, app_data.player_xp);

        if (player_id != app_data.user_id)
            app_data.user_id = await set_from_stats(player_id, USER_ID_STAT, app_data.user_id);

        if (player_xp < app_data.player_xp)
            app_data.player_xp = await set_from_stats(player_id, PLAYER_XP_STAT, app_data.player_xp);

        if (player_id != app_data.user_id || player_xp < app_data.player_xp)
            return true;

        app_data.player_xp = player_xp;
        if (before != (app_data.user_id, app_data.player_xp))
            F2P_SAVE_MANAGER.get().save_non_user_data();

        return false;
    }

    static async Task<long> set_from_stats(long player_id, string key, long default_value)
    {
        try
        {
            var stats = await BACKEND.api.Stats.GetPublic(STATS_DOMAIN, player_id);
            return long.TryParse(stats.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : default_value;
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR(error.Message);
            return default_value;
        }
    }

    /// <summary>Leaves the account for a new one.</summary>
    /// <inheritdoc cref="change_user"/>
    public Task<bool> create_new_user(string reason, Func<Task>? last_work = null) =>
        change_user(() => BACKEND.api.Accounts.CreateUser(), reason, player_signed_in: false, last_work);

    /// <summary>Leaves the account for another one.</summary>
    /// <param name="get_token">Gives the right to play the other account.</param>
    /// <param name="last_work">What is to be done in the old account, once it is certain that there is another one.</param>
    /// <returns>Whether that has worked; if not, the player still has the old account and may try again.</returns>
    public async Task<bool> change_user(Func<Task<TokenResponse>> get_token, string reason, bool player_signed_in, Func<Task>? last_work = null)
    {
        var save_manager = F2P_SAVE_MANAGER.get();
        await save_manager.finish_saving_async();
        var has_changed = await replace_user(get_token, last_work);

        if (has_changed)
        {
            app_data.reset_for_next_player();
            store_new_user(player_signed_in, player_xp: 0);
            update_subscriptions_for_current_player();
            log_token(reason, use_context: true);
        }

        // Whoever plays now: without a document nothing would be saved.
        if (!save_manager.has_loaded_user_data)
            await save_manager.load_user_data_async();

        return has_changed;
    }

    static async Task<bool> replace_user(Func<Task<TokenResponse>> get_token, Func<Task>? last_work)
    {
        try
        {
            var token = await get_token();
            if (last_work != null)
                await last_work();

            // From here on nothing of the old document may reach the other account.
            F2P_SAVE_MANAGER.get().clear_user_data();
            await BACKEND.api.Session.Apply(token);
            return true;
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"The account could not be replaced: {error.Message}");
            return false;
        }
    }

    /// <summary>Leaves the account for a new one and has the backend delete it.</summary>
    /// <param name="sign_out">Leaves the outside services that vouch for the player.</param>
    /// <returns>Whether that has worked; if not, the player may try again.</returns>
    public async Task<bool> delete_user(Func<Task>? sign_out = null)
    {
        // The new player's possessions are no news for the screens that still show the old one.
        var listeners = inventory_view_updated_delegate.release();

        if (await create_new_user("delete_user", () => mark_for_deletion(sign_out)))
            return true;

        if (listeners != null)
            inventory_view_updated_delegate.add(listeners, is_up_to_date: true);

        return false;
    }

    static async Task mark_for_deletion(Func<Task>? sign_out)
    {
        var epoch = await F2P_UTILITIES.get_server_epoch_async();
        if (sign_out != null)
            await sign_out();

        await BACKEND.api.Stats.SetPrivate(MARKED_FOR_DELETION_STAT, epoch.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>A player from before there was energy, who has not been told of it yet.</summary>
    public static bool existing_user_switching_to_energy() =>
        TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT21_THE_PROWLE) && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT71_ENERGY_WELCOME);
}
