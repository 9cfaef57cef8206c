using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Model.Backend;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const double Patience = 60;

    /// <summary>Presses what says these words as soon as it can be pressed.</summary>
    public void Press(string words)
    {
        WaitUntil(() => eyes.Pressables.Any(pressable => pressable.Says(words)), $"\"{words}\" to press");
        Press(eyes.Pressables.First(pressable => pressable.Says(words)));
    }

    /// <summary>Waits until these words can be read.</summary>
    public void WaitFor(string words) => WaitUntil(() => eyes.Reads(words), $"\"{words}\"");

    /// <summary>Answers one question after another, as fast as people do, until the clock of the round stands.</summary>
    public void AnswerUntilTimeIsUp(double rightShare) => WaitUntil(
        () =>
        {
            if (eyes.Texts.FirstOrDefault(QuestionBank.IsQuestion) is { } question)
            {
                Wait(player.NextDouble() * 2);
                Answer(question, isRight: player.NextDouble() < rightShare);
            }

            return eyes.Reads("0:00");
        },
        "the end of the round",
        seconds: 120);

    public void Wait(double seconds)
    {
        for (var frame = 0; frame < seconds * Clock.StepsPerSecond; frame++)
            Step();
    }

    /// <summary>What the service has written down for the player.</summary>
    public long Owned(string currency)
    {
        InventoryView? view = null;
        using var subscription = Connection.Inventory.Subscribe(now => view = now);
        WaitUntil(() => view != null, "the player's inventory");
        return view!.Currencies[currency];
    }

    void Press(Pressable pressable)
    {
        var position = World.Screen.ToWindow(pressable.Position);
        host.Raise(new PointerMoved(position));
        host.Raise(new PointerPressed(position));
        Step();
        host.Raise(new PointerReleased(position));
        Step();
    }

    void Answer(string question, bool isRight)
    {
        if (eyes.Pressables.FirstOrDefault(answer => answer.Texts.Any(text => QuestionBank.IsAnswer(question, text, isRight))) is { } choice)
            Press(choice);
    }

    void WaitUntil(Func<bool> condition, string what, double seconds = Patience)
    {
        for (var left = seconds * Clock.StepsPerSecond; !condition(); left--)
        {
            if (left < 0)
                throw Fault($"Waited in vain for {what}");
            Step();
        }
    }
}
