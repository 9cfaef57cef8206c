/*
 * Times World.Step alone, with no painter involved. One case is built by hand from 2,000 nodes
 * whose screen changes size each time, and two are real screens, the home screen and the gallery,
 * that share one limit. Every case has its own world, which is filled before the timing starts.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Benchmarks;

/// <summary>What one step of the game costs before anything is drawn.</summary>
static class FrameBenchmarks
{
    const int Animators = 200;
    /// <summary>
    /// The row counts as one of them, so AddRow gives it nine parts: 200 * 10 = 2,000 objects, not
    /// counting the screen.
    /// </summary>
    const int NodesOfEach = 10;

    /// <summary>Tests play through the game at 20 times real time or faster.</summary>
    const double LongestStep = .83;

    public static void Run()
    {
        StepManyAnimators();
        StepScreen("the home screen", HomeScreen.Load);
        // Open steps the world until the gallery has loaded, so the loading isn't part of the
        // measured step.
        StepScreen("the gallery", world => world.Open(world.Scenes.Load("Assets/Scenes/Gallery")));
    }

    static void StepScreen(string what, Action<World> open)
    {
        using var world = GameWorld.Make(new HeadlessHost("unused"), AssetFolder.OfProgram());
        open(world);
        Measure.Run($"One step of {what} with its motion, not drawn", LongestStep, world.Step);
    }

    static void StepManyAnimators()
    {
        using var world = new World(new HeadlessHost("unused"), AssetFolder.OfProgram());
        var screen = new Node(world, "screen") { Placement = { Size = new Vector2(1152, 2048) } };
        for (var i = 0; i < Animators; i++)
            AddRow(screen);
        screen.MoveTo(world.Scenes.Active);

        var wide = false;
        Measure.Run($"One step of {Animators * NodesOfEach:N0} objects with {Animators} animators, all of them resized", 2, () =>
        {
            // The width flips between 1536 and 1152 so that every step finds a new size; with a
            // constant one, the stretched rows and parts would have nothing to follow.
            wide = !wide;
            screen.Placement.Width = wide ? 1536 : 1152;
            world.Step();
        });
    }

    // The row breathes, and each of its parts stretches with it.
    static void AddRow(Node screen)
    {
        var row = new Node(screen.World, "row", screen);
        row.Placement.Stretch();
        // Each part is inset by its own number on both sides, 1 to 9, so the parts of a row differ
        // in width.
        for (var i = 1; i < NodesOfEach; i++)
            new Node(screen.World, "part", row).Placement.Stretch(left: i, right: i);
        row.Add(new Animator { States = "Breathing" });
    }
}
