namespace Kelvo.Game;

/// <remarks>What was bought flies to the counter on which the player sees how much there is now.</remarks>
public partial class SHOP_MENU
{
    public FLIGHT[] flights = [];

    /// <summary>Of what the top bar doesn't count.</summary>
    public CURRENCY_COST_DISPLAY prowler_xp = null!;

    public class FLIGHT
    {
        public ContentRef<CurrencyContent> currency;

        /// <summary>Begins to fly when it is switched on.</summary>
        public Node way = null!;
        public STABLE_ENUM<SOUND_STYLE.SFX_ID> sfx;
    }

    void show_purchase(Node tile, SHOP_LISTING listing)
    {
        // Special offers have a popup for what was in them.
        if (listing.section!.Id == SHOP_TAB.SPECIAL_OFFER_ID)
            return;

        var currency = listing.listing!.offer.obtainCurrency.FirstOrDefault()?.symbol;

        if (Array.Find(flights, each => each.currency == currency) is not { } flight)
            return;

        flight.way.SetActive(false);
        flight.way.Placement.ScenePosition = tile.Placement.SceneCentre;
        flight.way.SetActive(true);
        SOUND_MANAGER.get().play_sfx(flight.sfx);
    }
}
