using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows a padlock over a button. Whoever unlocks it does so again each time that its screen is shown.</summary>
public class LOCKABLE_BUTTON : Component
{
    public Node padlock = null!;

    /// <summary>Seen in place of the padlock, where that covers more than the button.</summary>
    public Node? unlocked_look;
    public bool locked_from_start = true;

    /// <summary>Says when it opens, in these words.</summary>
    public Label? unlock_level;
    public LocalisedText? level_format_ls;

    bool lock_state;

    public void set_lock_state(bool locked)
    {
        lock_state = locked;
        UTILITIES.set_object_visible(padlock, locked);
        unlocked_look?.SetActive(!locked);
    }

    /// <param name="level">At which it opens.</param>
    public void set_lock_state(bool locked, int level)
    {
        set_lock_state(locked);
        level_format_ls!.Arguments = [level];
        unlock_level!.Text = level_format_ls.Text;
    }

    public void lock_button() => set_lock_state(true);

    public void unlock_button() => set_lock_state(false);

    public bool is_locked() => lock_state;

    protected override void OnEnabled() => set_lock_state(locked_from_start);
}
