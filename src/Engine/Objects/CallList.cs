namespace Kelvo.Engine;

/// <summary>
/// What happens when a control is used or a state is reached: the calls that designers bound in a file, then the
/// listeners that code has added. One to which nothing was bound does nothing.
/// </summary>
public sealed class CallList : BoundCalls
{
    Action? listeners;

    public void Add(Action listener) => listeners += listener;

    public void Remove(Action listener) => listeners -= listener;

    public bool Contains(Action listener) => listeners?.GetInvocationList().Contains(listener) ?? false;

    /// <summary>Forgets what code has added; what designers bound stays.</summary>
    public void RemoveListeners() => listeners = null;

    public void Raise()
    {
        RaiseBound();
        listeners?.Invoke();
    }
}

/// <summary>Calls that tell something, such as a toggle's new state.</summary>
public sealed class CallList<T> : BoundCalls
{
    Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;

    public void Remove(Action<T> listener) => listeners -= listener;

    public bool Contains(Action<T> listener) => listeners?.GetInvocationList().Contains(listener) ?? false;

    /// <inheritdoc cref="CallList.RemoveListeners"/>
    public void RemoveListeners() => listeners = null;

    public void Raise(T value)
    {
        RaiseBound(value);
        listeners?.Invoke(value);
    }
}
