using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The cards of those who want to play. They can be given to others behind a flash.</summary>
public class PROWLER_OFFERS_FLASH : Component
{
    public SELECTABLE_PROWLER[] prowlers = [];

    InventoryItem[] offer_items = [];

    /// <summary>One for each card, which doesn't show it yet.</summary>
    public void store_prowler_offers(InventoryItem[] new_offer_items) => offer_items = new_offer_items;

    [CalledByAnimation]
    public void update_prowlers()
    {
        foreach (var (card, item) in prowlers.Zip(offer_items))
            card.set_prowler_id(item.Properties[RESULTS_CONTENT.PROWLER_ID_KEY], item);
    }

    public void try_start_counting()
    {
        foreach (var card in prowlers)
            card.try_start_counting();
    }
}
