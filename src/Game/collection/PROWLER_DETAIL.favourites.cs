/*
 * Lets the player mark the shown prowler as a favourite, with the choice held only by the toggle
 * until the page is paused. show_favourite fills the toggle from the item, and favourite_toggled
 * answers a press with the label, a sound and the tutorial mark. save_favourite_changes then
 * compares the toggle with the player's list, and on a difference stores the new list and raises
 * favourites_changed.
 */
namespace Kelvo.Game;

/// <remarks>Favourites stand first in the collection. A change is kept when the player leaves the page, or the game.</remarks>
public partial class PROWLER_DETAIL
{
    public BASE_TOGGLE favourite_toggle = null!;
    public Node favourited_label = null!;

    public static readonly SIGNAL<Action> favourites_changed = new() { may_go_unheard = true };

    /// <summary>Bound to the toggle, which tells only what the player does.</summary>
    public void favourite_toggled()
    {
        show_favourite_label();
        SOUND_MANAGER.get().play_sfx(
            favourite_toggle.IsOn ? SOUND_STYLE.SFX_ID.UNLOCK_PRE_LAST_GOLD_NUMBER : SOUND_STYLE.SFX_ID.UNLOCK_PRE_FIRST_GOLD_NUMBER);

        if (favourite_toggle.IsOn && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT54_FAVOURITE_PROWLERS))
            TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT54_FAVOURITE_PROWLERS);
    }

    /// <summary>
    /// Does nothing without an item id or when the toggle agrees with the list, so a toggle
    /// switched on and off again costs no save, and a second call in a row changes nothing.
    /// </summary>
    public void save_favourite_changes()
    {
        var player = F2P_SAVE_MANAGER.get().user_data;

        if (item.id == "" || favourite_toggle.IsOn == player.favourite_prowler_id.Contains(item.id))
            return;

        // An added id goes to the end of the list; a removal drops every entry with that id.
        player.favourite_prowler_id = favourite_toggle.IsOn
            ? [.. player.favourite_prowler_id, item.id]
            : [.. player.favourite_prowler_id.Where(id => id != item.id)];
        // The save comes before the signal, so listeners already find the new list in user_data.
        F2P_SAVE_MANAGER.get().save();
        favourites_changed.raise?.Invoke();
    }

    protected override void OnPaused(bool paused)
    {
        if (paused)
            save_favourite_changes();
    }

    void show_favourite()
    {
        // Set without telling, or filling in the page would play the sound and use up the tutorial
        // as if the player had pressed.
        favourite_toggle.SetWithoutTelling(item.original_favorite_flag);
        show_favourite_label();
    }

    void show_favourite_label() => UTILITIES.set_object_visible(favourited_label, favourite_toggle.IsOn);
}
