using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The question before gold is spent on a round, and the thanks after a purchase.</remarks>
public partial class PURCHASE_LISTING_BUTTON
{
    const string CASH_BUILDER_LISTING_ID = "listings.CashBuilder";
    const string FINAL_PROWLE_LISTING_ID = "listings.FinalProwle";
    const int MILLISECONDS_BETWEEN_LOOKS = 100;

    public LocalisedText? gold_confirm_popup_title_ls;

    /// <summary>{0}: the round that is started.</summary>
    public LocalisedText? gold_confirm_popup_body_text_ls;
    public LocalisedText? gold_confirm_popup_cash_builder_text_ls;
    public LocalisedText? gold_confirm_popup_final_prowle_text_ls;
    public LocalisedText? gold_confirm_popup_ok_text_ls;
    public LocalisedText? gold_confirm_popup_cancel_text_ls;

    public bool show_thank_you_popup_for_all_listings;
    public GOLD_PURCHASE_THANK_YOU_POPUP_SO? gold_purchase_thank_you_popup_so;

    Action? gold_purchase_thank_you_closed_callback;

    public delegate void REFRESH_NO_ADS_BANNER_DELEGATE();

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_gold_purchase_thank_you_popup_delegate = new();

    public static readonly SIGNAL<REFRESH_NO_ADS_BANNER_DELEGATE> refresh_no_ads_banner_delegate = new() { may_go_unheard = true };

    /// <summary>Holds the thanks back until it answers true.</summary>
    public Func<bool>? ready_to_show_thank_you_popup_callback { get; set; }

    /// <summary>What was bought, for the popup that thanks.</summary>
    public class PURCHASE_POPUP_PARAMS : GENERIC_POPUP_PARAMS
    {
        public ListingContent? purchased_listing;

        /// <summary>Replaces the factor by which the player's stage raises cash.</summary>
        public float? custom_cash_scale_factor;
    }

    /// <summary>For rewards that are shown as if they had been bought. The same thing may come several times.</summary>
    public static ListingContent get_listing_of_rewards(IEnumerable<(string id, long amount)> rewards)
    {
        var sums = rewards.GroupBy(reward => reward.id, reward => reward.amount)
            .Select(sum => new ListingOffer.ObtainedCurrency(new(sum.Key), int.CreateSaturating(sum.Sum())));
        return new() { offer = { obtainCurrency = [.. sums] } };
    }

    /// <summary>Nothing when the press needs no question.</summary>
    GENERIC_POPUP_PARAMS? get_gold_confirmation()
    {
        var round = listing_ref.Id switch
        {
            CASH_BUILDER_LISTING_ID => gold_confirm_popup_cash_builder_text_ls,
            FINAL_PROWLE_LISTING_ID when KELVO_UTILITIES.final_prowle_can_be_started() => gold_confirm_popup_final_prowle_text_ls,
            _ => null,
        };

        return round == null || currency_ref != CURRENCIES.GOLD_ID || cost <= 0
            ? null
            : new()
            {
                title = $"{gold_confirm_popup_title_ls}",
                body = string.Format($"{gold_confirm_popup_body_text_ls}", round),
                ok_text = $"{gold_confirm_popup_ok_text_ls}",
                cancel_text = $"{gold_confirm_popup_cancel_text_ls}",
                ok_callback = start_purchase,
            };
    }

    /// <summary>Ends when the player has closed the popup.</summary>
    async Task show_thank_you_popup()
    {
        refresh_no_ads_banner_delegate.raise?.Invoke();

        while (ready_to_show_thank_you_popup_callback?.Invoke() == false)
            await World.Clock.Delay(MILLISECONDS_BETWEEN_LOOKS);

        var options = new PURCHASE_POPUP_PARAMS
        {
            title = $"{gold_purchase_thank_you_popup_so?.title_ls}",
            body = $"{gold_purchase_thank_you_popup_so?.body_ls}",
            ok_text = $"{gold_purchase_thank_you_popup_so?.ok_button_ls}",
            has_x_button = true,
            purchased_listing = listing_content,

            // A listing says what it gives on its own stage.
            custom_cash_scale_factor = 1,
        };

        // Designers leave the words out where there is nothing to say.
        if (!show_gold_purchase_thank_you_popup_delegate.is_heard || !options.has_body)
            return;

        await GENERIC_POPUP.show_until_closed(show_gold_purchase_thank_you_popup_delegate, options);
        gold_purchase_thank_you_closed_callback?.Invoke();
    }
}
