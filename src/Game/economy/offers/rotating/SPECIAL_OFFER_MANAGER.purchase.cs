namespace Kelvo.Game;

/// <remarks>Who has bought the offer gets the next one after midnight.</remarks>
public partial class SPECIAL_OFFER_MANAGER
{
    /// <summary>Occurs in the id of each reward.</summary>
    public const string REWARDS = "special_offer_rewards";

    public GOLD_PURCHASE_THANK_YOU_POPUP_SO gold_purchase_thank_you_popup_so = null!;

    /// <param name="content_key">The item that is the case.</param>
    public delegate void OPEN_SAFE(string content_key);

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> hide_buttons = new();

    /// <summary>Nothing is left to do where the offer was shown: it has been handed over, or can't be yet.</summary>
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> hide_popup = new() { may_go_unheard = true };

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_purchase_thank_you_popup_delegate = new();

    public static readonly SIGNAL<OPEN_SAFE> open_safe_delegate = new();

    /// <summary>The price has been paid: hands over what it was for.</summary>
    public async Task handle_offer_purchased(long now)
    {
        user_data.has_purchased_special_offer = true;
        user_data.current_special_offer_reset_epoch = get_midnight(now) + GLOBAL.SECONDS_PER_DAY;
        hide_buttons.raise?.Invoke();

        var reward_id = get_special_offer_reward_content().Id;
        var code = F2P_CHEAT_MANAGER.get() is { Enabled: true, force_special_offer_redeem_fail: true }
            ? SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE.FAILED
            : await special_offer_redeem(reward_id, get_stage_index_for_level());

        if (code != SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE.SUCCESS)
        {
            GLOBAL.DEBUG_ERROR($"Special offer reward redeem failed, item.key = {reward_id}");
            hide_popup.raise?.Invoke();
            return;
        }

        user_data.set_as_spender();
        thank();
    }

    /// <summary>What was bought and could not be handed over lies among the player's items. What still can't be stays there.</summary>
    public async Task redeem_outstanding_rewards(InventoryView view)
    {
        foreach (var key in view.Items.Keys.Where(key => key.Contains(REWARDS, StringComparison.OrdinalIgnoreCase)).ToArray())
            await special_offer_redeem(key, get_stage_index_for_level());
    }

    /// <summary>Gives the player the reward, as much as it is on that stage.</summary>
    protected abstract Task<SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE> special_offer_redeem(string content_key, int max_unlocked_stage);

    void thank()
    {
        var safe_id = get_safe_reward_id();
        var options = new GENERIC_POPUP_PARAMS
        {
            title = $"{gold_purchase_thank_you_popup_so.title_ls}",
            body = $"{gold_purchase_thank_you_popup_so.body_ls}",
            ok_text = $"{gold_purchase_thank_you_popup_so.ok_button_ls}",
            has_x_button = true,
        };
        show_purchase_thank_you_popup_delegate.raise?.Invoke(options, open_safe, open_safe);

        void open_safe()
        {
            open_safe_delegate.raise?.Invoke(safe_id);
            hide_popup.raise?.Invoke();
        }
    }
}

public enum SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE
{
    SUCCESS = 0,
    FAILED = 1,
}
