namespace Kelvo.Game;

/// <remarks>Nothing that can be bought in a round holds a case, so developers buy one.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    [Cheat("Buy Case", hide_on_press: true)]
    public void cheat_buy_case() => LOOTBOX_OPEN.confirm_purchase(new ContentRef<ListingContent>("listings.premium_case_gold"));
}
