using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo;

/// <summary>Says where the time goes from the start of the process until something on the screen takes input, and closes the game then.</summary>
sealed class StartTimes
{
    // Each of these is true from its moment on. On a new machine the player is asked something before the menus are there.
    static readonly (string What, Func<World, bool> IsReached)[] moments =
    [
        ("the loading bar moves", _ => INTRO_SCENE.get_async().IsCompleted),
        ("the player is known", world => world.Scenes.Find("Menus") != null),
        ("the menus are loaded", _ => MENUS_SCENE.loading_finished.value),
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

        // Help is there while the game still loads.
        if (world.Input.Focus.Controls().All(control => control.GetAbove<LOADING_BAR>() != null))
        {
            world.MainThread.Post(() => Follow(world));
            return;
        }

        Tell("the first picture takes input");
        Console.WriteLine($"{Environment.WorkingSet >> 20} MB");
        world.Application.Close();
    }
}
