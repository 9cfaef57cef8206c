namespace Kelvo.Game;

/// <remarks>Which offer is due: the newest that the player has not seen, or else the one that was seen longest ago.</remarks>
public partial class SPECIAL_OFFER_POPUP
{
    const string STARTER_MARK = "starter";

    /// <returns>Whether an offer is shown; otherwise the callback has been called.</returns>
    public static async Task<bool> show_special_offer_if_appropriate(Action? done = null)
    {
        var config = await CONFIG_MANAGER.get_client();

        if (instance.value is { } popup && is_time_for_offers() && popup.find_due_offer(config.special_offer_regularity_hours) is { } listing)
        {
            popup.show_popup(listing, done, done);
            return true;
        }

        done?.Invoke();
        return false;
    }

    // The player may have gone on while the configuration was fetched.
    static bool is_time_for_offers() =>
        !F2P_POPUP.any_active_popup
        && !GENERIC_POPUP.any_active_popup
        && !TUTORIAL_MANAGER.any_active_popup
        && MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU
        && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT33_DAILY_GOALS);

    SHOP_LISTING? find_due_offer(float regularity_hours)
    {
        var user = KELVO_SAVE_MANAGER.get().user_data;
        var now = World.Clock.UtcNow.UtcDateTime;
        var listings = STORE_MANAGER.get_listings(normal_store_ref.Id) ?? [];

        if (listings.Count == 0)
            return null;

        var offers = listings.Where(listing => listing.section!.Id == special_offer_section.Id).ToDictionary(listing => listing.listing!.Id);
        user.special_offer_data.RemoveAll(record => !offers.ContainsKey(record.listing_id ?? ""));
        user.special_offer_data.AddRange(offers.Keys
            .Except(user.special_offer_data.Select(record => record.listing_id!))
            .Select(id => new SPECIAL_OFFER_DATA { listing_id = id, first_available = now }));

        if (choose(user.special_offer_data) is not { } chosen)
            return null;

        var is_news = chosen.last_shown == default && (is_for_newcomers(chosen) || chosen.first_available > user.last_special_offer_shown);

        if (!is_news && (now - user.last_special_offer_shown).TotalHours < regularity_hours)
            return null;

        chosen.last_shown = user.last_special_offer_shown = now;
        F2P_SAVE_MANAGER.get().save();
        return offers[chosen.listing_id!];
    }

    /// <summary>Newcomers see the offer that is made for them before all others.</summary>
    public static SPECIAL_OFFER_DATA? choose(IReadOnlyCollection<SPECIAL_OFFER_DATA> records)
    {
        var unseen = records.Where(record => record.last_shown == default).ToList();
        return unseen.Find(is_for_newcomers)
            ?? unseen.MaxBy(record => record.first_available)
            ?? records.MinBy(record => record.last_shown);
    }

    static bool is_for_newcomers(SPECIAL_OFFER_DATA record) => record.listing_id!.Contains(STARTER_MARK, StringComparison.Ordinal);
}
