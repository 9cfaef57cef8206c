namespace Kelvo.Game;

/// <summary>Offers ways to get more of a currency of which the player has too little.</summary>
public abstract class SHOP_MORE_POPUP
{
    /// <param name="purchase">The listing that the player wanted to buy.</param>
    /// <param name="min_required">How much is missing.</param>
    public delegate void SHOW_POPUP_DELEGATE(ContentRef<CurrencyContent> currency_type, string purchase, long min_required, Action on_done);
}
