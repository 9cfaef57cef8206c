using System.Collections;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The sale. A case that was bought arrives in the inventory like any other, and is opened at once.</remarks>
public partial class LOOTBOX_OPEN
{
    /// <summary>Newcomers don't change from a case's own coins to gold or cash: they leave when the coins are used up.</summary>
    const int MIN_LEVEL_TO_ALLOW_CHANGE_CURRENCY = 3;

    /// <summary>As a share of the price.</summary>
    const float FEW_COINS = 0.2f;

    const string FIRST_ANIM = "First";
    const string ANOTHER_ANIM = "Another";

    /// <summary>How much the player has of what is paid with.</summary>
    public Node currencies_visibility_parent = null!;
    public Node top_bar_gold_icon = null!;
    public Node top_bar_cash_icon = null!;

    /// <summary>Tells who is about to pay something else that the case's own coins are nearly enough.</summary>
    public Label missing_coins_label = null!;

    /// <summary>{0}: how many are missing.</summary>
    public LocalisedText missing_coins_ls = null!;

    public LocalisedText currency_changed_popup_title = null!;

    // {0}: the price.
    public LocalisedText currency_changed_popup_body_gold = null!;
    public LocalisedText currency_changed_popup_body_cash = null!;

    public LocalisedText currency_changed_popup_ok = null!;
    public LocalisedText currency_changed_popup_cancel = null!;

    /// <summary>Keeps what sells the next case away from where the last one was collected.</summary>
    public Animator sale_animator = null!;

    /// <summary>Whoever still presses on doesn't want the next case.</summary>
    const float SECONDS_BEFORE_NEXT_PURCHASE = 2;

    string last_purchase_currency = "";
    bool should_exit;

    /// <summary>Asks before a case that was paid in its own coins costs gold or cash.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_currency_change_popup = new();

    PURCHASE_LISTING_BUTTON listing_button => lootbox_buy_button.purchase_listing_button!;

    bool is_out_of_coins =>
        KELVO_SAVE_MANAGER.get().player_level < MIN_LEVEL_TO_ALLOW_CHANGE_CURRENCY
        && last_purchase_currency != ""
        && listing_button.has_listing_content()
        && listing_button.out_of_case_coin_claims();

    void prepare_sale()
    {
        lootbox_buy_button.purchase_started_callback = hold_sale;
        lootbox_buy_button.unaffordable_callback = on_purchase_unaffordable;
        lootbox_buy_button.failed_callback = on_purchase_failed;
        listing_button.confirm_purchase = confirm_currency;
        listing_button.may_be_pressed = () => state == STATES.CONFIRM;
    }

    void setup_sale()
    {
        var listing = shop_listing?.listing;
        var is_for_cash = listing?.price.symbol == CURRENCIES.CASH_ID;
        lootbox_buy_button.setup(shop_listing);
        UTILITIES.play_anim(sale_animator, FIRST_ANIM);
        show_missing_coins();
        UTILITIES.set_object_visible(currencies_visibility_parent, listing != null);
        UTILITIES.set_object_visible(top_bar_cash_icon, is_for_cash);
        UTILITIES.set_object_visible(top_bar_gold_icon, !is_for_cash);

        // Who has got a case opens it.
        UTILITIES.set_object_visible(close_button, listing != null);

        // How many of the kind there are to open.
        if (listing == null)
            lootbox_buy_button.indicator!.setup(BACKEND_MANAGER.get().get_item_count(lootbox_id));
    }

    void show_missing_coins()
    {
        var listing = shop_listing;

        while (listing != null && !listing.listing!.price.symbol.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.Ordinal))
            listing = listing.child;

        var price = listing?.listing!.price;
        var missing = price == null ? 0 : price.amount - WALLET.get_amount(price.symbol);
        missing_coins_ls.Arguments = [missing];
        missing_coins_label.Text = missing > 0 && missing <= price!.amount * FEW_COINS ? missing_coins_ls.Text : "";
    }

    /// <summary>What is paid and won must not change the button before the player has seen why.</summary>
    void hold_sale()
    {
        state = STATES.CONFIRMED;
        listing_button.set_button_enabled(false);
        lootbox_buy_button.set_pause_other_update(true);
        close_button.Interactable = false;
    }

    void allow_purchase()
    {
        state = STATES.CONFIRM;
        listing_button.set_button_enabled(true);
        lootbox_buy_button.set_pause_other_update(false);
        close_button.Interactable = true;
    }

    IEnumerator offer_next_purchase()
    {
        lootbox_buy_button.set_pause_other_update(false);
        close_button.Interactable = true;
        UTILITIES.play_anim(sale_animator, ANOTHER_ANIM);
        show_missing_coins();
        UTILITIES.play_anim(case_animator, CLOSED_ANIM);
        yield return new WaitSeconds(SECONDS_BEFORE_NEXT_PURCHASE);

        // The player may have gone.
        if (state == STATES.COLLECTED)
            allow_purchase();
    }

    void on_purchase_unaffordable()
    {
        report_insufficient_funds();
        on_purchase_failed();
    }

    // The answer can get lost, and the case comes all the same.
    void on_purchase_failed()
    {
        if (state is STATES.CONFIRM or STATES.CONFIRMED)
            allow_purchase();
    }

    void confirm_currency(ContentRef<ListingContent> listing, ContentRef<CurrencyContent> currency, long cost, Action onConfirm, Action onCancel)
    {
        var had_coins = last_purchase_currency is not ("" or CURRENCIES.GOLD_ID or CURRENCIES.CASH_ID);
        last_purchase_currency = currency.Id;

        if (!had_coins || currency.Id is not (CURRENCIES.GOLD_ID or CURRENCIES.CASH_ID))
        {
            onConfirm();
            return;
        }

        var body = currency.Id == CURRENCIES.CASH_ID ? currency_changed_popup_body_cash : currency_changed_popup_body_gold;
        show_currency_change_popup.raise?.Invoke(
            new()
            {
                title = $"{currency_changed_popup_title}",
                body = string.Format($"{body}", BASE_UTILITIES.get_string_with_thousand_separators(cost)),
                ok_text = $"{currency_changed_popup_ok}",
                cancel_text = $"{currency_changed_popup_cancel}",
            },
            onConfirm,
            onCancel);
    }
}
