using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Model.Backend;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const double Patience = 60;

    // What people press who want to get on, whatever has come up.
    static readonly string[] waysOn = ["I'm ready", "Got it", "Continue", "Super!"];

    /// <summary>Presses what says these words as soon as it can be pressed.</summary>
    public void Press(string words)
    {
        WaitUntil(() => CanPress(words), $"\"{words}\" to press");
        Press(Find(words)!);
    }

    /// <summary>Reads and closes all that comes up before these words can be pressed, and then presses them.</summary>
    public void GoOnTo(string words)
    {
        GoOnUntil(() => CanPress(words), $"\"{words}\" to press");
        Press(words);
    }

    /// <summary>Answers what a new player is asked, until home can be used.</summary>
    public void SignInAsGuest()
    {
        Press("Good");
        Press("Play as a guest");
        Press("Sit down");
    }

    /// <summary>Waits until these words can be read.</summary>
    public void WaitFor(string words) => WaitUntil(() => eyes.Reads(words), $"\"{words}\"");

    /// <summary>Answers one question after another, as fast as people do, until the clock of the round stands.</summary>
    public void AnswerUntilTimeIsUp(double rightShare) => GoOnUntil(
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

    bool CanPress(string words) => Find(words) != null;

    Pressable? Find(string words) => eyes.Pressables.FirstOrDefault(pressable => pressable.Says(words));

    void GoOnUntil(Func<bool> condition, string what, double seconds = Patience) => WaitUntil(
        () =>
        {
            if (condition())
                return true;
            if (waysOn.Any(CanPress))
                Wait(player.NextDouble());
            if (waysOn.Select(Find).FirstOrDefault(found => found != null) is { } wayOn)
                Press(wayOn);
            return false;
        },
        what,
        seconds);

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
