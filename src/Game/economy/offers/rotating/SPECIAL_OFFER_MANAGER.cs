namespace Kelvo.Game;

/// <summary>
/// Makes one special offer at a time: first the starter's, and whenever one has run out, any of the others. The shop of this
/// game chooses its offers in another way, so this one stands in the gallery only.
/// </summary>
public abstract partial class SPECIAL_OFFER_MANAGER : Component
{
    F2P_USER_DATA user_data = null!;
    SPECIAL_OFFER_LISTING_CONTENT starter_special_offer_listing = null!;
    IReadOnlyList<SPECIAL_OFFER_LISTING_CONTENT> special_offer_listings = [];
    IReadOnlyList<SPECIAL_OFFER_REWARD_CONTENT> special_offer_reward_contents = [];
    long seconds_left;

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> offer_changed = new();

    public bool is_starter_special_offer => get_current_special_offer_listing_content() == starter_special_offer_listing;

    public bool can_purchase_special_offer => !user_data.has_purchased_special_offer;

    public string time_left_label => UTILITIES.get_time_left_label(seconds_left);

    /// <param name="document">Remembers which offer it is, and until when.</param>
    /// <param name="others">At least two, or one of them would follow itself.</param>
    public void init(
        F2P_USER_DATA document,
        SPECIAL_OFFER_LISTING_CONTENT starter,
        IReadOnlyList<SPECIAL_OFFER_LISTING_CONTENT> others,
        IReadOnlyList<SPECIAL_OFFER_REWARD_CONTENT> rewards)
    {
        user_data = document;
        starter_special_offer_listing = starter;
        special_offer_listings = others;
        special_offer_reward_contents = rewards;
    }

    /// <summary>Once a second. Replaces an offer whose time is over.</summary>
    public void update(long now)
    {
        seconds_left = user_data.current_special_offer_reset_epoch - now;

        if (!user_data.has_given_starter_special_offer || seconds_left <= 0)
            set_new_offer(now);
    }

    /// <summary>The starter's as long as there has been no other, also when the one that it was is no longer made.</summary>
    public SPECIAL_OFFER_LISTING_CONTENT get_current_special_offer_listing_content() =>
        special_offer_listings.FirstOrDefault(listing => listing.Id == user_data.current_special_offer_id) ?? starter_special_offer_listing;

    void set_new_offer(long now)
    {
        var offer = user_data.has_given_starter_special_offer
            ? ARRAY.get_random_item(special_offer_listings, without: [get_current_special_offer_listing_content()])
            : starter_special_offer_listing;

        user_data.current_special_offer_reset_epoch = get_midnight(now) + offer.special_offer_seconds;
        user_data.current_special_offer_id = offer.Id;
        user_data.has_given_starter_special_offer = true;
        user_data.has_purchased_special_offer = false;
        user_data.has_shown_special_offer_popup = false;
        seconds_left = user_data.current_special_offer_reset_epoch - now;
        offer_changed.raise?.Invoke();
    }

    /// <summary>The last one (UTC).</summary>
    static long get_midnight(long epoch) => epoch - epoch % GLOBAL.SECONDS_PER_DAY;
}
