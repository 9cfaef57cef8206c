using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

/// <remarks>The main rule of a running event can change what rounds cost, or how much a refill of energy gives.</remarks>
public partial class MILESTONE_MANAGER
{
    const string STAGE_STORE_MARK = "stage_store";
    const string ENERGY_MARK = "energy";

    /// <summary>From now on the backend tells which events run.</summary>
    public static void follow_running_events() => BACKEND_MANAGER.get().get_api(api => api.Events.Subscribe(check_for_running_events));

    static void check_for_running_events(IReadOnlyList<TimedEventView> events)
    {
        var rules = events
            .Select(view => view.AllPhases.FirstOrDefault()?.Rules.FirstOrDefault())
            .OfType<EventRule>()
            .ToList();

        check_cost_divider(get_factor(MILESTONE_TYPE.PRICE_MODIFIER, STAGE_STORE_MARK));
        get().do_buy_energy_multiplier(get_factor(MILESTONE_TYPE.CURRENCY_MULTIPLIER, ENERGY_MARK));

        int get_factor(MILESTONE_TYPE type, string mark) => rules
            .Where(each => each.Rule.Contains($"{type}", StringComparison.Ordinal) && each.Rule.Contains(mark, StringComparison.Ordinal))
            .Select(each => int.TryParse(each.Value, out var factor) ? factor : 1)
            .LastOrDefault(1);
    }
}
