namespace Kelvo.Engine.Animation;

/// <summary>Runs the states of one layer of an animator.</summary>
sealed class LayerPlayer(Animator animator, StateLayer layer)
{
    readonly List<Call> nothing = [];
    Pose pose = new(layer.States[0], [], mayChange: true);
    State current = layer.States[0];
    float startsAt;
    double seconds;
    int runs;
    int nextCall;
    int entries;
    long shownIn;
    bool isShown;
    bool isStill;

    public StateLayer Layer => layer;

    public AnimatorState State
    {
        get
        {
            var length = isShown ? pose.Seconds : current.Seconds ?? 0;
            var normalised = !isShown ? startsAt : length > 0 ? seconds / length : 1 + seconds;
            return new AnimatorState(current.Name, (float)normalised, length, current.Loops);
        }
    }

    /// <summary>Makes a state the current one. It is seen with <see cref="Show"/>.</summary>
    /// <param name="start">0 is its start, 1 its end.</param>
    public void Enter(State state, float start)
    {
        current = state;
        startsAt = start;
        isShown = false;
        entries++;
    }

    public void Reset() => Enter(layer.States[0], 0);

    /// <summary>Puts the nodes into the current state's first picture, unless that has been done.</summary>
    public void Show(Binder binder)
    {
        if (isShown)
            return;

        var before = pose;
        pose = binder.Bind(current);
        seconds = startsAt * pose.Seconds;
        runs = 0;
        isShown = true;
        isStill = false;
        shownIn = animator.World.Clock.FrameNumber;

        // Who jumps into a state does not hear the calls that lie before that moment.
        nextCall = 0;
        while (startsAt > 0 && nextCall < current.Calls.Count && TimeOf(current.Calls[nextCall]) <= seconds)
            nextCall++;

        pose.Begin();
        binder.Leave(before, pose);
        pose.Show(SecondsOfRun);
    }

    public void Step(float step, Binder binder)
    {
        // The picture with which a state begins is seen for one frame, however early in the frame it was played.
        if (shownIn != animator.World.Clock.FrameNumber)
            seconds += step;

        var due = TakeDueCalls();
        if (!isStill)
        {
            isStill = HasEnded;
            pose.Show(SecondsOfRun);
        }

        // A call may play another state, or switch the animator off: then the rest is no longer due.
        var entry = entries;
        foreach (var call in due)
        {
            animator.Invoke(call);
            if (entry != entries)
                return;
        }

        if (isShown && HasEnded && current.Next is { } next)
        {
            Enter(animator.StateOf(this, next), 0);
            Show(binder);
        }
    }

    /// <summary>Follows a trigger or a flag.</summary>
    /// <returns>Whether one of the states is meant.</returns>
    public bool Follow(Func<State, bool> leadsTo, Binder binder)
    {
        foreach (var state in layer.States)
        {
            if (!leadsTo(state))
                continue;

            if (state != current)
            {
                Enter(state, 0);
                Show(binder);
            }

            return true;
        }

        return false;
    }

    bool HasEnded => !current.Loops && seconds >= pose.Seconds;

    float SecondsOfRun => (float)(current.Loops && pose.Seconds > 0 ? seconds % pose.Seconds : seconds);

    List<Call> TakeDueCalls()
    {
        var due = nothing;
        while (current.Calls.Count > 0)
        {
            var ofRun = seconds - runs * (double)pose.Seconds;
            for (; nextCall < current.Calls.Count && TimeOf(current.Calls[nextCall]) <= ofRun; nextCall++)
            {
                if (due == nothing)
                    due = [];
                due.Add(current.Calls[nextCall]);
            }

            if (!current.Loops || pose.Seconds <= 0 || ofRun < pose.Seconds)
                break;

            runs++;
            nextCall = 0;
        }

        return due;
    }

    float TimeOf(Call call) => MathF.Min(call.At ?? pose.Seconds, pose.Seconds);
}
