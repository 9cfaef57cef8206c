namespace Kelvo.Engine;

/// <summary>
/// What happens when a control is used or a state is reached: the calls that designers bound in a file, then the
/// listeners that code has added. One to which nothing was bound does nothing.
/// </summary>
public sealed class CallList : CallListeners<Action>
{
    public void Raise()
    {
        RaiseBound();
        Listeners?.Invoke();
    }
}

/// <summary>Calls that tell something, such as a toggle's new state.</summary>
public sealed class CallList<T> : CallListeners<Action<T>>
{
    public void Raise(T value)
    {
        RaiseBound(value);
        Listeners?.Invoke(value);
    }
}

public abstract class CallListeners<TListener> : BoundCalls where TListener : Delegate
{
    private protected TListener? Listeners { get; private set; }

    /// <summary>Calls the listener for as long as the component is enabled. To be called each time that it is enabled; twice counts once.</summary>
    public void Listen(Component component, TListener listener)
    {
        Remove(listener);
        component.UntilDisabled(() => Remove(listener));
        Add(listener);
    }

    /// <summary>For listeners that are no components, or last as long as the control.</summary>
    public void Add(TListener listener) => Listeners = (TListener)Delegate.Combine(Listeners, listener);

    public void Remove(TListener listener) => Listeners = (TListener?)Delegate.Remove(Listeners, listener);

    /// <summary>Forgets what code has added; what designers bound stays.</summary>
    public void RemoveListeners() => Listeners = null;
}
