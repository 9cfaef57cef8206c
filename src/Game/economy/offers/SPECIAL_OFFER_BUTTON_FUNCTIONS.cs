namespace Kelvo.Game;

public delegate void SPECIAL_OFFER_BUTTON_FUNCTIONS_SHOW_SHOP_SPECIAL_OFFERS(ContentRef<SHOP_SECTION_CONTENT> section);

/// <summary>The way from home to the special offers. It is there as long as one of them is news.</summary>
public class SPECIAL_OFFER_BUTTON_FUNCTIONS : Component
{
    public ContentRef<StoreContent> normal_store_ref;
    public ContentRef<SHOP_SECTION_CONTENT> special_offer_section;

    /// <summary>What is shown and hidden.</summary>
    public Node button = null!;

    /// <summary>Of the offer that ends last.</summary>
    public OFFER_COUNTDOWN time_left = null!;

    public static readonly SIGNAL<SPECIAL_OFFER_BUTTON_FUNCTIONS_SHOW_SHOP_SPECIAL_OFFERS> show_shop_special_offers = new();

    /// <summary>Each time that the player comes home, and that something has changed.</summary>
    public void update_button()
    {
        var offer = find_new_offer();
        button.SetActive(offer != null);

        if (offer != null)
            time_left.setup(offer);
    }

    public void special_offer_button_pressed()
    {
        special_offers_update_times();
        button.SetActive(false);
        show_shop_special_offers.raise?.Invoke(special_offer_section);
    }

    protected override void OnEnabled()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        STORE_MANAGER.listen(this, normal_store_ref.Id, update_button);
        update_button();
    }

    /// <summary>Only what the player has been told of at home counts, or what has come since the last look.</summary>
    SHOP_LISTING? find_new_offer()
    {
        var user = KELVO_SAVE_MANAGER.get().user_data;
        var new_ids = user.special_offer_data
            .Where(record => record.first_available > user.special_offer_button_check_date || record.last_shown == default)
            .Select(record => record.listing_id);

        return (STORE_MANAGER.get_listings(normal_store_ref.Id) ?? [])
            .Where(listing => listing.listing!.schedule.Count == 0 && new_ids.Contains(listing.listing.Id))
            .MaxBy(listing => listing.player_listing_view.EndTime);
    }

    void special_offers_update_times()
    {
        var user = KELVO_SAVE_MANAGER.get().user_data;
        var now = World.Clock.UtcNow.UtcDateTime;

        foreach (var record in user.special_offer_data)
            record.last_shown = now;

        user.special_offer_button_check_date = now;
        user.special_offer_seen = true;
        F2P_SAVE_MANAGER.get().save();
    }
}
