/*
 * Gives tests of the prowler screens their common moves. A test opens the menus first, then goes
 * to a prowler's page by clicking as a player does, and reads the screens through the properties
 * here, which look them up afresh at each use. ShowInventory takes another way: it hands the game
 * a changed view of the player's belongings directly.
 */
using Kelvo.Engine.Controls;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

/// <summary>For tests that visit the player's prowlers.</summary>
public abstract class PlayedProwlers : PlayedMenus
{
    protected const string Drusk = "items.prowlers.Drusk";

    protected static PROWLER_COLLECTION Collection => Menus.prowler_collection.obj;

    protected static PROWLER_DETAIL Page => Menus.prowler_detail.obj;

    protected static PROWLER_UNLOCK Reveal => Menus.prowler_unlock.obj;

    protected static long Cash => BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.CASH_ID);

    protected IEnumerable<PROWLER_ENTRY> Cards => Collection.Node.GetAllBelow<PROWLER_ENTRY>();

    protected void OpenMenusWithPieces()
    {
        OpenMenusAsOldHand();
        Give(player => player.Wallet.Add(CURRENCIES.PROWLER_PIECES_PREFIX + "Drusk", 10));
        Step(10);
    }

    /// <summary>
    /// Needs open menus. The card is scrolled to before it is clicked, with 60 steps for the list
    /// to come to rest; an id without a card makes First throw.
    /// </summary>
    protected void OpenPage(string prowler)
    {
        Click(Menus.bottom_bar.obj.Node.Find("prowlers")!);
        WaitUntilIdle(Collection);
        var card = Cards.First(card => card.prowler_id == prowler).Node;
        card.GetAbove<ScrollView>()!.ScrollTo(card.Placement);
        Step(60);
        Click(card);
        WaitUntilIdle(Page);
    }

    protected void WaitUntilIdle(MENU_SCREEN_WITH_OUR_BUTTONS screen) => WaitUntil(() => screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

    /// <summary>Changes what the game knows of the player.</summary>
    protected void ShowInventory(Dictionary<string, long> currencies, Dictionary<string, (int Level, int Stars)> prowlers)
    {
        var view = BACKEND_MANAGER.get().inventory_view!;
        // Copies, so that whatever the arguments leave out stays as it was and the view in use is
        // not altered in place.
        var (amounts, items) = (new Dictionary<string, long>(view.Currencies), new Dictionary<string, IReadOnlyList<InventoryItem>>(view.Items));

        foreach (var (currency, amount) in currencies)
            amounts[currency] = amount;

        // Replaces the prowler's whole entry: ["Vorrak"] = (7, 4) leaves one item with level "7"
        // and stars "4".
        foreach (var (name, (level, stars)) in prowlers)
            items["items.prowlers." + name] = [new(1, 0, new Dictionary<string, string> { ["level"] = $"{level}", ["stars"] = $"{stars}" })];

        BACKEND_MANAGER.get().inventory_view_subscription_handler(new() { Currencies = amounts, CurrencyProperties = view.CurrencyProperties, Items = items });
        Step(5);
    }
}
