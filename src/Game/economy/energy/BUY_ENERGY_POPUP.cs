/*
 * Runs on a few fields that inventory updates fill from the properties of the energy currency:
 * refills used, cost multiplier and reset time. A one-second timer turns them into texts and
 * clears them once the reset time has come, while OnStep decides in each step whether the two
 * buttons may be pressed. A press locks both buttons, and the callbacks that show_popup hands to
 * them either unlock them or announce the energy and close the popup. So it has to be opened
 * through show_popup.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Gives energy a few times a day: for gold, each time dearer, or for an advert. It also tells when the next point comes by itself.
/// </summary>
public class BUY_ENERGY_POPUP : F2P_POPUP
{
    public Label body_label = null!;
    public PURCHASE_LISTING_MICROSERVICE_BUTTON buy_button = null!;
    public Label buy_refills_label = null!;
    public Label buy_reward_amount_label = null!;

    /// <summary>Takes its place while an event gives more.</summary>
    public Label overload_buy_reward_amount_label = null!;

    public REWARDED_AD_BUTTON rewarded_ad_button = null!;
    public Label ad_refills_label = null!;
    public Label ad_reward_amount_label = null!;
    public Label overload_ad_reward_amount_label = null!;

    /// <summary>Say that there is an event.</summary>
    public Node[] overload_signs = [];

    /// <summary>{0}: until the next point.</summary>
    public LocalisedText body_available_ls = null!;
    /// <summary>
    /// Used when neither gold nor an advert can give energy now; it gets the same {0}.
    /// </summary>
    public LocalisedText body_unavailable_ls = null!;
    /// <summary>
    /// With full energy there is no next point to wait for, so this text and the next are shown
    /// without filling in a time.
    /// </summary>
    public LocalisedText body_full_ls = null!;
    public LocalisedText body_full_unavailable_ls = null!;

    /// <summary>{0}: how often energy can still be had today.</summary>
    public LocalisedText refills_ls = null!;
    public LocalisedText no_ads_available_ls = null!;

    /// <summary>The player has got energy.</summary>
    public static readonly SIGNAL<Action> start_energy_reward_sequence = new();

    /// <summary>
    /// Both count what has been used, not what is left.
    /// </summary>
    long num_times_energy_bought;
    long num_rewarded_ads_watched;
    /// <summary>
    /// On the scale of get_current_epoch. 0, which also stands for a missing property, counts as
    /// long past, so the next tick clears the counts.
    /// </summary>
    uint cost_reset_epoch;
    int cost_multiplier = 1;

    /// <summary>From the press until its outcome.</summary>
    bool buttons_disabled;

    /// <summary>
    /// Falls below zero if more was bought than the limit now allows: 4 bought of 3 gives -1.
    /// Callers therefore test for &gt; 0 or clamp.
    /// </summary>
    long get_num_buys_remaining() => BACKEND_MANAGER.get().max_buy_refills - num_times_energy_bought;

    long get_num_ads_remaining() => BACKEND_MANAGER.get().max_ad_refills - num_rewarded_ads_watched;

    bool can_buy_energy() => get_num_buys_remaining() > 0;

    /// <summary>
    /// A refill that is left is of no use without an advert to play, so both are needed.
    /// </summary>
    bool can_watch_for_energy() => get_num_ads_remaining() > 0 && rewarded_ad_available();

    bool can_get_energy() => can_buy_energy() || can_watch_for_energy();

    static bool rewarded_ad_available() => AD_MANAGER.get().rewarded_ad_handler.rewarded_ad_available();

    public void show_popup()
    {
        buy_button.init_callbacks(get_energy_succeeded, enable_buttons, enable_buttons, dont_change_enabled: true);
        rewarded_ad_button.init_callbacks(get_energy_succeeded, enable_buttons, enable_buttons, dont_change_enabled: true);
        // A successful purchase closes the popup with the lock still on, so without this the
        // buttons would stay dead when it is shown again.
        buttons_disabled = false;
        show();
    }

    /// <summary>Of either button.</summary>
    public void buy_button_pressed() => buttons_disabled = true;

    public void close_button_pressed()
    {
        // While a purchase is pending the press is ignored, so the popup is still there when the
        // outcome arrives.
        if (!buttons_disabled)
            cancel_button_pressed();
    }

    protected override void OnEnabled()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (!BACKEND_MANAGER.is_valid)
            return;

        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, on_one_second_timer_triggered);
        BACKEND_MANAGER.inventory_view_updated_delegate.listen(this, on_backend_inventory_change);
        MILESTONE_MANAGER.milestone_manager_buy_energy_multiplier_delegate.listen(this, on_buy_energy_amount_multiplier_updated);
        // The signal is for later changes; the multiplier in force now has to be fetched. The tick
        // below likewise fills the texts at once instead of up to a second later.
        on_buy_energy_amount_multiplier_updated(MILESTONE_MANAGER.get().buy_energy_multiplier);
        on_one_second_timer_triggered();
    }

    // Whoever lacks gold is helped in another popup, and may press again after it.
    protected override void OnStep()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        if (buttons_disabled && KELVO_SHOP_MORE_POPUP.is_showing)
            enable_buttons();

        // Asked again in each step because the answer hangs on the lock, the counts and whether an
        // advert is ready, and these change at different times.
        allow(buy_button, can_buy_energy());
        allow(rewarded_ad_button, can_watch_for_energy());
    }

    void allow(PURCHASE_LISTING_BUTTON button, bool allowed)
    {
        // A button without a listing is left as it is.
        if (button.has_listing_content())
            button.set_button_enabled(allowed && !buttons_disabled);
    }

    void on_backend_inventory_change(InventoryView view)
    {
        // Without an entry for energy the list is empty, and each read below falls back to its
        // default: nothing used, and the plain price.
        var properties = view.CurrencyProperties.GetValueOrDefault(CURRENCIES.ENERGY_ID) ?? [];
        cost_reset_epoch = read(RECHARGE_CONTENT.COST_RESET_EPOCH_KEY, 0);
        num_times_energy_bought = read(RECHARGE_CONTENT.NUM_TIMES_BOUGHT_KEY, 0);
        num_rewarded_ads_watched = read(RECHARGE_CONTENT.NUM_REWARDED_ADS_WATCHED_KEY, 0);
        cost_multiplier = (int)read(RECHARGE_CONTENT.COST_MULTIPLIER_KEY, 1);
        // Has to come after the reads. It redraws at once, and if the reset time just read has
        // already passed, it clears the counts just read.
        on_one_second_timer_triggered();

        uint read(string key, uint default_value) => KELVO_UTILITIES.get_uint_from_currency_property(properties, key, default_value);
    }

    void on_buy_energy_amount_multiplier_updated(int multiplier)
    {
        show_amount(buy_button, buy_reward_amount_label, overload_buy_reward_amount_label, multiplier);
        Array.ForEach(overload_signs, sign => sign.SetActive(multiplier > 1));
        show_amount(rewarded_ad_button, ad_reward_amount_label, overload_ad_reward_amount_label, multiplier);
    }

    static void show_amount(PURCHASE_LISTING_MICROSERVICE_BUTTON button, Label label, Label overload_label, int multiplier)
    {
        // A multiplier of 1 shows the normal label, 2 the overload one. The button is given the
        // same label that is made visible, or the amount would be written where nobody sees it.
        var is_overload = multiplier > 1;
        UTILITIES.set_object_visible(label, !is_overload);
        UTILITIES.set_object_visible(overload_label, is_overload);
        button.set_amount_labels([is_overload ? overload_label : label]);
        button.set_amount_multiplier(multiplier);
    }

    void on_one_second_timer_triggered()
    {
        // The service forgets them at the same moment, but tells so only when something else happens.
        if (BASE_UTILITIES.get_current_epoch() >= cost_reset_epoch)
            reset_refills();

        refresh_buy_box();
        refresh_rewarded_ads_box();
        body_label.Text = get_body();
    }

    void reset_refills() => (num_times_energy_bought, num_rewarded_ads_watched, cost_multiplier) = (0, 0, 1);

    void refresh_buy_box()
    {
        buy_refills_label.Text = get_refills_text(get_num_buys_remaining());
        buy_button.set_cost_multiplier(cost_multiplier);
    }

    /// <summary>
    /// Without an advert the count gives way to the notice, even if refills are left.
    /// </summary>
    void refresh_rewarded_ads_box() =>
        ad_refills_label.Text = rewarded_ad_available() ? get_refills_text(get_num_ads_remaining()) : $"{no_ads_available_ls}";

    string get_refills_text(long num_remaining) => string.Format($"{refills_ls}", Math.Max(0, num_remaining));

    string get_body()
    {
        var backend = BACKEND_MANAGER.get();

        // Energy may also lie above the cap, hence >= and not ==.
        if (backend.get_estimated_energy() >= backend.get_energy_currency_cap())
            return $"{(can_get_energy() ? body_full_ls : body_full_unavailable_ls)}";

        var text = can_get_energy() ? body_available_ls : body_unavailable_ls;
        return string.Format($"{text}", UTILITIES.get_friendly_time_left_label(backend.seconds_to_next_energy_recharge()));
    }

    /// <summary>
    /// The lock stays on here, so neither button can be pressed again while the popup closes.
    /// </summary>
    void get_energy_succeeded()
    {
        start_energy_reward_sequence.raise?.Invoke();
        ok_button_pressed();
    }

    /// <summary>
    /// Only lifts the lock; the next OnStep still weighs the refills before a button becomes
    /// active.
    /// </summary>
    void enable_buttons() => buttons_disabled = false;
}
