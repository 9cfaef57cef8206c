namespace Kelvo.Game;

/// <summary>
/// Without a pointer one of the buttons has to be selected from the start: the first that is there, or the one that was
/// selected when its screen was left.
/// </summary>
public class SET_FIRST_SELECTED : Component
{
    /// <summary>Those that come first are taken first.</summary>
    public Node[] first_selected = [];

    Node? last_selected;
    bool is_active;
    bool remember_last_selected = true;

    public void activate()
    {
        if (is_active)
            return;

        is_active = true;

        if (last_selected is { IsActive: true })
            set_selected(last_selected);
        else
            set_first_selected();

        last_selected = null;
    }

    public void deactivate()
    {
        if (!is_active)
            return;

        is_active = false;

        if (remember_last_selected)
            last_selected = World.Input.Focus.Current;

        World.Input.Focus.MoveTo(null);
    }

    public void set_first_selected()
    {
        if (Array.Find(first_selected, button => button.IsActive) is { } first)
            set_selected(first);
    }

    public void set_selected(Node new_selected) => World.Input.Focus.MoveTo(new_selected, isSeen: true);

    public void set_remember_last_selected() => remember_last_selected = true;

    public void set_dont_remember_last_selected() => remember_last_selected = false;
}
