namespace Kelvo.Game;

/// <remarks>Whoever has bought money or XP is to see where it goes.</remarks>
public partial class SHOP_MENU
{
    /// <summary>Of what the top bar doesn't count, how much the player has, and where it is shown.</summary>
    public CURRENCY_COST_DISPLAY prowler_xp = null!;
    public Node prowler_xp_icon = null!;

    public delegate void CURRENCY_BOUGHT_DELEGATE(Node tile, string currency_id);

    public static readonly SIGNAL<CURRENCY_BOUGHT_DELEGATE> currency_bought = new() { may_go_unheard = true };

    public static void show_purchase(Node tile, SHOP_LISTING listing)
    {
        // Special offers have a popup for what was in them.
        if (listing.section!.Id == SHOP_TAB.SPECIAL_OFFER_ID || listing.listing!.offer.obtainCurrency is not [var obtained, ..])
            return;

        currency_bought.raise?.Invoke(tile, obtained.symbol.Id);
        SOUND_MANAGER.get().play_sfx(obtained.symbol.Id == CURRENCIES.PROWLER_XP_ID ? SOUND_STYLE.SFX_ID.REWARD_PROWLER_XP : SOUND_STYLE.SFX_ID.REWARD_CASH);
    }
}
