using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// The button of one kind of case. A case can be sold at several prices: as soon as its own coins are enough, they are what it
/// costs. On a tile of the shop it leads to the case screen; there it buys. A case that the player has is opened by it.
/// </summary>
public class LOOTBOX_BUY_BUTTON : Component
{
    const int NOTHING_QUEUED = -1;

    public Label button_label = null!;

    /// <summary>Buys. Only the case screen has it.</summary>
    public PURCHASE_LISTING_BUTTON? purchase_listing_button;
    public BASE_BUTTON? buy_button;

    /// <summary>Its colour tells what is paid with.</summary>
    public Animator? look;
    public string owned_look = "Gold";
    public string gold_or_cash_look = "Blue";
    public string other_look = "Green";

    public CURRENCY_COST_DISPLAY? gold_or_cash_cost;

    /// <summary>The coins of the case.</summary>
    public CURRENCY_COST_DISPLAY other_cost = null!;
    public bool control_other_cost_visibility = true;
    public bool only_show_other_if_no_gold;

    /// <summary>{0}: the picture of the currency, {1}: the price.</summary>
    public LocalisedText gold_or_cash_button_text = null!;
    public LocalisedText other_button_text = null!;
    public LocalisedText other_cant_afford_no_gold_or_cash_button_text = null!;
    public LocalisedText owned_button_text = null!;

    /// <summary>How many cases the player can have at once.</summary>
    public INDICATOR? indicator;

    SHOP_LISTING? parent_listing;
    SHOP_LISTING? gold_or_cash_listing;
    SHOP_LISTING? other_listing;
    bool pause_other_update;
    int queued_other_afford = NOTHING_QUEUED;

    public Action? purchase_started_callback { get; set; }
    public Action? succeeded_callback { get; set; }
    public Action? unaffordable_callback { get; set; }
    public Action? failed_callback { get; set; }

    string other_currency => other_listing?.listing!.price.symbol ?? "";

    /// <param name="listing">None: the player has the case already.</param>
    public void setup(SHOP_LISTING? listing)
    {
        parent_listing = listing;
        gold_or_cash_listing = other_listing = null;
        queued_other_afford = NOTHING_QUEUED;
        reset_costs();
        indicator?.setup(0);

        // Enter opens what the player has, and buys only on the case's own screen.
        buy_button?.IsMain = listing == null || purchase_listing_button != null;
        buy_button?.MustBeMeant = listing != null;

        if (purchase_listing_button != null)
            purchase_listing_button.Enabled = listing != null;

        // With a price it is shown as soon as it is known what the player can pay.
        UTILITIES.set_object_visible(this, listing == null);

        if (listing == null)
        {
            button_label.Text = $"{owned_button_text}";
            show_look(owned_look);
        }

        for (var each = listing; each != null; each = each.child)
            setup_currency(each);
    }

    /// <summary>Holds back how many coins there are; the newest number counts as soon as it is over.</summary>
    public void set_pause_other_update(bool pause)
    {
        pause_other_update = pause;

        if (!pause && queued_other_afford != NOTHING_QUEUED)
            on_can_afford_change(other_currency, queued_other_afford);

        queued_other_afford = NOTHING_QUEUED;
    }

    public string get_parent_listing_id() => parent_listing?.listing!.Id ?? "";

    public int get_breadcrumb_count() => indicator?.get_count() ?? 0;

    protected override void OnStarted()
    {
        buy_button?.Click.Add(on_buy_clicked);
        purchase_listing_button?.init_callbacks(
            () => succeeded_callback?.Invoke(),
            () => unaffordable_callback?.Invoke(),
            () => failed_callback?.Invoke(),
            () => purchase_started_callback?.Invoke());
    }

    protected override void OnDestroyed()
    {
        gold_or_cash_cost?.reset();
        other_cost.reset();
    }

    void reset_costs()
    {
        gold_or_cash_cost?.reset();
        UTILITIES.hide_object_if_not_null(gold_or_cash_cost);
        other_cost.reset();

        if (control_other_cost_visibility)
            UTILITIES.hide_object(other_cost);
    }

    void setup_currency(SHOP_LISTING listing)
    {
        var price = listing.listing!.price;

        if (price.symbol is not (CURRENCIES.GOLD_ID or CURRENCIES.CASH_ID))
        {
            other_listing = listing;
            other_cost.setup(price.amount, price.symbol, on_can_afford_change);
            return;
        }

        gold_or_cash_listing = listing;

        if (gold_or_cash_cost == null)
            on_can_afford_change(price.symbol, 0);
        else
            gold_or_cash_cost.setup(price.amount, price.symbol, on_can_afford_change);
    }

    void on_can_afford_change(string symbol, int num_can_afford)
    {
        if (!IsAlive)
            return;

        // Where there are coins, they alone decide.
        if (other_listing != null && symbol != other_currency)
            return;

        if (other_listing == null)
            num_can_afford = 0;
        else if (pause_other_update)
        {
            queued_other_afford = num_can_afford;
            return;
        }

        indicator?.setup(num_can_afford, other_currency);
        gold_or_cash_cost?.Node.SetActive(num_can_afford <= 0 && gold_or_cash_listing != null);

        if (control_other_cost_visibility && other_listing != null)
            UTILITIES.set_object_visible(other_cost, !only_show_other_if_no_gold || gold_or_cash_cost is not { Node.ActiveSelf: true });

        var pays_with_coins = num_can_afford > 0 || gold_or_cash_listing == null;
        show_price(pays_with_coins ? other_listing : gold_or_cash_listing, num_can_afford > 0);
    }

    void show_price(SHOP_LISTING? listing, bool has_coins)
    {
        UTILITIES.set_object_visible(this, listing != null);

        if (listing == null)
            return;

        var text = has_coins ? other_button_text : gold_or_cash_listing != null ? gold_or_cash_button_text : other_cant_afford_no_gold_or_cash_button_text;
        var price = listing.listing!.price;
        button_label.Text = string.Format(
            $"{text}", CURRENCIES.get_currency_picture(price.symbol), KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(price.amount, ""));
        show_look(has_coins ? other_look : gold_or_cash_look);
        purchase_listing_button?.setup(listing, hide_blue_banner: false);
    }

    void show_look(string name)
    {
        if (look != null)
            UTILITIES.play_anim(look, name);
    }

    void on_buy_clicked()
    {
        // That one hears the press itself.
        if (purchase_listing_button is { Enabled: true })
            return;

        if (parent_listing != null)
            LOOTBOX_OPEN.confirm_purchase(parent_listing);
        else
            LOOTBOX_OPEN.confirm_open();

        succeeded_callback?.Invoke();
    }
}
