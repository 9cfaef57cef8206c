/*
 * Times frames of two menu screens that move all the time: the list of live events while it
 * scrolls, and the milestones while their pages turn. Run opens the Menus scene, fills the shared
 * MILESTONE_MANAGER with made-up entries for keys that the game's own assets have, and opens each
 * screen through the bottom bar's delegate before it is measured.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Rules;
using static Kelvo.Game.EVENTS_BUTTON_FUNCTIONS;

namespace Kelvo.Benchmarks;

/// <summary>Scrolls through the live events and turns over the milestones, without a graphics card.</summary>
static class EventBenchmarks
{
    const float PagesPerFrame = .05f;

    static MENUS_SCENE Menus => ENGINE.world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;

    static MILESTONE_MANAGER Events => MILESTONE_MANAGER.get();

    public static void Run()
    {
        using var game = new OpenedGame();
        using var painter = new FramePainter(game.World);
        SingleScene.Open(game.World, "Assets/Scenes/Menus");
        // The order matters: Menus is looked up only once loading has finished, since it expects
        // the scene's first root to hold a MENUS_SCENE.
        game.StepUntil(() => MENUS_SCENE.loading_finished.value && Menus.interaction_is_enabled());

        var now = UTILITIES.get_real_world_epoch();
        var keys = MILESTONE_MANAGER.milestone_so.value.milestone_assets.Select(assets => assets.key_string).ToArray();
        Open(MENUS_SCENE.STATE.EVENTS, Menus.events.obj);
        Events.calendar_events = [.. keys.Select(key => new CALENDAR_VIEW(key, key, EVENT_STATUS.EVENT_LIVE, now - 1_000, now + 100_000))];
        // The screen was opened before its events were replaced, so it is initialised again to
        // take them up.
        Menus.events.obj.init();
        ScrolledPage.Measure("A frame of the events that scroll", game.World, painter, Menus.events.obj.Node.GetBelow<SCROLL_RECT_EX>()!);

        // Three milestones make the pages 0 to 2 between which the way turns round below; fewer
        // than three keys would throw here.
        Events.qualified_milestone_content.AddRange(keys[^3..].Select(MakeMilestone));
        Open(MENUS_SCENE.STATE.MILESTONE_GROUPS, Menus.milestone_groups.obj);
        var (pages, way) = (Menus.milestone_groups.obj.ui_pages, PagesPerFrame);
        Measure.Run("A frame of the milestones that turn over", 8, () =>
        {
            // Turns at either end and otherwise keeps its way, so a pass from page 0 to page 2
            // takes about 40 frames.
            way = pages.curPage <= 0 ? PagesPerFrame : pages.curPage >= 2 ? -PagesPerFrame : way;
            pages.SetScrollPos(pages.curPage + way);
            game.World.Step();
            painter.Draw();
        });

        void Open(MENUS_SCENE.STATE state, MENU_SCREEN_WITH_OUR_BUTTONS screen)
        {
            BOTTOM_BAR.bottom_bar_button_pressed_delegate.raise!(state);
            game.StepUntil(() => screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        }
    }

    static EVENT_VIEW MakeMilestone(string key) => new(new TimedEventView
    {
        Id = key,
        Name = key,
        SecondsRemaining = 100_000,
        EndTime = ENGINE.world.Clock.UtcNow.UtcDateTime.AddDays(1),
        Score = 5,
        AllPhases = [new() { Name = key }],
        ScoreRewards = [new() { Min = 10, Currencies = [new("currency.describable_currency.gold", 5)] }],
    });
}
