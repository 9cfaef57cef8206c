using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests;

namespace Kelvo.Benchmarks;

/// <summary>A cash builder on a machine of its own, which is left with it.</summary>
sealed class OpenedRound : IDisposable
{
    const int MostFrames = 1000;

    readonly HeadlessHost host = new(Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName);
    readonly LocalBackend service;

    public OpenedRound()
    {
        World = GameWorld.Make(host, AssetFolder.OfProgram());
        service = new LocalBackend(World);
        Screen = CashBuilderScene.Open(World, condition => StepUntil(condition));
    }

    public World World { get; }

    public CASH_BUILDER Screen { get; }

    public GAMEPLAY_QUESTION_ANSWERS_GROUP Questions => Screen.gameplay_question_answers_group;

    public bool CanAnswer => Questions.answer_buttons[0].Enabled;

    /// <param name="afterEach">Called after each frame, such as to draw it.</param>
    /// <returns>How many seconds of the game that took.</returns>
    public double StepUntil(Func<bool> condition, Action? afterEach = null)
    {
        var first = World.Clock.FrameNumber;
        while (!condition())
        {
            World.Step();
            afterEach?.Invoke();
            if (World.Clock.FrameNumber - first > MostFrames)
                throw new InvalidOperationException("The round does not go on");
        }

        return (World.Clock.FrameNumber - first) * Clock.StepSeconds;
    }

    public void Dispose()
    {
        World.End();
        BACKEND_MANAGER.remove_instance();
        service.Dispose();
        Directory.Delete(host.DataFolder, recursive: true);
    }
}
