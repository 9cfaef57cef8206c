using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Who can't pay a price gets offers that bring what is missing, and is back where they were when one has been bought. What
/// can't be bought is explained. There is one such popup for the whole game.
/// </summary>
public partial class KELVO_SHOP_MORE_POPUP : F2P_POPUP
{
    /// <summary>{0}: the currency.</summary>
    public LocalisedText header_string = null!;

    /// <summary>{0}: how much is missing.</summary>
    public LocalisedText body_string = null!;
    public LocalisedText gold_body_string = null!;

    public Label header_label = null!;
    public Label body = null!;

    /// <summary>All that is seen only where there is nothing to buy.</summary>
    public Node info_visibility_parent = null!;

    public Node ok_button = null!;

    /// <summary>Changes cash for gold, a little every day. Rounds have no way there, and who is there needs none.</summary>
    public Node bank_button = null!;
    public ContentRef<SHOP_SECTION_CONTENT> bank;

    /// <summary>Shows the currency.</summary>
    public DESCRIBE describe = null!;

    static readonly SHARED<KELVO_SHOP_MORE_POPUP?> instance = new();

    DESCRIBABLE_CURRENCY_CONTENT? currency;

    /// <summary>What the player wanted to get for it.</summary>
    IReadOnlyList<ContentRef<CurrencyContent>> wanted = [];
    long amount_needed;
    Action? on_done;

    /// <summary>From a request until the popup is told to go. Another request meanwhile has it come back with something else.</summary>
    bool should_reshow;

    /// <summary>Whoever leaves too early would see nothing of what they have paid for, and buy it again.</summary>
    bool is_buying;
    bool leads_to_bank;

    public static bool already_loaded => instance.value != null;

    public static bool is_showing => instance.value is { Node.IsActive: true };

    /// <param name="done">Called when the popup has gone, whatever came of it.</param>
    public static void show_popup(ContentRef<CurrencyContent> currency, string purchase, long amount_needed, Action? done)
    {
        if (instance.value is { } popup)
            popup.World.MainThread.Forget(popup.show(currency, purchase, amount_needed, done));
    }

    public void close_button_pressed()
    {
        if (!is_buying)
            hide();
    }

    public void bank_button_pressed()
    {
        leads_to_bank = true;
        hide();
    }

    public override void hide()
    {
        should_reshow = is_buying = false;
        base.hide();
    }

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();

        if (should_reshow)
        {
            setup_and_make_appear();
            return;
        }

        take_callback()?.Invoke();

        if (leads_to_bank)
            CURRENCY_DISPLAY.show_shop_delegate.raise?.Invoke(bank);

        leads_to_bank = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.value = this;

        // A scene that is looked at by itself has nothing to sell.
        if (!BACKEND_MANAGER.is_valid)
            return;

        PURCHASE_LISTING_BUTTON.show_shop_more_popup.listen_always(this, show_popup);
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_kelvo_shop_more_popup.listen_always(this, show_popup);
        F2P_CHEAT_MANAGER.show_shop_more_popup.listen_always(this, show_popup);

        STORE_MANAGER.listen_always(this, normal_store.store_ref.Id, update_store_tiles);
        STORE_MANAGER.listen_always(this, offer_store.store_ref.Id, update_store_tiles);
    }

    protected override void OnDestroyed()
    {
        if (instance.value == this)
            instance.value = null;
    }

    async Task show(ContentRef<CurrencyContent> currency_ref, string purchase, long new_amount_needed, Action? done)
    {
        if (await BACKEND.api.Content.Get(currency_ref.Id) is not DESCRIBABLE_CURRENCY_CONTENT content)
        {
            GLOBAL.DEBUG_ERROR($"Could not resolve currency {currency_ref} into a DESCRIBABLE_CURRENCY_CONTENT.");
            done?.Invoke();
            return;
        }

        (currency, amount_needed) = (content, new_amount_needed);
        wanted = [.. STORE_MANAGER.get_listing(new(purchase))?.listing!.offer.obtainCurrency.Select(obtained => obtained.symbol) ?? []];
        note_first_time_out_of(content.Id, purchase);

        // Who asked first hears of the end, since the way back leads to them.
        if (should_reshow)
        {
            base.hide();
            return;
        }

        take_callback()?.Invoke();
        on_done = done;
        should_reshow = true;
        setup_and_make_appear();
    }

    void setup_and_make_appear()
    {
        describe.setup(currency);
        update_store_tiles();
        show();
    }

    Action? take_callback()
    {
        var callback = on_done;
        on_done = null;
        return callback;
    }

    void show_info(DESCRIBABLE_CURRENCY_CONTENT currency)
    {
        var name = F2P_UTILITIES.get_localized_string(currency.get_default_name_text_id());
        var is_gold = currency.Id == CURRENCIES.GOLD_ID;
        var text = is_gold ? gold_body_string : body_string;
        bank_button.SetActive(is_gold && CURRENCY_DISPLAY.show_shop_delegate.is_heard && is_bank_open() && !SHOP_MENU.is_showing(bank));
        ok_button.SetActive(!bank_button.ActiveSelf);
        header_label.Text = string.Format($"{header_string}", char.ToLowerInvariant(name[0]) + name[1..]);
        body.Text = string.Format($"{text}", BASE_UTILITIES.get_string_with_thousand_separators(amount_needed));
    }

    bool is_bank_open() => normal_store.listings?.Any(listing => listing.player_listing_view.Active && listing.section?.Id == bank.Id) == true;

    static void note_first_time_out_of(string currency_id, string purchase)
    {
        var user = F2P_SAVE_MANAGER.get().user_data;

        if (currency_id == CURRENCIES.CASH_ID && !user.has_run_out_cash_before)
        {
            user.has_run_out_cash_before = true;
            F2P_ANALYTICS_MANAGER.log_first_time_out_of_cash_event(purchase);
            F2P_SAVE_MANAGER.get().save();
        }
        else if (currency_id == CURRENCIES.GOLD_ID && !user.has_run_out_gold_before)
        {
            user.has_run_out_gold_before = true;
            F2P_ANALYTICS_MANAGER.log_first_time_out_of_gold_event(purchase);
            F2P_SAVE_MANAGER.get().save();
        }
    }
}
