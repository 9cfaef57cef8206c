using System.Globalization;
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const double Patience = 60;

    // What people press who want to get on, whatever has come up.
    static readonly string[] waysOn =
    [
        "Good", "Let’s play!", "Sit down", "anywhere", "Continue",
        "Choose your first prowler", "Choose", "It’s yours. Open it", "Collect", "Have a look", "Ready to unlock", "Unlock", "Claim", "Next time", "Fair enough", "I’ll be back",
    ];

    // Whoever was interrupted before the first question is asked whether to go on with that round.
    static readonly string[] roundStarts = ["CASH BUILDER", "Go on"];

    static readonly string[] rounds = [.. roundStarts, HeadToHead, Final, Shootout, Challenge];

    /// <summary>Presses what says these words as soon as it can be pressed.</summary>
    public void Press(string words)
    {
        WaitUntilCanPress(words);
        Press(Find(words)!);
    }

    public void WaitUntilCanPress(string words) => WaitUntil(() => CanPress(words), $"\"{words}\" to press");

    /// <summary>Reads and closes all that comes up before these words can be pressed.</summary>
    public void GoOnTo(params string[] words) => GoOnUntil(() => Find(words) != null, $"\"{string.Join("\" or \"", words)}\" to press");

    /// <summary>The same until these words can be read.</summary>
    public void GoOnUntilThereIs(string words) => GoOnUntil(() => eyes.Reads(words), $"\"{words}\"");

    /// <summary>Goes on until a prowler has been woken up, and then home.</summary>
    public void GetNextProwler()
    {
        GoOnUntilThereIs("STRONG IN");
        GoOnUntil(() => Find("CASH BUILDER", HeadToHead) != null, "another round");
    }

    /// <summary>Goes to the goals and claims all that there is.</summary>
    public void ClaimGoals()
    {
        const double SecondsOfClaim = 3;

        Press("Goals");
        for (Wait(SecondsOfClaim); CanPress("Claim"); Wait(SecondsOfClaim))
            Press("Claim");
    }

    /// <summary>Answers what a new player is asked, until home can be used.</summary>
    public void SignInAsGuest()
    {
        Press("Good");
        Press("Let’s play!");
        WaitUntilCanPress("CASH BUILDER");
    }

    /// <summary>Writes into the empty field that asks for something.</summary>
    public void Type(string prompt, string text)
    {
        Press(prompt);
        Type(text);
    }

    /// <summary>Writes wherever the keyboard leads.</summary>
    public void Type(string text)
    {
        host.Raise(new TextTyped(text));
        Step();
    }

    /// <summary>Waits until these words can be read.</summary>
    public void WaitFor(string words) => WaitUntil(() => eyes.Reads(words), $"\"{words}\"");

    /// <summary>Waits until there is a question that can be answered.</summary>
    public string WaitForQuestion()
    {
        WaitUntil(() => FindQuestion() != null, "a question");
        return FindQuestion()!;

        string? FindQuestion() => eyes.Texts.Where(QuestionBank.IsQuestion)
            .FirstOrDefault(question => eyes.Pressables.Any(answer => answer.Texts.Any(text => QuestionBank.IsAnswer(question, text, isRight: true))));
    }

    /// <summary>What is written next to a caption.</summary>
    public string? ReadAfter(string caption) => eyes.ReadAfter(caption);

    /// <summary>Plays from the home screen to the end of the results, and answers as fast as people do.</summary>
    /// <returns>What it has brought, as the player reads it.</returns>
    public long PlayCashBuilder(double rightShare)
    {
        const string Earned = "earned";
        PlayCashBuilderUntil(Earned, rightShare);
        WaitUntil(() => Find(waysOn) != null, "a way on");
        return long.Parse(eyes.ReadAfter(Earned)!.Trim('×'), NumberStyles.AllowThousands, CultureInfo.CurrentCulture);
    }

    /// <summary>Plays from the home screen until these words can be read.</summary>
    public void PlayCashBuilderUntil(string words, double rightShare)
    {
        GoOnUntil(() => Find(roundStarts) != null, "a round to start");
        Press(Find(roundStarts)!);
        AnswerUntil(words, rightShare);
    }

    /// <summary>The same in a round that has begun.</summary>
    public void AnswerUntil(string words, double rightShare) =>
        GoOnUntil(() => AnswerWhatIsAsked(rightShare) || eyes.Reads(words), $"the end of the round and \"{words}\"", seconds: 120);

    public void Wait(double seconds) => Step((int)(seconds * Clock.StepsPerSecond));

    /// <summary>How much the service has written down for the player.</summary>
    public long Owned(string currency) => GetInventory().Currencies[currency];

    public int CountProwlers() => GetInventory().Items.Keys.Count(PROWLER_CONTENT.is_prowler_content);

    InventoryView GetInventory()
    {
        InventoryView? view = null;
        using var subscription = Connection.Inventory.Subscribe(now => view = now);
        WaitUntil(() => view != null, "the player's inventory");
        return view!;
    }

    public bool CanPress(string words) => Find(words) != null;

    Pressable? Find(params string[] words) => eyes.Pressables.FirstOrDefault(pressable => words.Any(pressable.Says));

    // An arrow is followed, although nobody has to.
    Pressable? FindWayOn() => FindWhatIsTaught(isInTheWay: false) ?? Find(waysOn) ?? FindWhatIsTaught(isInTheWay: true) ?? Find("Home", "close");

    /// <summary>What a lesson points at. Into a round the player goes when it is time for it.</summary>
    Pressable? FindWhatIsTaught(bool isInTheWay) => eyes.PressablesOfLessons(isInTheWay).FirstOrDefault(pressable => !rounds.Any(pressable.Says));

    void GoOnUntil(Func<bool> condition, string what, double seconds = Patience) => WaitUntil(
        () =>
        {
            if (condition())
                return true;

            if (FindWayOn() != null)
            {
                Wait(player.NextDouble());

                // Meanwhile it may have come.
                if (condition())
                    return true;
                if (FindWayOn() is { } wayOn)
                    Press(wayOn);
            }

            return false;
        },
        what,
        seconds);

    void Press(Pressable pressable) => PressAt(pressable.Position);

    /// <summary>Keeps the pointer on what says these words.</summary>
    public void Hold(string words, double seconds)
    {
        WaitUntilCanPress(words);
        PressAt(Find(words)!.Position, seconds);
    }

    void PressAt(Vector2 place, double seconds = 0)
    {
        var position = World.Screen.ToWindow(place);
        host.Raise(new PointerMoved(position));
        host.Raise(new PointerPressed(position));
        Step();
        Wait(seconds);
        host.Raise(new PointerReleased(position));
        Step();
    }

    void Answer(string question, bool isRight)
    {
        Wait(player.NextDouble() * 2);
        if (eyes.Pressables.FirstOrDefault(answer => answer.Texts.Any(text => QuestionBank.IsAnswer(question, text, isRight))) is { } choice)
            Press(choice);
    }

    // Nobody sees everything in the very frame in which it comes.
    void WaitUntil(Func<bool> condition, string what, double seconds = Patience)
    {
        for (var end = World.Clock.FrameNumber + seconds * Clock.StepsPerSecond; !condition(); Step(LookEvery))
        {
            if (World.Clock.FrameNumber > end)
                throw Fault($"Waited in vain for {what}");
        }
    }
}
