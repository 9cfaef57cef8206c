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
}
