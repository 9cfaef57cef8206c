/*
 * Counts down each call by the seconds passed to Step, then runs it once under Lifecycle.Guard.
 */
namespace Kelvo.Engine;

/// <summary>Calls of components' own operations that are due after some seconds of game time.</summary>
sealed class DelayedCalls
{
    readonly List<Call> calls = [];

    public void Add(Component owner, Action operation, float seconds) => calls.Add(new Call(owner, operation) { SecondsLeft = seconds });

    public void Cancel(Component owner) => calls.RemoveAll(call => call.Owner == owner);

    public void Step(float seconds)
    {
        if (calls.Count == 0)
            return;

        // A copy, as operations may add or cancel calls; added ones start counting at the next
        // Step.
        foreach (var call in calls.ToArray())
        {
            call.SecondsLeft -= seconds;
            // Remove fails if an earlier operation in this loop cancelled the call, which then
            // must not run.
            if (call.SecondsLeft > 0 || !calls.Remove(call) || !call.Owner.IsAlive)
                continue;

            Lifecycle.Guard(call.Owner, call.Operation);
        }
    }

    sealed class Call(Component owner, Action operation)
    {
        public Component Owner => owner;
        public Action Operation => operation;
        public float SecondsLeft;
    }
}
