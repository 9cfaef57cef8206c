using Kelvo.Engine;

namespace Kelvo.Tests;

/// <summary>Lets time pass in a world as fast as it can.</summary>
static class PassingTime
{
    public static void Run(this World world, double seconds) => world.Step((int)Math.Round(seconds * Clock.StepsPerSecond));

    public static void Step(this World world, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            world.Step();
    }

    /// <summary>Destroys all objects: they listen to the game's own events, which outlive their world.</summary>
    public static void End(this World world)
    {
        foreach (var root in world.Scenes.Kept.Roots.Concat(world.Scenes.Active.Roots).ToArray())
            root.Destroy();
        world.Step();
    }
}
