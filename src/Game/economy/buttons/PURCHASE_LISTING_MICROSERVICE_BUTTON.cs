namespace Kelvo.Game;

/// <summary>
/// The buttons that start the rounds, and those that sell what is no ware of a store. The cloud service takes the price and
/// prepares what was bought in one go.
/// </summary>
/// <remarks>
/// A head-to-head costs cash and energy, so it has two such buttons: the player presses that of the stage, and when the
/// cash is there, the press goes on to that of the energy.
/// </remarks>
public partial class PURCHASE_LISTING_MICROSERVICE_BUTTON : PURCHASE_LISTING_BUTTON
{
    public const string STAGE_STORE_ID = "stores.stage_store";
    public const string GAME_STORE_REF_ID = "stores.GameStore";
    public const string ENERGY_CASH_BUILDER_LISTING_REF_ID = "listings.EnergyCashBuilder";
    public const string ENERGY_FINAL_PROWLE_LISTING_REF_ID = "listings.EnergyFinalProwle";
    public const string ENERGY_INDIVIDUAL_PROWLE_REF_ID = "listings.EnergyProwle";
    public const string CHANGE_PROWLERS_LISTING_REF_ID = "listings.change_prowlers";
    public const string BUY_ENERGY_LISTING_REF_ID = "listings.energy_gold";
    public const string WATCH_FOR_ENERGY_LISTING_REF_ID = "listings.energy_ad";

    public LOCALIZED_POPUP_SO? localised_popup_not_ready_ls_so;

    public PURCHASE_LISTING_MICROSERVICE_BUTTON? optional_parent_cost_button;
    public ENERGY_COST_BUTTON? optional_child_cost_button;

    const string SUCCESS = "SUCCESS";
    const float ERROR_POPUP_SECONDS = 5;

    readonly KelvoMicroserviceClient ms_client = new();

    public delegate void PURCHASE_LISTING_MICROSERVICE_SHOW_SKIP_WITH_GOLD_POPUP_DELEGATE(
        SKIP_WITH_GOLD_POPUP.POPUP_PARAMS options, Action? ok_callback, Action? cancel_callback, Action? unaffordable_callback);

    public delegate void SHOW_BUY_ENERGY_POPUP();

    public delegate void GET_PROWLER_IDS_DELEGATE(ref string prowler1_id, ref string prowler2_id);

    public static readonly SIGNAL<SHOP_MORE_POPUP.SHOW_POPUP_DELEGATE> show_kelvo_shop_more_popup = new();

    /// <summary>The final round can't be played yet.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_not_ready_popup = new();

    /// <summary>The player would rather pay than wait.</summary>
    public static readonly SIGNAL<PURCHASE_LISTING_MICROSERVICE_SHOW_SKIP_WITH_GOLD_POPUP_DELEGATE> show_skip_with_gold_popup = new();

    /// <summary>The player has too little energy. The menus set it for as long as they can help.</summary>
    public static readonly SIGNAL<SHOW_BUY_ENERGY_POPUP> show_buy_energy_popup = new();

    /// <summary>Asks the selection of opponents which two it offers.</summary>
    public static readonly SIGNAL<GET_PROWLER_IDS_DELEGATE> get_prowler_ids_delegate = new();

    public override bool is_affordable => base.is_affordable && optional_child_cost_button is not { is_affordable: false };

    public void set_cost_multiplier(int multiplier)
    {
        cost_multiplier = multiplier;
        update_known_price();
    }

    /// <summary>An event that is on makes the round cheaper.</summary>
    public void set_discounted_event_cost_divider(int divider)
    {
        cost_divider = divider;
        update_known_price();
    }

    public void set_amount_multiplier(int multiplier)
    {
        amount_multiplier = multiplier;
        update_amount_labels();
    }

    // Who has a parent is pressed by it alone.
    public override void add_listener()
    {
        if (optional_parent_cost_button == null)
            base.add_listener();
    }

    protected void update_known_price()
    {
        if (has_listing_content())
            update_price_label();
    }

    // The parent waits for the outcome, so it is free again together with its child.
    protected override void allow_press(bool allowed)
    {
        base.allow_press(allowed);

        if (allowed)
            optional_parent_cost_button?.allow_press(true);
    }

    protected override async Task handle_purchase_button_pressed()
    {
        allow_press(false);

        if (listing_ref.Id == ENERGY_FINAL_PROWLE_LISTING_REF_ID && !KELVO_UTILITIES.final_prowle_can_be_started())
            tell_not_ready();
        else if (player_currency < cost)
            await refuse_unaffordable();
        else if (store_ref.Id == STAGE_STORE_ID && optional_child_cost_button != null)
            optional_child_cost_button.purchase_button_pressed();
        else if (!await is_purchase_confirmed())
            end_press(failed_callback);
        else
            await start_or_buy();
    }

    protected async Task start_or_buy()
    {
        if (is_round_start())
            await ROUND_RESULT.send_kept();

        purchase_started_callback?.Invoke();
        var sale = sales[listing_ref.Id];
        var answer = await RETRY_ENDPOINT.call(sale.ask, this, sale.endpoint);

        if ($"{answer.code}" == SUCCESS)
            answer.sold();
        else
            refuse(sale, answer.code);
    }

    void refuse(SALE sale, Enum code)
    {
        if (!sale.no_faults.Contains(code))
        {
            GLOBAL.DEBUG_ERROR($"{listing_ref} could not be bought: {code}");
            NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.ERROR, ERROR_POPUP_SECONDS);
        }

        end_press(code.Equals(sale.too_little) ? unaffordable_callback
            : code.Equals(sale.too_little_for_parent) ? optional_parent_cost_button!.unaffordable_callback
            : failed_callback);
    }

    void tell_not_ready()
    {
        show_not_ready_popup.raise?.Invoke(
            new()
            {
                title = $"{localised_popup_not_ready_ls_so?.title_ls}",
                body = $"{localised_popup_not_ready_ls_so?.body_ls}",
                ok_text = $"{localised_popup_not_ready_ls_so?.ok_text_ls}",
                has_x_button = true,
            },
            failed_callback);
        allow_press(true);
    }

    async Task refuse_unaffordable()
    {
        if (is_round_start())
            MENUS_SCENE.send_insufficient_funds_event(
                currency_ref == CURRENCIES.ENERGY_ID ? "energy" : "cash", "Start Round", player_currency, cost);

        if (currency_ref == CURRENCIES.ENERGY_ID && show_buy_energy_popup.is_heard)
        {
            show_buy_energy_popup.raise!();
            allow_press(true);
        }
        else
        {
            await offer_more(show_kelvo_shop_more_popup.raise, on_done: null);
        }
    }

    bool is_round_start() => currency_ref == CURRENCIES.ENERGY_ID || store_ref.Id == STAGE_STORE_ID;
}
