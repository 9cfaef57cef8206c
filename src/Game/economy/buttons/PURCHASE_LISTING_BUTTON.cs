using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// The buy button of the whole game: it shows what a listing gives and costs, and buys it. Whoever owns the button hears of
/// the outcome; the service decides it.
/// </summary>
public partial class PURCHASE_LISTING_BUTTON : Component, ISHOP_TILE
{
    const string SHOP_TITLE_LINE_BREAK_SOURCE = " of ";
    const string SHOP_TITLE_LINE_BREAK_RESULT = "\nof ";

    public BASE_BUTTON? button;
    public ContentRef<StoreContent> store_ref;
    public ContentRef<ListingContent> listing_ref;
    public Label? listing_title;

    /// <summary>Marks what is special in the shop; other places hide it.</summary>
    public Node? blue_banner;

    protected ListingContent? listing_content;

    /// <summary>The id of the currency in which the listing is paid.</summary>
    protected string currency_ref = "";

    IBackend? backend_api;
    SHOP_LISTING? shop_listing;
    int original_purchases_remaining;

    /// <summary>How much of it the player has.</summary>
    protected long player_currency => WALLET.get_amount(currency_ref);

    public string get_listing_id() => listing_content?.Id ?? "";

    public ListingContent? get_listing_content() => listing_content;

    public bool has_listing_content() => listing_content != null;

    public virtual bool is_affordable => player_currency >= cost;

    /// <summary>The player has too few coins of the case, so that it costs something else.</summary>
    public bool out_of_case_coin_claims() =>
        currency_ref.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.Ordinal) && player_currency < cost;

    public SHOP_LISTING? get_listing() => shop_listing;

    public void setup(SHOP_LISTING listing, bool hide_blue_banner)
    {
        if (hide_blue_banner)
            UTILITIES.hide_object_if_not_null(blue_banner);

        shop_listing = listing;
        original_purchases_remaining = listing.player_listing_view.PurchasesRemain;
        set_listing(listing.store, listing.listing!);
    }

    public void set_listing(ContentRef<StoreContent> new_store_ref, ListingContent content)
    {
        listing_ref = new(content.Id);
        listing_content = content;
        currency_ref = content.price.symbol;
        store_ref = new_store_ref;
        refresh();
    }

    /// <summary>Shows the listing anew. It can be bought as soon as it is known.</summary>
    public void refresh()
    {
        if (backend_api != null)
            World.MainThread.Forget(setup_button(backend_api));
    }

    public virtual void add_listener() => button?.Click.Listen(this, purchase_button_pressed);

    public virtual void remove_listener() => button?.Click.Remove(purchase_button_pressed);

    protected override void OnEnabled()
    {
        // A scene that is looked at by itself keeps the designer's figures.
        if (!BACKEND_MANAGER.is_valid)
            return;

        button?.MustBeMeant = true;
        set_button_enabled(false);
        BACKEND_MANAGER.get().get_api(on_backend_ready);
    }

    protected override void OnDisabled() => button?.MustBeMeant = false;

    /// <summary>For buttons whose price depends on more than their listing.</summary>
    protected virtual void on_backend_inventory_change(InventoryView view) => GLOBAL.ASSERT_MESSAGE(
        view.Currencies.ContainsKey(currency_ref),
        "Currency_ref kvp not found for listing ref:{0} currency_ref={1} player_currency={2}",
        listing_ref,
        currency_ref,
        player_currency);

    void on_backend_ready(IBackend api)
    {
        backend_api = api;
        if (!IsActiveAndEnabled)
            return;

        refresh();
        add_listener();
    }

    async Task setup_button(IBackend api)
    {
        var shown = listing_ref;
        if (shown.IsEmpty)
            return;

        // What the owner has brought along is seen at once.
        var content = listing_content?.Id == shown.Id ? listing_content : await api.Content.Get(shown);

        // The button has got another listing meanwhile, or has gone.
        if (shown != listing_ref || !IsActiveAndEnabled)
            return;

        listing_content = content;
        currency_ref = content.price.symbol;
        BACKEND_MANAGER.inventory_view_updated_delegate.listen(this, on_backend_inventory_change);

        listing_title?.Text = get_title(content);

        update_amount_labels();
        update_price_label();

        set_button_enabled(true);
    }

    static string get_title(ListingContent content) =>
        !string.IsNullOrEmpty(content.buttonText)
            ? content.buttonText.Replace(SHOP_TITLE_LINE_BREAK_SOURCE, SHOP_TITLE_LINE_BREAK_RESULT)
            : content is PROWLE_LISTING_CONTENT listing ? F2P_UTILITIES.get_localized_string(listing.get_name_text_id()) : "";
}
