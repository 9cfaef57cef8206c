using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

/// <remarks>How events look and what they are called. The name of its first phase says which event it is.</remarks>
public partial class MILESTONE_MANAGER
{
    /// <summary>Set before there are events.</summary>
    public static readonly SHARED<MILESTONE_DATA_TABLE_SO> milestone_so = new(() => new());

    public static string get_data_key_for_event(EVENT_VIEW view) => view.allPhases[DEFAULT_PHASE].Name;

    public static MILESTONE_DATA_TABLE_SO.MILESTONE_ASSETS get_assets(EVENT_VIEW view) => milestone_so.value.get_assets(get_data_key_for_event(view));

    /// <inheritdoc cref="MILESTONE_DATA_TABLE_SO.get_look"/>
    public static T get_look<T>(EVENT_VIEW view, Func<MILESTONE_DATA_TABLE_SO.MILESTONE_ASSETS, T?> look) =>
        milestone_so.value.get_look(get_data_key_for_event(view), look);

    /// <param name="suffix">Which of its texts, such as "TITLE".</param>
    public static string get_localised_string_for_event(EVENT_VIEW view, string suffix) =>
        get_localised_string_for_calendar_event(get_data_key_for_event(view), suffix);

    /// <inheritdoc cref="get_localised_string_for_event"/>
    public static string get_localised_string_for_calendar_event(string event_key, string suffix) =>
        F2P_UTILITIES.get_localized_string(string.Format(LOCALISATION_FORMAT, event_key, suffix));
}
