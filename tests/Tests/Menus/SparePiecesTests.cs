/*
 * Checks that pieces of a prowler at the highest star rank turn into coins at 10 each, exactly
 * once, whether the player clicks the claim button or leaves the popup. Both tests start from
 * ShowPopup and compare the whole Wallet, so leftover pieces fail as well as missing coins.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class SparePiecesTests : PlayedMenus
{
    const string Pieces = CURRENCIES.PROWLER_PIECES_PREFIX + "Drusk";
    const int CoinsForAPiece = 10;

    static EXCESS_PIECE_CONVERSION_POPUP Popup => Menus.excess_pieces_conversion_popup.obj;

    static (long Pieces, long Coins) Wallet =>
        (BACKEND_MANAGER.get().get_currency_amount(Pieces), BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.PREMIUM_CASE_ID));

    [Fact]
    public void They_become_coins_once_and_are_seen_until_the_coins_are_taken()
    {
        ShowPopup(pieces: 12);
        Assert.Equal((12, 0), Wallet);

        Click(Popup.claim_button.Node);
        Click(Popup.claim_button.Node);
        WaitUntil(() => !F2P_POPUP.any_active_popup);
        Assert.Equal((0, 12 * CoinsForAPiece), Wallet);
    }

    [Fact]
    public void Who_leaves_without_taking_the_coins_has_them_all_the_same()
    {
        ShowPopup(pieces: 12);
        GoHome();
        Step(10);
        Assert.Equal((0, 12 * CoinsForAPiece), Wallet);
    }

    void ShowPopup(int pieces)
    {
        OpenMenusAsOldHand();
        Give(account =>
        {
            var drusk = account.Items.Add("items.prowlers.Drusk");
            drusk.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
            drusk.Set(PROWLER_CONTENT.STARS_KEY, PROWLER_COLLECTION_MANAGER.get().get_max_star_rank());
            account.Wallet.Add(Pieces, pieces);
        });
        // Set before the popup opens, so that a call whose reply got lost must not convert twice:
        // 12 pieces give 120 coins, not 240.
        Backend.LostReplies = 1;
        Popup.show();
        Step(200);
    }
}
