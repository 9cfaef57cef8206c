namespace Kelvo.Service.Session;

/// <summary>The listeners of one kind of news. It lives on the game's main thread.</summary>
/// <param name="ask">Asks the service for the newest state, to be given to one listener. Should that fail, the service has reported it.</param>
sealed class Feed<T>(Func<Action<T>, Task> ask)
{
    readonly List<Action<T>> listeners = [];

    public bool Paused { get; set; }

    public IDisposable Subscribe(Action<T> listener)
    {
        listeners.Add(listener);
        _ = ask(news =>
        {
            if (!Paused && listeners.Contains(listener))
                listener(news);
        });
        return new Subscription(() => listeners.Remove(listener));
    }

    public void Refresh() => _ = ask(Hear);

    /// <summary>News of the service: nobody hears it while the feed is paused.</summary>
    public void Hear(T news)
    {
        if (Paused)
            return;

        // A listener may subscribe or leave while it is called.
        foreach (var listener in listeners.ToArray())
            listener(news);
    }

    sealed class Subscription(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
