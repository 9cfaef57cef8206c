/*
 * Shows the purchase popup in the two ways the menus reach it, from a listing button and from
 * delegates raised by hand, and reads its rewards back as text through Shown. Both tests open the
 * menus first, wait until rewards are listed, and step 60 frames more before they assert or click.
 * The first goes through a store listing, the second through a listing that it puts together
 * itself.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class PurchasedTests : PlayedMenus
{
    const int XpOfSecondStage = 800;

    static PURCHASED_POPUP Popup => Menus.purchased_popup.obj;

    /// <summary>
    /// A reward whose amount label is hidden yields its name alone: 5,000 of cash reads "Cash
    /// 5,000", while a case is just "Basic case".
    /// </summary>
    static string[] Shown => [.. Popup.reward_content.GetAllBelow<DESCRIBE>()
        .Select(reward => reward.amount_tmp!.IsActiveAndEnabled ? $"{reward.name_tmp!.Text} {reward.amount_tmp.Text}" : reward.name_tmp!.Text)];

    [Fact]
    public void Thanks_for_a_purchase_name_what_the_wallet_has_got()
    {
        OpenMenusAsOldHand(() => Give(account =>
        {
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfSecondStage);
            account.Wallet.Add(CURRENCIES.GOLD_ID, 1_000);
        }));
        // Read before the purchase, so that the difference taken later is what the wallet has
        // gained.
        var cash = SaveManager.player_cash;
        var (bought, button) = (0, Menus.Node.Add<PURCHASE_LISTING_BUTTON>());
        button.show_thank_you_popup_for_all_listings = true;
        button.gold_purchase_thank_you_popup_so = World.Files.Read<GOLD_PURCHASE_THANK_YOU_POPUP_SO>("Data/Messages/GoldThanks");
        button.init_callbacks(() => bought++, null, null);
        button.store_ref = new("stores.shop");
        button.listing_ref = new("listings.cash_small_B");
        button.refresh();
        WaitUntil(button.has_listing_content);

        button.purchase_button_pressed();
        WaitUntil(() => Shown.Length > 0);
        Step(60);

        Assert.Equal([$"Cash {SaveManager.player_cash - cash:N0}"], Shown);
        // The cash is already in the wallet, but the button's first callback runs only after the
        // popup has been confirmed.
        Assert.Equal(0, bought);
        Click(Popup.only_button!.Node);
        WaitUntil(() => bought == 1 && !GENERIC_POPUP.any_active_popup);
    }

    [Fact]
    public void A_new_message_replaces_what_was_shown_before()
    {
        OpenMenusAsOldHand();
        var listing = new ListingContent();
        listing.offer.obtainCurrency.Add(new(new(CURRENCIES.CASH_ID), 5_000));
        listing.offer.obtainItems.Add(new(new("items.describable_items.lootboxes.basic_case")));
        PURCHASE_LISTING_BUTTON.show_gold_purchase_thank_you_popup_delegate.raise!(
            new PURCHASE_LISTING_BUTTON.PURCHASE_POPUP_PARAMS { title = "Thanks", body = "For you", ok_text = "Fine", purchased_listing = listing });
        WaitUntil(() => Shown.Length > 0);
        Step(60);
        Assert.Equal(["Cash 5,000", "Basic case"], Shown);

        ONE_QUESTION_SHOOTOUT.one_question_shootout_show_results_delegate.raise!(
            new ONE_QUESTION_SHOOTOUT.RESULTS_POPUP_PARAMS { title = "Won", ok_text = "Fine", reward_currency = new(CURRENCIES.COUNTRY_CASE_ID), reward_amount = 40 });
        // The message before had two entries, so a length of one shows that the list was replaced
        // and not added to.
        WaitUntil(() => Shown.Length == 1);
        Step(60);

        Assert.Equal(["Country coins 40"], Shown);
        Assert.True(Popup.reward_header.IsActive);
        // Raising the delegate with null closes the popup.
        PURCHASE_LISTING_BUTTON.show_gold_purchase_thank_you_popup_delegate.raise!(null);
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);
        Assert.Empty(Errors);
    }
}
