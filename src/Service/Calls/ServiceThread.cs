using System.Collections.Concurrent;

namespace Kelvo.Service.Calls;

/// <summary>
/// The service works on one thing at a time, in the order in which it was asked: on a thread of its own, or on that of
/// somebody who waits for it.
/// </summary>
sealed class ServiceThread : IDisposable
{
    readonly ConcurrentQueue<Action> work = [];
    readonly AutoResetEvent asked = new(initialState: false);
    readonly Lock working = new();
    readonly Thread thread;
    volatile bool isEnding;
    Func<bool>? spareWork;

    public ServiceThread()
    {
        thread = new Thread(Work) { IsBackground = true, Name = "Service" };
        thread.Start();
    }

    /// <summary>Work must not throw: whoever asks takes care of the errors.</summary>
    public void Post(Action action)
    {
        ObjectDisposedException.ThrowIf(isEnding, this);
        work.Enqueue(action);
        asked.Set();
    }

    /// <summary>
    /// Does work that nobody waits for, piece by piece while nothing else is to do, until it says that no more is left. One
    /// such work at a time: another is not begun. Called by work.
    /// </summary>
    public void DoInSpareTime(Func<bool> piece) => spareWork ??= piece;

    /// <summary>Returns when everything that was asked so far is done. On a busy machine it is done sooner here than by the other thread.</summary>
    public void WaitUntilIdle()
    {
        // Taking turns with the other thread would cost more than most of the work.
        lock (working)
        {
            while (DoNext())
            {
            }
        }
    }

    /// <summary>Finishes what was asked before, then ends the thread.</summary>
    public void Dispose()
    {
        isEnding = true;
        asked.Set();
        thread.Join();
        asked.Dispose();
    }

    void Work()
    {
        while (true)
        {
            // Asked first: what is posted before the end is still seen by the last look.
            var isLastLook = isEnding;
            while (DoNext() || DoSparePiece())
            {
            }

            if (isLastLook)
                return;
            asked.WaitOne();
        }
    }

    bool DoNext()
    {
        lock (working)
        {
            if (!work.TryDequeue(out var next))
                return false;

            next();
            return true;
        }
    }

    bool DoSparePiece()
    {
        lock (working)
        {
            if (spareWork == null)
                return false;

            if (!spareWork())
                spareWork = null;
            return true;
        }
    }
}
