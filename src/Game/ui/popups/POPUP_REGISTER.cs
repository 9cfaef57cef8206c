namespace Kelvo.Game;

/// <summary>The popups of one kind that are showing, in all scenes.</summary>
public class POPUP_REGISTER<T> where T : Component
{
    T[] active_popups = [];

    public IReadOnlyList<T> all => active_popups;

    public bool any_active_popup => active_popups.Length > 0;

    public bool contains(T popup) => ARRAY.contains(active_popups, popup);

    /// <summary>No other has been shown since.</summary>
    public bool is_last(T popup) => active_popups is [.., var last] && last == popup;

    public void add(T popup)
    {
        if (!contains(popup))
            ARRAY.add_to(ref active_popups, popup);
    }

    public void remove(T popup) => ARRAY.remove_from(ref active_popups, popup);

    public void clear() => active_popups = [];

    public void print() => ARRAY.print(active_popups, nameof(active_popups));
}
