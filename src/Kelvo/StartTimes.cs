using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo;

/// <summary>Says where the time goes from the start of the process until home takes input, and closes the game then.</summary>
sealed class StartTimes
{
    // Each of these is true from its moment on.
    static readonly (string What, Func<World, bool> IsReached)[] moments =
    [
        ("the loading bar moves", _ => INTRO_SCENE.get_async().IsCompleted),
        ("the player is known", world => world.Scenes.Find("Menus") != null),
        ("the menus are loaded", _ => MENUS_SCENE.loading_finished.value),
        ("home takes input", _ => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU && FindHome() is { current_state: MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE }),
    ];

    readonly DateTime start = Process.GetCurrentProcess().StartTime;
    DateTime last;
    int next;

    public StartTimes()
    {
        last = start;
        Tell("the program runs");
    }

    public void Tell(string what)
    {
        var now = DateTime.Now;
        Console.WriteLine($"{(now - start).TotalMilliseconds,6:F0} ms (+{(now - last).TotalMilliseconds:F0}): {what}");
        last = now;
    }

    /// <summary>Looks once a frame how far the game has come.</summary>
    public void Follow(World world)
    {
        while (next < moments.Length && moments[next].IsReached(world))
            Tell(moments[next++].What);

        if (next < moments.Length)
        {
            world.MainThread.Post(() => Follow(world));
            return;
        }

        Console.WriteLine($"{Environment.WorkingSet >> 20} MB");
        world.Application.Close();
    }

    static MAIN_MENU? FindHome() => ENGINE.world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()?.main_menu.scene_object.referenced_object;
}
