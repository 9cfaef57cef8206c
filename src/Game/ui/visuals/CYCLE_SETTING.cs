/*
 * Keeps the index of the chosen position and shows it through the toggle, the label, an extra node
 * and the dots. Both set_enabled with an index and toggle_pressed change the index, then call
 * update_visibility.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A switch with several positions, of which the first can count as off.</summary>
public class CYCLE_SETTING : AUDIO_SETTING
{
    public string[] state_names = [];
    public Label? value_label;
    public Node? show_when_enabled;

    /// <summary>One for each position.</summary>
    public UIPageDots? dots;

    int current_state_index;

    public int get_state_index() => current_state_index;

    public string get_state_name() => state_names.ElementAtOrDefault(current_state_index) ?? "";

    public void set_state_names(IReadOnlyCollection<string>? names)
    {
        var has_names = names is { Count: > 0 };

        // Null or empty names are refused and the old ones stay. Accepted ones leave index and
        // display alone until the next update.
        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(has_names, "Trying to set state_names to null or empty array"))
            state_names = [.. names!];
    }

    public void set_state_names(IEnumerable<LocalisedText>? localised_state_names) =>
        set_state_names(localised_state_names?.Select(name => name.Text).ToArray());

    public void set_enabled(int state_index)
    {
        // With three names, 5 becomes 2 and -1 becomes 0. The inner Max keeps the upper bound from
        // falling to -1 when there are no names, on which Clamp would throw.
        current_state_index = Math.Clamp(state_index, GLOBAL.FIRST_INDEX, Math.Max(GLOBAL.FIRST_INDEX, state_names.Length - 1));
        update_visibility();
    }

    public void toggle_pressed()
    {
        // Wraps from the last position to the first; Max avoids a division by zero without names.
        current_state_index = (current_state_index + 1) % Math.Max(1, state_names.Length);
        update_visibility();
    }

    public void update_visibility()
    {
        // Without a toggle the setting can't be off, so even position 0 counts as on.
        var is_on = current_state_index > 0 || toggle == null;
        set_enabled(is_on);
        show_when_enabled?.SetActive(is_on);
        value_label?.Text = get_state_name();

        if (dots == null)
            return;

        dots.Node.SetActive(state_names.Length > 1);
        dots.numPages = state_names.Length;
        dots.CurrentPos = current_state_index;
        dots.UpdateInstances(forceUpdate: true);
    }
}
