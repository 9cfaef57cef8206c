using System.Collections.Concurrent;

namespace Kelvo.Service.Calls;

/// <summary>The one thread on which the service works, in the order in which it was asked.</summary>
sealed class ServiceThread : IDisposable
{
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    readonly Lock idleLock = new();
    readonly ManualResetEventSlim idle = new(initialState: true);
    int waiting;
    Func<bool>? spareWork;

    public ServiceThread()
    {
        thread = new Thread(Work) { IsBackground = true, Name = "Service" };
        thread.Start();
    }

    /// <summary>Work must not throw: whoever asks takes care of the errors.</summary>
    public void Post(Action action)
    {
        lock (idleLock)
        {
            waiting++;
            idle.Reset();
        }
        work.Add(action);
    }

    /// <summary>
    /// Does work that nobody waits for, piece by piece while nothing else is to do, until it says that no more is left. One
    /// such work at a time: another is not begun. Called on this thread.
    /// </summary>
    public void DoInSpareTime(Func<bool> piece) => spareWork ??= piece;

    /// <summary>Blocks until everything that was asked so far is done.</summary>
    public void WaitUntilIdle() => idle.Wait();

    /// <summary>Finishes what was asked before, then ends the thread.</summary>
    public void Dispose()
    {
        work.CompleteAdding();
        thread.Join();
        work.Dispose();
        idle.Dispose();
    }

    void Work()
    {
        while (work.TryTake(out var action, spareWork == null ? Timeout.Infinite : 0) || spareWork != null)
        {
            if (action == null)
            {
                if (!spareWork!())
                    spareWork = null;
                continue;
            }

            action();
            lock (idleLock)
            {
                if (--waiting == 0)
                    idle.Set();
            }
        }
    }
}
