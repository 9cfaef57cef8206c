/*
 * Holds the calendar of one tab and announces when it is chosen. init must come before the toggle
 * is turned on, because listeners read the calendar from the tab they are given.
 */
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE;

namespace Kelvo.Game;

/// <summary>Leads to one of several calendars.</summary>
public class DAILY_REWARDS_POPUP_TAB : Component
{
    public Label label = null!;

    /// <summary>Off until a calendar is chosen.</summary>
    public Toggle toggle = null!;

    public delegate void TAB_SELECTED(DAILY_REWARDS_POPUP_TAB tab);

    public static readonly SIGNAL<TAB_SELECTED> tab_selected = new();

    public CALENDAR calendar { get; private set; } = null!;

    public void init(CALENDAR new_calendar, ToggleGroup group)
    {
        calendar = new_calendar;
        toggle.Group = group;
        label.Text = F2P_UTILITIES.get_localized_string([.. calendar.tab_text_id_and_args]);
    }

    public void set_is_on() => toggle.IsOn = true;

    public void on_toggle_triggered(bool is_on)
    {
        // When the group turns the former tab off nothing is raised, so a change of tabs is
        // announced once, by the new one.
        if (is_on)
            tab_selected.raise?.Invoke(this);
    }
}
