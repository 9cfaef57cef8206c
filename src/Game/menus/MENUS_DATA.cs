namespace Kelvo.Game;

/// <summary>
/// Loads what the menus have to know before they open: the designers' tables, and the player. It lives as long as the game;
/// what has been read once stays for the next visit, unless the server says that it has changed.
/// </summary>
public sealed class MENUS_DATA
{
    static readonly SHARED<MENUS_DATA> instance = new(() => new());

    bool has_tables;

    /// <summary>The server's mark of its content when the tables were read.</summary>
    long tables_mark;

    /// <summary>Whose goals are being counted.</summary>
    long? current_user_id;

    MENUS_DATA()
    {
    }

    /// <summary>Everything has been loaded at least once.</summary>
    public bool is_loaded { get; private set; }

    /// <summary>The server has told which questions there are, or has had its time to.</summary>
    public bool question_version_received { get; private set; }

    /// <summary>Fetches the present of the day.</summary>
    public Task claim_daily_rewards_task { get; private set; } = Task.CompletedTask;

    public static MENUS_DATA get() => instance.value;

    /// <param name="links">Names the tables.</param>
    public async Task load_backend_data_async(MENUS_SCENE links)
    {
        if (!question_version_received)
            KELVO_UTILITIES.check_info(on_received_info);

        await BACKEND_MANAGER.get().ensure_inventory_has_downloaded_from_server_async();
        await load_tables(links);
        await load_player(links);
        PROWLER_CONTENT_MANAGER.get().check_prowlers_can_rank_up_or_unlock();

        if (DAILY_REWARDS_POPUP.should_claim_daily_rewards())
            ENGINE.world.MainThread.Forget(claim_daily_rewards_task = DAILY_REWARDS_POPUP.claim_daily_rewards_async(way_on: null));

        is_loaded = true;
    }

    /// <returns>Whether there was anything new.</returns>
    public async Task<bool> refresh(MENUS_SCENE links)
    {
        if (!await load_tables(links))
            return false;

        STORE_MANAGER.reload_content();
        await MILESTONE_MANAGER.get().check_config();
        await BATTLE_PASS_MANAGER.get().check_config();
        return true;
    }

    /// <summary>Without an answer the questions are taken as they are.</summary>
    public void on_received_info(F2P_UTILITIES.SERVER_STATUS? status)
    {
        if (question_version_received)
            return;

        question_version_received = true;
        tables_mark = status?.content_changed_epoch ?? 0;
        validate_questions_for_menus(status?.question_version ?? "");
    }

    /// <summary>Has the questions ready before the first round, and remembers the version of the bank.</summary>
    static void validate_questions_for_menus(string question_version)
    {
        KELVO_QUESTION_MANAGER.get().init_for_menus();
        var app_data = F2P_SAVE_MANAGER.get_app_data();

        if (question_version == "" || question_version == app_data.standard_question_pack_version)
            return;

        app_data.standard_question_pack_version = question_version;
        F2P_SAVE_MANAGER.get().save_non_user_data();
    }

    async Task<bool> load_tables(MENUS_SCENE links)
    {
        // None before the home screen has asked for it.
        var newest_mark = MAIN_MENU.content_changed_epoch;

        if (has_tables && (newest_mark == 0 || newest_mark == tables_mark))
            return false;

        var content = BACKEND.api.Content;
        var xp_levels = await content.Get(links.xp_levels_content_link);
        STAGE_DATA.init_from_backend(await content.Get(links.stage_contents.stage_contents.Select(stage => stage.Id)), xp_levels);
        LEAGUE_DATA.init_from_backend(await content.Get(links.leagues_contents.league_data.Select(league => league.Id)));
        BUY_POWERUP_POPUP.init_costs_content(await content.Get(links.powerup_cost_content_link));
        EXCESS_PIECE_CONVERSION_POPUP.excess_piece_conversion_content = await content.Get(links.excess_piece_conversion_content_link);
        await load_prowlers(links, xp_levels);
        await load_difficulty(links);

        if (!ACHIEVEMENTS_DATA.inited)
            await ACHIEVEMENTS_DATA.init();

        if (has_tables)
            tables_mark = newest_mark;

        return has_tables = true;
    }

    static async Task load_prowlers(MENUS_SCENE links, XP_LEVELS_CONTENT xp_levels)
    {
        var content = BACKEND.api.Content;
        var collection = PROWLER_COLLECTION_MANAGER.get();
        await collection.get_all_prowlers_async();
        await collection.check_config();
        OQS_POPUP.red_star_rewards_enabled.value = (await CONFIG_MANAGER.get_client()).oqs_red_star_rewards_enabled;
        collection.set_prowler_power_data(await content.Get(links.prowler_levels_and_stars_content_link), await content.Get(links.prowler_offers_content_link));
        collection.set_xp_levels_data(xp_levels);
        PROWLER_CONTENT_MANAGER.init(collection.get_all_prowler_content());
    }

    /// <summary>How well the opponents play, and how that follows the player's results.</summary>
    static async Task load_difficulty(MENUS_SCENE links)
    {
        var content = BACKEND.api.Content;
        var by_offer = new CONTENT_LINK_DICTIONARY<INDIVIDUAL_PROWLE_OFFER_TYPE, DIFFICULTY_ADJUSTMENT_CONTENT>
        {
            [INDIVIDUAL_PROWLE_OFFER_TYPE.LOW] = links.low_offer_difficulty_adjustment_content_link,
            [INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM] = links.medium_offer_difficulty_adjustment_content_link,
            [INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH] = links.high_offer_difficulty_adjustment_content_link,
        };
        DIFFICULTY_ADJUSTER.individual_prowle_content.value = await by_offer.resolve_async(content);
        DIFFICULTY_ADJUSTER.final_prowle_content.value = await content.Get(links.final_prowle_difficulty_adjustment_content_link);
        PROWLER.init_prowler_question_odds_content(await content.Get(links.prowler_question_odds_content_link));
    }

    async Task load_player(MENUS_SCENE links)
    {
        var save_manager = F2P_SAVE_MANAGER.get();
        var is_new = !save_manager.has_loaded_user_data;

        if (is_new)
            await save_manager.load_user_data_async();

        var user_id = BACKEND_MANAGER.get().get_user_id();

        if (!is_new && !MENUS_SCENE.force_backend_sync.value && user_id == current_user_id)
            return;

        if (user_id != current_user_id)
            LEADERBOARDS_MANAGER.forget();

        DAILY_GOALS_SCREEN.register_daily_goal_processor();
        FREE_CASES.register();
        await ACHIEVEMENT_MANAGER.init();
        await REWARD_CLAIM.finish_kept();
        OPEN_ROUNDS.catch_up();
        await MILESTONE_MANAGER.subscribe_to_milestone_events(links.milestone_so);
        await BATTLE_PASS_MANAGER.init();
        PROWLER_COLLECTION_ACHIEVEMENT_UPDATER.init();
        PLAYER_LEVEL_ACHIEVEMENT_UPDATER.init();
        SIGN_IN_ACHIEVEMENT_UPDATER.init();
        choose_last_played_stage();
        GAMEPLAY_DATA.daily_rewards_response.value = null;
        BACKEND_MANAGER.get().refresh_subscriptions();
        current_user_id = user_id;
        MENUS_SCENE.force_backend_sync.value = false;

        if (SESSION_MONITOR.is_valid)
            SESSION_MONITOR.get().session_started();
    }

    // A stage that has been closed since, or that another account had open, is not played on.
    static void choose_last_played_stage()
    {
        var player_xp = BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.PLAYER_XP_ID);
        var highest = STAGE_DATA.get_stage_for_level(STAGE_DATA.get_player_level_from_player_xp(player_xp));
        var user = F2P_SAVE_MANAGER.get().user_data;

        if (user.last_played_stage > highest || !STAGE_DATA.is_available(user.last_played_stage))
        {
            STAGE_DATA.set_current_stage_id(highest);
            return;
        }

        // It is no news to whoever has played there.
        if (user.single_player_info.unlocked_stage < user.last_played_stage)
            user.single_player_info.unlocked_stage = user.last_played_stage;

        STAGE_DATA.set_current_stage_id(user.last_played_stage);
    }
}
