/*
 * Shows one listing on a tile and passes the events of its buy button on to whoever shows the
 * tile. setup fills the labels, countdown, button and rewards, and can be called again with a
 * newer listing. init_callbacks leads the start and the success of a purchase through this tile,
 * so that success is reported once for each purchase, whether the button reports it or first asks
 * if it may show its thanks. The number of purchases left is checked again at each step.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Something that can be bought only for some time, or only so many times.</summary>
public class SHOP_TILE_SPECIAL : Component, ISHOP_TILE
{
    const string HIDE_PURCHASE_LIMIT = "hide_purchase_limit";

    public Label? name_label;
    public Label? description_label;
    public Label? purchase_left_label;

    /// <summary>{0}: how often it can be bought.</summary>
    public LocalisedText? purchase_left_text;

    public OFFER_COUNTDOWN? time_left;
    public PURCHASE_LISTING_BUTTON buy_button = null!;

    /// <summary>One of what it gives, and where all of them go.</summary>
    public DESCRIBE? reward_prefab;
    public DYNAMIC_LAYOUT_GRID? reward_parent;

    SHOP_LISTING? shop_listing;
    int current_purchase_limit = GLOBAL.INVALID_INT;
    bool is_success_reported;
    Action? purchase_started_callback;
    Action? succeeded_callback;

    public void setup(SHOP_LISTING listing, bool hide_blue_banner)
    {
        var content = listing.listing!;
        // Compares the content and not the SHOP_LISTING, because the store makes a new
        // SHOP_LISTING for each view. On the first call shop_listing is null, so the rewards are
        // built.
        var is_new = shop_listing?.listing != content;
        shop_listing = listing;
        name_label?.Text = F2P_UTILITIES.get_localized_string(content.get_name_text_id());
        description_label?.Text = F2P_UTILITIES.get_localized_string(content.get_desc_text_id());
        time_left?.setup(listing);
        buy_button.setup(listing, hide_blue_banner: false);
        // Forgets the number shown last, so that the label is written even if the new listing has
        // as many left.
        current_purchase_limit = GLOBAL.INVALID_INT;
        show_purchases_left();

        if (is_new)
            show_rewards(content.offer);
    }

    public void init_callbacks(Action? succeeded, Action? unaffordable, Action? failed, Action? purchase_started)
    {
        (succeeded_callback, purchase_started_callback) = (succeeded, purchase_started);
        buy_button.init_callbacks(report_success, unaffordable, failed, start_purchase);
    }

    public SHOP_LISTING? get_listing() => shop_listing;

    protected override void OnCreated() => buy_button.ready_to_show_thank_you_popup_callback = is_ready_for_thanks;

    protected override void OnStep() => show_purchases_left();

    // A case that was bought is opened first, for which whoever shows this tile has to make room.
    bool is_ready_for_thanks()
    {
        // Comes before the checks, so that the owner hears of the success while a case or popup
        // still holds the thanks back. Asking again does not repeat the report.
        report_success();
        return LOOTBOX_OPEN.has_nothing_to_open() && !F2P_POPUP.any_active_popup;
    }

    void start_purchase()
    {
        // Without this, a second purchase on the same tile would go unreported.
        is_success_reported = false;
        purchase_started_callback?.Invoke();
    }

    void report_success()
    {
        if (is_success_reported)
            return;

        is_success_reported = true;
        succeeded_callback?.Invoke();
    }

    void show_purchases_left()
    {
        // The store may lower PurchasesRemain in the very view that the tile holds, so the number
        // is compared at each step and the text built only when it differs.
        if (shop_listing == null || purchase_left_label == null || shop_listing.player_listing_view.PurchasesRemain == current_purchase_limit)
            return;

        var view = shop_listing.player_listing_view;
        current_purchase_limit = view.PurchasesRemain;
        var is_hidden = view.ClientData.Any(data => data is { Name: HIDE_PURCHASE_LIMIT, Value: "1" or "true" });
        UTILITIES.set_object_visible(purchase_left_label, current_purchase_limit > 0 && !is_hidden);
        purchase_left_label.Text = string.Format($"{purchase_left_text}", current_purchase_limit);
    }

    void show_rewards(ListingOffer offer)
    {
        if (reward_parent == null)
            return;

        reward_parent.Node.destroy_children();

        foreach (var item in offer.obtainItems)
            add_reward().setup_with_ref(item.contentId, amount: 1);
        foreach (var currency in offer.obtainCurrency)
            add_reward().setup_with_ref(currency.symbol, amount: currency.amount);

        reward_parent.apply_layout();
    }

    DESCRIBE add_reward()
    {
        var reward = UTILITIES.create_instance(reward_prefab!, reward_parent!.Node);

        // A listing says what it gives on its own stage.
        reward.set_custom_cash_scale_factor(1);
        return reward;
    }
}
