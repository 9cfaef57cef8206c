/*
 * Opens the game, loads the menus and raises the bottom bar's delegate to get to the shop, then
 * lets ScrolledPage scroll its first tab. Both waits step the game, and scrolling begins only once
 * the shop is idle.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Scrolls up and down through all cases of the shop, without a graphics card.</summary>
static class ShopBenchmarks
{
    /// <summary>
    /// Looked up anew each time, so it follows a change of scene; the first root must hold the
    /// MENUS_SCENE.
    /// </summary>
    static MENUS_SCENE Menus => ENGINE.world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;

    public static void Run()
    {
        using var game = new OpenedGame();
        using var painter = new FramePainter(game.World);
        SingleScene.Open(game.World, "Assets/Scenes/Menus");
        game.StepUntil(() => MENUS_SCENE.loading_finished.value && Menus.interaction_is_enabled());
        BOTTOM_BAR.bottom_bar_button_pressed_delegate.raise!(MENUS_SCENE.STATE.SHOP);
        game.StepUntil(() => Menus.shop_menu.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        ScrolledPage.Measure("A frame of the shop that scrolls", game.World, painter, Menus.shop_menu.obj.tabs[0].scroll_rect);
    }
}
