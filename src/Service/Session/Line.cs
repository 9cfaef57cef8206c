using System.Collections.Concurrent;
using Kelvo.Service.Calls;

namespace Kelvo.Service.Session;

/// <summary>
/// Joins one client, on the game's main thread, to the service's thread. Questions are asked at once; answers and news
/// wait, in order, for the next <see cref="Pump"/>.
/// </summary>
sealed class Line(ServiceThread service, Action<string> logError)
{
    readonly ConcurrentQueue<Action> due = [];

    /// <summary>Has the service work out an answer. Its failure is the failure of the task.</summary>
    /// <param name="first">Takes the answer on the main thread, just before whoever awaits it.</param>
    public Task<T> Ask<T>(Func<T> question, Action<T>? first = null)
    {
        // Awaiting code goes on inside Pump, so that it sees the game exactly as the news before it has left it.
        var answered = new TaskCompletionSource<T>();
        service.Post(() =>
        {
            try
            {
                var answer = question();
                due.Enqueue(() =>
                {
                    first?.Invoke(answer);
                    answered.SetResult(answer);
                });
            }
            catch (Exception error)
            {
                due.Enqueue(() => answered.SetException(error));
            }
        });
        return answered.Task;
    }

    /// <summary>Answers with the next pump, whatever the service is busy with.</summary>
    public Task<T> AnswerHere<T>(Func<T> question)
    {
        var answered = new TaskCompletionSource<T>();
        due.Enqueue(() =>
        {
            try
            {
                answered.SetResult(question());
            }
            catch (Exception error)
            {
                answered.SetException(error);
            }
        });
        return answered.Task;
    }

    /// <summary>Called by the service: hands something over with the next pump.</summary>
    public void Deliver(Action news) => due.Enqueue(news);

    /// <summary>Hands over what is due. What is asked meanwhile is answered by a later pump, however fast the service is.</summary>
    public void Pump()
    {
        for (var count = due.Count; count > 0 && due.TryDequeue(out var news); count--)
        {
            try
            {
                news();
            }
            catch (Exception error)
            {
                logError($"A listener of the backend failed; the others are called all the same. {error}");
            }
        }
    }
}
