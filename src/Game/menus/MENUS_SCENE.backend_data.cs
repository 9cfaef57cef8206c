namespace Kelvo.Game;

/// <remarks>
/// What the backend knows of the game and of the player. What has been read once stays for the next visit, unless the server
/// says that it has changed.
/// </remarks>
public partial class MENUS_SCENE
{
    const long UNINITIALISED_USER_ID = long.MinValue;

    public ContentRef<PROWLER_OFFERS_CONTENT> prowler_offers_content_link;
    public ContentRef<PROWLER_LEVELS_AND_STARS_CONTENT> prowler_levels_and_stars_content_link;
    public ContentRef<XP_LEVELS_CONTENT> xp_levels_content_link;
    public ContentRef<POWERUP_COST_CONTENT> powerup_cost_content_link;
    public STAGE_CONTENT_SO stage_contents = null!;
    public LEAGUE_CONTENT_SO leagues_contents = null!;

    // When the server's clock showed this, the tables were as they are here.
    static readonly SHARED<long> stage_content_changed_epoch = new();
    static readonly SHARED<long> league_content_changed_epoch = new();

    /// <summary>Whose goals are being counted.</summary>
    static readonly SHARED<long?> current_user_id = new(() => UNINITIALISED_USER_ID);
    static readonly SHARED<string> question_version = new(() => "");
    static readonly SHARED<bool> question_version_received = new();

    public delegate void BACKEND_DATA_FINISHED_LOADING_EVENT();

    /// <summary>Calls the listener at once when there is data, and after each loading.</summary>
    public static readonly SIGNAL<BACKEND_DATA_FINISHED_LOADING_EVENT> backend_data_finished_loading_delegate = new()
    {
        catch_up = listener =>
        {
            if (backend_data_finished_loading)
                listener();
        },
    };

    public static bool backend_data_finished_loading => backend_data_finished_loading_now.value;
    static readonly SHARED<bool> backend_data_finished_loading_now = new();

    async Task load_backend_data_async()
    {
        var content = BACKEND.api.Content;
        var (offers, levels_and_stars, xp_levels) = (
            content.Get(prowler_offers_content_link),
            content.Get(prowler_levels_and_stars_content_link),
            content.Get(xp_levels_content_link));

        if (!STAGE_DATA.inited() || stage_content_changed_epoch.value < MAIN_MENU.content_changed_epoch)
            await refresh_stage_content(await xp_levels);

        await BACKEND_MANAGER.get().ensure_inventory_has_downloaded_from_server_async();

        var collection = PROWLER_COLLECTION_MANAGER.get();
        await collection.get_all_prowlers_async();
        await collection.check_config();
        collection.set_prowler_power_data(await levels_and_stars, await offers);
        collection.set_xp_levels_data(await xp_levels);
        PROWLER_CONTENT_MANAGER.init(collection.get_all_prowler_content());
        KELVO_SAVE_MANAGER.get().subscribe_to_backend_inventory();

        if (!LEAGUE_DATA.inited() || league_content_changed_epoch.value < MAIN_MENU.content_changed_epoch)
        {
            LEAGUE_DATA.init_from_backend(await content.Get(leagues_contents.league_data.Select(league => league.Id)));
            F2P_UTILITIES.get_server_epoch(epoch => league_content_changed_epoch.value = epoch);
        }

        if (!ACHIEVEMENTS_DATA.inited)
            await ACHIEVEMENTS_DATA.init();

        if (GAMEPLAY_DATA.get().get_max_pushbacks_for_game(GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE) == 0)
            take_limits(await content.Get(powerup_cost_content_link));

        if (question_version.value == "")
            KELVO_UTILITIES.check_info(on_received_info);

        await load_player();
        PROWLER_CONTENT_MANAGER.get().check_prowlers_can_rank_up_or_unlock();

        backend_data_finished_loading_now.value = true;
        force_backend_sync.value = false;
        backend_data_finished_loading_delegate.raise?.Invoke();
    }

    static async Task load_player()
    {
        var save_manager = F2P_SAVE_MANAGER.get();
        var is_new = !save_manager.has_loaded_user_data;

        if (is_new)
            await save_manager.load_user_data_async();

        var user_id = BACKEND_MANAGER.get().get_user_id();

        if (!is_new && !force_backend_sync.value && user_id == current_user_id.value)
            return;

        await ACHIEVEMENT_MANAGER.init();
        PROWLER_COLLECTION_ACHIEVEMENT_UPDATER.init();
        PLAYER_LEVEL_ACHIEVEMENT_UPDATER.init();
        choose_last_played_stage();
        BACKEND_MANAGER.get().refresh_subscriptions();
        current_user_id.value = user_id;
    }

    // A stage that has been closed since, or that another account had open, is not played on.
    static void choose_last_played_stage()
    {
        var player_xp = BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.PLAYER_XP_ID);
        var highest = STAGE_DATA.get_stage_for_level(STAGE_DATA.get_player_level_from_player_xp(player_xp));
        var last_played = F2P_SAVE_MANAGER.get().user_data.last_played_stage;
        STAGE_DATA.set_current_stage_id(last_played <= highest && STAGE_DATA.is_available(last_played) ? last_played : highest);
    }

    static void take_limits(POWERUP_COST_CONTENT costs)
    {
        var round = GAMEPLAY_DATA.get();
        round.set_max_pushbacks(costs.individual_prowle_max_pushbacks, GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE);
        round.set_max_pushbacks(costs.final_prowle_max_pushbacks, GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE);
        round.cash_builder_max_daily_purchases = costs.cash_builder_max_daily_purchases;
        round.final_prowle_max_daily_purchases = costs.final_prowle_max_daily_purchases;
    }

    async Task refresh_stage_content(XP_LEVELS_CONTENT xp_levels)
    {
        F2P_UTILITIES.get_server_epoch(epoch => stage_content_changed_epoch.value = epoch);
        STAGE_DATA.init_from_backend(await BACKEND.api.Content.Get(stage_contents.stage_contents.Select(stage => stage.Id)), xp_levels);

        // Before the first opening there is no bar yet.
        if (!top_bar.is_valid)
            return;

        foreach (var display in top_bar.obj.Node.GetAllBelow<LEVEL_AND_XP_DISPLAY>())
            display.redraw();
    }

    /// <summary>The server has new content while the player is in the menus.</summary>
    void refresh_content()
    {
        World.MainThread.Forget(refresh());

        async Task refresh()
        {
            await refresh_stage_content(await BACKEND.api.Content.Get(xp_levels_content_link));
            await PROWLER_COLLECTION_MANAGER.get().check_config();
            STORE_MANAGER.reload_content();
        }
    }

    static void on_received_info(F2P_UTILITIES.SERVER_STATUS? status)
    {
        if (question_version_received.value)
            return;

        question_version_received.value = true;
        question_version.value = status?.question_version ?? "";
        validate_questions_for_menus();
    }

    /// <summary>Has the questions ready before the first round, and remembers the version of the bank.</summary>
    static void validate_questions_for_menus()
    {
        KELVO_QUESTION_MANAGER.get().init_for_menus();
        var app_data = F2P_SAVE_MANAGER.get_app_data();

        if (question_version.value == "" || question_version.value == app_data.standard_question_pack_version)
            return;

        app_data.standard_question_pack_version = question_version.value;
        F2P_SAVE_MANAGER.get().save_non_user_data();
    }
}
