using System.Collections.Concurrent;

namespace Kelvo.Engine;

/// <summary>Brings every continuation of an await back to the one thread of the game, once a frame and in order.</summary>
public sealed class MainThread(Log log) : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = new();

    public override void Post(SendOrPostCallback callback, object? state) => posted.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state) => callback(state);

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    /// <summary>Watches a task that nobody awaits: should it fail, that becomes one error line. It never throws, whoever calls it.</summary>
    public void Forget(Task task) => _ = task.ContinueWith(
        static (failed, log) =>
        {
            if (failed.Exception!.InnerException is not OperationCanceledException and var error)
                ((Log)log!).Error($"A task failed: {error}");
        },
        log,
        CancellationToken.None,
        TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);

    /// <summary>Runs what was posted before this call; what that posts in turn waits for the next frame.</summary>
    internal void Run()
    {
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var next); count--)
        {
            try
            {
                next.Callback(next.State);
            }
            catch (Exception error)
            {
                log.Error($"A continuation failed: {error}");
            }
        }
    }
}
