using System.Collections;

namespace Kelvo.Game;

/// <summary>Objects side by side appear one after the other, each some time after the one before.</summary>
public class DELAYED_VISIBILITY : Component
{
    /// <summary>How long after this one the next one appears.</summary>
    public float delay_seconds;

    /// <summary>What is shown and hidden.</summary>
    public Node visibility = null!;

    /// <summary>The first one begins by itself.</summary>
    public bool auto_start_first = true;

    bool visible;
    Action? on_all_done;

    /// <param name="continuation">Called when the next one has appeared, or would have.</param>
    public void make_visible(Action? continuation = null)
    {
        on_all_done = continuation;
        visible = true;
        reveal();
    }

    protected override void OnStarted()
    {
        if (!visible && auto_start_first && is_first())
            make_visible();
        else
            UTILITIES.set_object_visible(visibility, visible);
    }

    protected override void OnEnabled()
    {
        if (visible && !visibility.ActiveSelf)
            reveal();
    }

    void reveal()
    {
        UTILITIES.show_object(visibility);

        if (Node.IsActive)
            StartRoutine(reveal_next());
    }

    IEnumerator reveal_next()
    {
        yield return new WaitSeconds(delay_seconds);
        find_next()?.make_visible();
        on_all_done?.Invoke();
    }

    bool is_first() => Node.Parent?.GetBelow<DELAYED_VISIBILITY>() == this;

    DELAYED_VISIBILITY? find_next() => Node.Parent?.Children
        .Skip(Node.SiblingIndex + 1)
        .Select(sibling => sibling.GetBelow<DELAYED_VISIBILITY>())
        .FirstOrDefault(element => element != null);
}
