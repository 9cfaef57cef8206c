namespace Kelvo.Engine.Hosts;

/// <summary>What happens to the program as a whole: it is paused, opened again by an address, asked to close.</summary>
public sealed class Application(World world)
{
    readonly List<Func<Task>> lastWork = [];
    Task leaving = Task.CompletedTask;
    Task? closing;

    /// <summary>An address of the game's own was opened while the program was running.</summary>
    public event Action<string>? AddressOpened;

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
            case CloseRequested or Terminated:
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
