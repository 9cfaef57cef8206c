using System.Globalization;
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

    /// <summary>Reads and closes all that comes up before these words can be pressed.</summary>
    public void GoOnTo(string words) => GoOnUntil(() => CanPress(words), $"\"{words}\" to press");

    /// <summary>Answers what a new player is asked, until home can be used.</summary>
    public void SignInAsGuest()
    {
        Press("Good");
        Press("Play as a guest");
        Press("Sit down");
    }

    /// <summary>Writes into the empty field that asks for something.</summary>
    public void Type(string prompt, string text)
    {
        Press(prompt);
        host.Raise(new TextTyped(text));
        Step();
    }

    /// <summary>Waits until these words can be read.</summary>
    public void WaitFor(string words) => WaitUntil(() => eyes.Reads(words), $"\"{words}\"");

    /// <summary>Plays from the home screen to the end of the results, and answers as fast as people do.</summary>
    /// <returns>What it has brought, as the player reads it.</returns>
    public long PlayCashBuilder(double rightShare)
    {
        const string Earned = "You have earned";
        GoOnTo("CASH BUILDER");
        Press("CASH BUILDER");
        GoOnUntil(
            () =>
            {
                if (eyes.Texts.FirstOrDefault(QuestionBank.IsQuestion) is { } question)
                    Answer(question, isRight: player.NextDouble() < rightShare);
                return eyes.Reads(Earned);
            },
            "the end of the round",
            seconds: 120);
        WaitUntil(() => waysOn.Any(CanPress), "a way on");
        return long.Parse(eyes.ReadAfter(Earned)!.Trim('×'), NumberStyles.AllowThousands, CultureInfo.CurrentCulture);
    }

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
        Wait(player.NextDouble() * 2);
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
