namespace Kelvo.Game;

/// <summary>How a prowler stands at the moment, as its card shows it.</summary>
public record PROWLER_ITEM
{
    public string id = "";
    public string prowler_name = "";

    /// <summary>None for a prowler that this game has no pictures of.</summary>
    public PROWLER_CONTENT_SO.LOOK? look;

    /// <summary>The pieces that the player has, and those that the next step takes.</summary>
    public int bar_min;
    public int bar_max;

    public int prowler_stars_current;
    public int prowler_red_stars_current;
    public int prowler_empty_red_stars;
    public int prowler_level;
    public int prowler_power;

    /// <summary>The player owns it.</summary>
    public bool prowler_found;
    public bool original_favorite_flag;

    // What the player can do with it. Nothing with that of somebody else.
    public bool can_unlock;
    public bool can_rank_up;
    public bool can_promote;

    public bool has_all_stars => prowler_stars_current >= PROWLER_COLLECTION_MANAGER.get().get_max_star_rank();

    public static PROWLER_ITEM of(PROWLER_CONTENT content, PROWLER_CONTENT_SO looks)
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        var info = collection.get_prowler_advance_info(content.Id);
        var item = new PROWLER_ITEM
        {
            id = content.Id,
            prowler_name = content.nickname,
            look = looks.find(content.Id),
            bar_min = info.pieces_owned,
            bar_max = info.pieces_required,
            prowler_stars_current = content.min_stars,
            prowler_empty_red_stars = collection.get_empty_red_stars_for_uncollected_prowler(content.Id),
            original_favorite_flag = F2P_SAVE_MANAGER.get().user_data.favourite_prowler_id.Contains(content.Id),
            can_unlock = info.state == PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE.CAN_UNLOCK,
            can_rank_up = info.state == PROWLER_COLLECTION_MANAGER.PROWLER_ADVANCE_STATE.CAN_RANKUP,
            can_promote = info.can_promote && collection.red_stars_active_for_player(),
        };

        return collection.get_prowler(content.Id) is not { } owned ? item : item with
        {
            prowler_found = true,
            prowler_level = owned.level,
            prowler_stars_current = owned.stars,
            prowler_red_stars_current = owned.red_stars,
            prowler_empty_red_stars = owned.empty_red_stars,
            prowler_power = collection.get_prowler_power_value(owned.level, owned.stars, owned.red_stars),
        };
    }

    /// <summary>A prowler that somebody else owns; none if this game doesn't know it.</summary>
    public static PROWLER_ITEM? of(PROWLER_INFO info, PROWLER_CONTENT_SO looks)
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        return collection.get_all_prowler_content().FirstOrDefault(content => content.Id == info.id) is not { } content ? null : new()
        {
            id = info.id,
            prowler_name = content.nickname,
            look = looks.find(info.id),
            bar_min = info.pieces,
            prowler_found = true,
            prowler_level = info.level,
            prowler_stars_current = info.stars,
            prowler_red_stars_current = info.red_stars,
            prowler_power = collection.get_prowler_power_value(info.level, info.stars, info.red_stars),
        };
    }
}
