namespace Kelvo.Game;

/// <remarks>
/// Red stars: experienced players turn the stars of their prowlers red, as many as the prowler has slots for. Slots can be
/// won for prowlers that the player doesn't own yet.
/// </remarks>
public partial class PROWLER_COLLECTION_MANAGER
{
    readonly List<UNCOLLECTED_RED_STAR> uncollected_prowler_red_stars = [];

    /// <summary>From this level on; below 0 there are none in this game.</summary>
    public int unlock_red_star_level { get; private set; } = NEVER;

    /// <param name="id">The item that holds the slots until the prowler comes.</param>
    public readonly record struct UNCOLLECTED_RED_STAR(string id, string prowler_id, int empty_red_stars);

    /// <summary>There are red stars in this game, for whoever may have them.</summary>
    public bool red_stars_active() => unlock_red_star_level >= 0;

    public bool red_stars_active_for_player() => has_reached(unlock_red_star_level) && has_starter_red_stars();

    public bool has_starter_red_stars() => collected_prowlers.Exists(prowler => prowler.empty_red_stars > 0);

    /// <summary>The first prowler whose first star can turn red.</summary>
    public COLLECTED_PROWLER? get_red_star_unlocked_prowler() =>
        collected_prowlers.Find(prowler => prowler is { empty_red_stars: >= 1, red_stars: 0 });

    public int get_empty_red_stars_for_uncollected_prowler(string id) =>
        uncollected_prowler_red_stars.Find(red_star => red_star.prowler_id == id.ToLowerInvariant()).empty_red_stars;

    /// <summary>In per cent, for the star at that place.</summary>
    public int get_red_star_rank_offer_boost(int red_star_index) =>
        prowler_offers_content?.red_star_rank_offer_boost.ElementAtOrDefault(red_star_index) ?? 0;

    public int zero_red_stars_if_inactive(int red_star_rank) => red_stars_active() ? red_star_rank : 0;

    void find_uncollected_red_stars(IReadOnlyDictionary<string, IReadOnlyList<InventoryItem>> items)
    {
        uncollected_prowler_red_stars.Clear();
        if (!red_stars_active_for_player())
            return;

        foreach (var (id, instances) in items.Where(item => RED_STAR_CONTENT.is_red_star_content(item.Key) && item.Value.Count > 0))
        {
            var prowler_id = id.Replace(RED_STAR_CONTENT.ID_PREFIX, PROWLER_CONTENT_KEY_PREFIX).Replace("_", "");
            var slots = KELVO_UTILITIES.get_int_from_property(instances[0], RED_STAR_CONTENT.EMPTY_RED_STARS_PROPERTY_KEY, 0);
            uncollected_prowler_red_stars.Add(new(id, prowler_id, slots));
        }
    }
}
