namespace Kelvo.Game;

/// <summary>Levels for one prowler, and their price. They are bought in the menus, or just before a round.</summary>
public sealed record PROWLER_LEVELS_PURCHASE(COLLECTED_PROWLER prowler, int new_level)
{
    const string SHORT_COLOUR = "<color=#FF8A70>";

    /// <summary>Stays when they have been bought, while the prowler itself is always as new as the inventory.</summary>
    public int old_level { get; } = prowler.level;

    public long cash_required { get; } = PROWLER_COLLECTION_MANAGER.get().get_cost_required_levels(prowler.level, new_level);

    public long xp_required { get; } = PROWLER_COLLECTION_MANAGER.get().get_xp_required_levels(prowler.level, new_level);

    /// <summary>Nothing has been chosen yet.</summary>
    public bool is_empty => new_level <= old_level;

    /// <summary>Red while the player has less.</summary>
    public string cash_text => get_text(cash_required, KELVO_SAVE_MANAGER.get().player_cash);

    public string xp_text => get_text(xp_required, KELVO_SAVE_MANAGER.get().prowler_xp);

    public bool is_affordable => KELVO_SAVE_MANAGER.get().player_cash >= cash_required && KELVO_SAVE_MANAGER.get().prowler_xp >= xp_required;

    /// <summary>The highest level that the player can pay for now; the prowler's own if there is none.</summary>
    public static int get_level_in_reach(COLLECTED_PROWLER prowler, int max_level)
    {
        var level = prowler.level;

        while (level < max_level && new PROWLER_LEVELS_PURCHASE(prowler, level + 1).is_affordable)
            level++;

        return level;
    }

    /// <summary>Offers what is missing. Of two things that are missing, cash comes first.</summary>
    /// <param name="on_done">The player has more now, or wants nothing.</param>
    public void offer_more(Action on_done)
    {
        var player = KELVO_SAVE_MANAGER.get();

        if (player.player_cash < cash_required)
            offer_more("cash", CURRENCIES.CASH_ID, player.player_cash, cash_required, on_done);
        else
            offer_more("prowler_xp", CURRENCIES.PROWLER_XP_ID, player.prowler_xp, xp_required, on_done);
    }

    /// <returns>False if it was refused, which costs nothing.</returns>
    public async Task<bool> buy()
    {
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().prowler_levelup_1_0_2,
            new PROWLER_LEVEL_UP_PARAMETERS(prowler.id, new_level),
            nameof(KelvoMicroserviceClient.prowler_levelup_1_0_2));

        if (reply.code != PROWLER_LEVELUP_RESPONSE_CODE.SUCCESS)
        {
            GLOBAL.DEBUG_ERROR($"{prowler.id} could not be levelled up: {reply.code}");
            return false;
        }

        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY8_POWER_UP).increment_progress();
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH7_SPEND_CASH).add_progress(cash_required);
        PROWLER_DETAIL.send_prowler_upgrade_event(
            prowler.id, "level", old_level, new_level, cash_required, xp_required,
            PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(new_level, prowler.stars, prowler.red_stars));
        return true;
    }

    static void offer_more(string type, string currency_id, long owned, long required, Action on_done)
    {
        MENUS_SCENE.send_insufficient_funds_event(type, "LevelUpProwler", owned, required);
        KELVO_SHOP_MORE_POPUP.show_popup(new(currency_id), "RankUpProwler", required - owned, on_done);
    }

    static string get_text(long required, long owned) =>
        KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(required, owned < required ? SHORT_COLOUR : "");
}
