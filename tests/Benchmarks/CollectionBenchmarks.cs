/*
 * Measures how long a frame takes while the collection of prowlers scrolls. Run opens the menus,
 * gives the player every prowler, changes to the collection and hands its scroll view to
 * ScrolledPage once the screen is idle. The cards have to be in the inventory before the screen
 * opens.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Benchmarks;

/// <summary>Scrolls up and down through the cards of all prowlers, between the bars of the menus and without a graphics card.</summary>
static class CollectionBenchmarks
{
    public static void Run()
    {
        using var game = new OpenedGame();
        var world = game.World;
        using var painter = new FramePainter(world);
        SingleScene.Open(world, "Assets/Scenes/Menus");
        // The menus ignore or lack parts of what follows until both conditions hold, so no button
        // is pressed before.
        game.StepUntil(() => MENUS_SCENE.loading_finished.value && Menus.interaction_is_enabled());
        ShowAllProwlers();
        BOTTOM_BAR.bottom_bar_button_pressed_delegate.raise!(MENUS_SCENE.STATE.PROWLER_COLLECTION);
        game.StepUntil(() => Menus.prowler_collection.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        ScrolledPage.Measure("A frame of the collection that scrolls", world, painter, Menus.prowler_collection.obj.scroll_view);
    }

    static MENUS_SCENE Menus => ENGINE.world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;

    static void ShowAllProwlers()
    {
        var view = BACKEND_MANAGER.get().inventory_view!;
        var items = new Dictionary<string, IReadOnlyList<InventoryItem>>(view.Items);
        // The index serves as item id and picks the stars: 0 gives 1 star, 6 gives 7, and 7 begins
        // again at 1.
        foreach (var (stars, prowler) in PROWLER_COLLECTION_MANAGER.get().get_all_prowler_content().Index())
            items[prowler.Id] = [new(stars, 0, new Dictionary<string, string> { [PROWLER_CONTENT.LEVEL_KEY] = "1", [PROWLER_CONTENT.STARS_KEY] = $"{1 + stars % 7}" })];
        BACKEND_MANAGER.get().inventory_view_subscription_handler(new() { Currencies = view.Currencies, CurrencyProperties = view.CurrencyProperties, Items = items });
    }
}
