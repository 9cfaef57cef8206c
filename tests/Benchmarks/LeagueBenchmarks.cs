/*
 * Times frames of the leaderboard popup while its list scrolls. Run opens the Menus scene, shows
 * the popup, changes to the board of all time and hands its scroll area to ScrolledPage.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Scrolls up and down through a board of a hundred players, without a graphics card.</summary>
static class LeagueBenchmarks
{
    const int BoardOfAllTime = 1;

    static MENUS_SCENE Menus => ENGINE.world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;

    public static void Run()
    {
        using var game = new OpenedGame();
        using var painter = new FramePainter(game.World);
        SingleScene.Open(game.World, "Assets/Scenes/Menus");
        game.StepUntil(() => MENUS_SCENE.loading_finished.value && Menus.interaction_is_enabled());
        var popup = Menus.leaderboard_popup.obj;
        popup.show_popup();
        popup.show_tab(BoardOfAllTime);
        // The range stays at 0 until the board has more rows than fit, and without one there would
        // be nothing to scroll.
        game.StepUntil(() => popup.leaderboard.scroll_rect.Range.Y > 0);
        ScrolledPage.Measure("A frame of a board that scrolls", game.World, painter, popup.leaderboard.scroll_rect);
    }
}
