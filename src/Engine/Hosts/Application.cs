namespace Kelvo.Engine.Hosts;

/// <summary>What happens to the program as a whole: it is paused, opened again by an address, asked to close.</summary>
public sealed class Application(World world)
{
    // Many click twice, and have read nothing by then.
    const double SecondsToReadQuestion = 1;

    readonly List<Func<Task>> lastWork = [];
    Task leaving = Task.CompletedTask;
    Task? closing;
    double lastQuestion = double.NegativeInfinity;

    /// <summary>An address of the game's own was opened while the program was running.</summary>
    public event Action<string>? AddressOpened;

    /// <summary>
    /// The player wants to leave. Whoever has something to ask first does so and answers true, and the program stays open. Who
    /// still wants to leave is not to be asked again.
    /// </summary>
    public event Func<bool>? AskedToClose;

    /// <summary>Minimised or asleep; not merely without focus.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Paused, and everything has been finished: no frame is needed until something happens to the window.</summary>
    public bool IsAtRest => IsPaused && !IsClosing && leaving.IsCompleted;

    public bool IsClosing { get; private set; }

    /// <summary>Everything has been finished: whoever runs the frames ends the program now.</summary>
    public bool IsClosed => closing is { IsCompleted: true };

    /// <summary>
    /// Work such as saving, that is done when the player leaves: closes the program, which waits for it within reason, or
    /// minimises it and perhaps never comes back.
    /// </summary>
    public void BeforeLeaving(Func<Task> work) => lastWork.Add(work);

    /// <summary>Closes the program as soon as nobody has anything to ask.</summary>
    public void CloseIfSure()
    {
        if (world.Clock.UnscaledSeconds < lastQuestion + SecondsToReadQuestion)
            return;

        // Nobody sees a question in a minimised window.
        if (!IsPaused && AskedToClose?.GetInvocationList().Cast<Func<bool>>().Any(Ask) == true)
            lastQuestion = world.Clock.UnscaledSeconds;
        else
            Close();
    }

    /// <summary>Finishes everything and ends the program.</summary>
    public void Close()
    {
        if (IsClosing)
            return;

        IsClosing = true;
        if (!IsPaused)
            world.Components.Pause(true);
        closing = FinishEverything();
    }

    internal void Take(IReadOnlyList<HostEvent> happened)
    {
        foreach (var each in happened)
            Take(each);
    }

    void Take(HostEvent happened)
    {
        switch (happened)
        {
            case WindowResized window:
                world.Screen.Resize(window.Width, window.Height);
                world.MarkChanged();
                break;
            case PauseChanged change when change.Paused != IsPaused:
                IsPaused = change.Paused;
                world.Sounds.Pause(IsPaused);
                world.Components.Pause(IsPaused);
                if (IsPaused)
                    leaving = FinishEverything();
                break;
            case CloseRequested:
                CloseIfSure();
                break;
            case Terminated:
                Close();
                break;
            case AddressOpened { Address: not "" } opened:
                Tell(opened.Address);
                break;
        }
    }

    Task FinishEverything() => Task.WhenAll(lastWork.Select(Finish));

    async Task Finish(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception error)
        {
            world.Log.Error($"Something could not be finished before the player left: {error}");
        }
    }

    bool Ask(Func<bool> question)
    {
        try
        {
            return question();
        }
        catch (Exception error)
        {
            world.Log.Error($"The player could not be asked before the program closed: {error}");
            return false;
        }
    }

    void Tell(string address)
    {
        try
        {
            AddressOpened?.Invoke(address);
        }
        catch (Exception error)
        {
            world.Log.Error($"The address {address} could not be opened: {error}");
        }
    }
}
