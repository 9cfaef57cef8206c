/*
 * Lets the player swap both offered prowlers for gold or by watching an advert. init_changes runs
 * when the screen is enabled and wires both buttons to the same callbacks. A press puts
 * button_blocker over the screen; success reads the new price, stores the new offers and starts
 * the flash animation, which calls change_prowlers_finished to lift the blocker, while failure
 * lifts it at once. read_price takes the cost multiplier and counters from the inventory, and
 * PROWLER_SELECTION copies the counters into GAMEPLAY_DATA when a prowler is chosen.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>Who likes neither of them can ask for two others. That is dearer each time, or costs one of a few adverts.</remarks>
public partial class PROWLER_SELECTION
{
    const string CHANGE_ANIM = "Change";

    /// <summary>For each head-to-head.</summary>
    const int NUM_REWARDED_ADS = 2;

    public Node change_box_root = null!;

    /// <summary>Has its place as long as nobody else can be asked for: new players read there what they play for.</summary>
    public Node prize_note = null!;
    public PURCHASE_LISTING_MICROSERVICE_BUTTON buy_button = null!;
    public REWARDED_AD_BUTTON rewarded_ad_button = null!;
    public INDICATOR rewarded_ad_indicator = null!;
    public Node top_bar_currency_root = null!;

    /// <summary>Lies over everything while others are fetched.</summary>
    public Node button_blocker = null!;

    /// <summary>Hides the cards while they change.</summary>
    public Animator flash_animator = null!;
    public TUTORIAL_POPUP tut51_change_prowlers = null!;

    /// <summary>{0}: the price now, {1}: what the next change costs.</summary>
    public LOCALIZED_POPUP_SO change_question = null!;

    int num_change_prowlers_bought;
    /// <summary>
    /// on_prowler_chosen subtracts this from NUM_REWARDED_ADS: with 1 left of 2, it records 1 as
    /// watched.
    /// </summary>
    int num_rewarded_ads_remaining;

    /// <summary>
    /// The blocker's own active state is the flag, so what the player can press and what the code
    /// takes for a running change can't drift apart.
    /// </summary>
    bool is_changing => button_blocker.IsActive;

    /// <summary>Of either button.</summary>
    public void buy_button_pressed()
    {
        tut51_change_prowlers.dismiss_popup();
        set_all_buttons_interactable(false);
    }

    [CalledByAnimation(CHANGE_ANIM)]
    public void change_prowlers_finished()
    {
        // Only now, not in change_prowlers_succeeded, can the player choose again: until then the
        // cards may still be changing behind the flash.
        set_all_buttons_interactable(true);
        prowler_offers_flash.try_start_counting();
    }

    // Without a way to more gold, a price that is too high can't be pressed.
    protected override void update_body()
    {
        // Whoever lacks gold is helped in another popup, and may go on after it.
        if (is_changing && KELVO_SHOP_MORE_POPUP.is_showing)
            set_all_buttons_interactable(true);

        if (is_changing)
            return;

        refresh_change_prowler_box();
        buy_button.set_button_enabled(
            buy_button.has_listing_content() && (buy_button.is_affordable || PURCHASE_LISTING_MICROSERVICE_BUTTON.show_kelvo_shop_more_popup.is_heard));
    }

    void init_changes()
    {
        var can_change_prowlers = PROWLER_COLLECTION_MANAGER.get().can_change_prowlers();
        UTILITIES.set_object_visible(change_box_root, can_change_prowlers);
        UTILITIES.set_object_visible(prize_note, !can_change_prowlers);
        UTILITIES.set_object_visible(top_bar_currency_root, can_change_prowlers);
        PURCHASE_LISTING_MICROSERVICE_BUTTON.get_prowler_ids_delegate.listen(this, get_prowler_ids);

        foreach (var button in new[] { buy_button, rewarded_ad_button })
            button.init_callbacks(change_prowlers_succeeded, change_prowlers_failed, change_prowlers_failed, dont_change_enabled: true);

        buy_button.confirm_purchase = ask_before_change;
        // Lifts a blocker that was left active if the screen went off during a change.
        set_all_buttons_interactable(true);
        read_price();
        refresh_change_prowler_box();
    }

    void ask_before_change(ContentRef<ListingContent> listing, ContentRef<CurrencyContent> currency, long cost, Action change, Action refuse)
    {
        // The next change costs one listing price more: if that is 100 and this change costs 200,
        // the question names 200 and 300.
        var next_cost = cost + buy_button.get_listing_content()!.price.amount;
        show_or_hide_popup.raise?.Invoke(
            new()
            {
                title = $"{change_question.title_ls}",
                body = string.Format($"{change_question.body_ls}", get_price_text(cost), get_price_text(next_cost)),
                ok_text = $"{change_question.ok_text_ls}",
                cancel_text = $"{change_question.cancel_text_ls}",
            },
            change,
            refuse);

        string get_price_text(long price) => $"{CURRENCIES.get_currency_picture(currency.Id)} {BASE_UTILITIES.get_string_with_thousand_separators(price)}";
    }

    void refresh_change_prowler_box()
    {
        var can_watch = num_rewarded_ads_remaining > 0 && AD_MANAGER.get().rewarded_ad_handler.rewarded_ad_available();
        UTILITIES.set_object_visible(rewarded_ad_button, can_watch);
        rewarded_ad_indicator.setup(num_rewarded_ads_remaining);
    }

    void set_all_buttons_interactable(bool interactable) => button_blocker.SetActive(!interactable);

    void get_prowler_ids(ref string prowler1_id, ref string prowler2_id)
    {
        // The ids are read from the cards at the moment of asking, so they follow each change.
        // There must be at least two cards.
        prowler1_id = prowler_offers_flash.prowlers[0].prowler.prowler_id;
        prowler2_id = prowler_offers_flash.prowlers[1].prowler.prowler_id;
    }

    void change_prowlers_succeeded()
    {
        read_price();
        // The cards keep their old prowlers for now: the offers wait in prowler_offers_flash until
        // the animation calls its update_prowlers, behind the flash.
        prowler_offers_flash.store_prowler_offers(INDIVIDUAL_PROWLE_SCENE.get_offers());
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CHANGE_PROWLER_FLASH);
        UTILITIES.play_anim(flash_animator, CHANGE_ANIM);
    }

    void change_prowlers_failed() => set_all_buttons_interactable(true);

    void read_price()
    {
        // Without a view of the inventory or without this item, the price and both counters stay
        // as they were.
        if (BACKEND_MANAGER.get().inventory_view?.Items.GetValueOrDefault(CHANGE_PROWLERS_ITEM.ITEM_ID)?.FirstOrDefault() is not { } item)
            return;

        buy_button.set_cost_multiplier(KELVO_UTILITIES.get_int_from_property(item, CHANGE_PROWLERS_ITEM.COST_MULTIPLIER_KEY, 1));
        num_change_prowlers_bought = KELVO_UTILITIES.get_int_from_property(item, CHANGE_PROWLERS_ITEM.NUM_TIMES_BOUGHT_KEY, 0);
        num_rewarded_ads_remaining = KELVO_UTILITIES.get_int_from_property(item, CHANGE_PROWLERS_ITEM.NUM_REWARDED_ADS_LEFT_KEY, 0);
    }
}
