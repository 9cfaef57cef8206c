namespace Kelvo.Game;

public partial class CURRENCY_DISPLAY
{
    /// <summary>Sells a case that is full of it.</summary>
    public ContentRef<ListingContent> cash_case;

    public void get_more_cash() => LOOTBOX_OPEN.confirm_purchase(cash_case);
}
