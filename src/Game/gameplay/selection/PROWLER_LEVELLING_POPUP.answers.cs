namespace Kelvo.Game;

/// <remarks>Until the service has answered, the round doesn't go on: what is paid for must count in it.</remarks>
public partial class PROWLER_LEVELLING_POPUP
{
    const string WISH = "LevelUpProwler";

    public BASE_BUTTON levelup_button = null!;
    public BASE_BUTTON close_button = null!;

    static SIGNAL<SHOP_MORE_POPUP.SHOW_POPUP_DELEGATE> shop_more_popup => PURCHASE_LISTING_MICROSERVICE_BUTTON.show_kelvo_shop_more_popup;

    public void levelup_button_pressed()
    {
        var player = KELVO_SAVE_MANAGER.get();

        if (player.player_cash < cash_required)
        {
            offer_more("cash", CURRENCIES.CASH_ID, player.player_cash, cash_required);
        }
        else if (player.prowler_xp < xp_required)
        {
            offer_more("prowler_xp", CURRENCIES.PROWLER_XP_ID, player.prowler_xp, xp_required);
        }
        else
        {
            allow_answers(false);
            World.MainThread.Forget(levelup_prowler());
        }
    }

    public void close_button_pressed()
    {
        if (!close_button.Interactable)
            return;

        allow_answers(false);
        hide();
        prowler_levelling_popup_close_delegate.raise?.Invoke();
    }

    // Without a way to more, what can't be paid can't be pressed.
    void allow_answers(bool allowed)
    {
        var player = KELVO_SAVE_MANAGER.get();
        var is_affordable = player.player_cash >= cash_required && player.prowler_xp >= xp_required;
        close_button.Interactable = allowed;
        levelup_button.Interactable = allowed && (is_affordable || shop_more_popup.is_heard);
    }

    void offer_more(string type, string currency_id, long owned, long required)
    {
        MENUS_SCENE.send_insufficient_funds_event(type, WISH, owned, required);
        shop_more_popup.raise?.Invoke(new(currency_id), WISH, required - owned, show_costs);
    }

    async Task levelup_prowler()
    {
        var is_levelled_up = false;

        try
        {
            is_levelled_up = await levelup_prowler_in_inventory();
        }
        finally
        {
            if (!is_levelled_up)
                allow_answers(true);
        }

        if (!is_levelled_up)
            return;

        hide();
        prowler_levelling_popup_level_up_delegate.raise?.Invoke(prowler, old_level, current_offer, new_offer);
    }

    async Task<bool> levelup_prowler_in_inventory()
    {
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().prowler_levelup_1_0_2,
            new PROWLER_LEVEL_UP_PARAMETERS(prowler.id, new_level),
            nameof(KelvoMicroserviceClient.prowler_levelup_1_0_2));

        if (reply.code != PROWLER_LEVELUP_RESPONSE_CODE.SUCCESS)
        {
            GLOBAL.DEBUG_ERROR($"{prowler.id} could not be levelled up: {reply.code}");
            return false;
        }

        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY8_POWER_UP).increment_progress();
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH7_SPEND_CASH).add_progress(cash_required);
        PROWLER_DETAIL.send_prowler_upgrade_event(
            prowler.id, "level", old_level, new_level, cash_required, xp_required,
            PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(new_level, prowler.stars, prowler.red_stars));
        return true;
    }
}
