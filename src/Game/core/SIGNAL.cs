using System.Runtime.CompilerServices;

namespace Kelvo.Game;

/// <summary>An event of a whole class. Who listens belongs to the running game and is forgotten with it.</summary>
public sealed class SIGNAL<T>([CallerMemberName] string name = "", [CallerFilePath] string file = "") where T : Delegate
{
    readonly SHARED<T?> listeners = new();
    readonly SHARED<bool> was_missed = new();

    /// <summary>It is only news: nothing is amiss when nobody wants to know.</summary>
    public bool may_go_unheard { get; init; }

    /// <summary>Tells a new listener at once what the others have heard already.</summary>
    public Action<T>? catch_up { get; init; }

    public bool is_heard => listeners.value != null;

    /// <summary>All who listen, to be called; nothing when there is nobody, of which developers hear once.</summary>
    public T? raise
    {
        get
        {
            if (GLOBAL.IS_DEVELOPMENT_BUILD && !is_heard && !may_go_unheard && !was_missed.value)
            {
                was_missed.value = true;
                GLOBAL.WARN_PRINT($"{Path.GetFileNameWithoutExtension(file)}: nobody hears {name}");
            }

            return listeners.value;
        }
    }

    /// <summary>Calls the reaction for as long as the component is enabled. To be called each time that it is enabled; twice counts once.</summary>
    public void listen(Component component, T reaction)
    {
        remove(reaction);
        component.UntilDisabled(() => remove(reaction));
        add(reaction);
    }

    /// <summary>Calls the reaction for as long as the component is there, also while it is hidden. To be called once.</summary>
    public void listen_always(Component component, T reaction)
    {
        component.UntilDestroyed(() => remove(reaction));
        add(reaction);
    }

    /// <summary>For listeners that are no components, and may listen as long as the game runs.</summary>
    public void add(T reaction, bool is_up_to_date = false)
    {
        listeners.value = (T)Delegate.Combine(listeners.value, reaction);

        if (!is_up_to_date)
            catch_up?.Invoke(reaction);
    }

    public void remove(T reaction) => listeners.value = (T?)Delegate.Remove(listeners.value, reaction);

    /// <summary>All who listen, for the last time: from now on there is nobody.</summary>
    public T? release()
    {
        var released = listeners.value;
        listeners.value = null;
        return released;
    }
}
