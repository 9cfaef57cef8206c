using System.Text.Json;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

/// <remarks>Events say in rules whom they are for and how much of them there is.</remarks>
public partial class MILESTONE_MANAGER
{
    /// <summary>How many steps the player can reach. The last ones are for those who have come far.</summary>
    public static int get_num_milestones(EVENT_VIEW view)
    {
        if (view.scoreRewards.Count == 0)
            return 0;

        var caps = get_rules(view.allPhases.FirstOrDefault()).LastOrDefault(each => each.rule.type == MILESTONE_TYPE.MILESTONE_CAP)?.rule.stage_cap;

        if (caps is not [.., var last_cap])
            return view.scoreRewards.Count;

        var stage = STAGE_DATA.get_highest_unlocked_stage_index(KELVO_SAVE_MANAGER.get().player_level);
        return Math.Min(view.scoreRewards.Count, (stage < caps.Length ? caps[stage] : last_cap) + 1);
    }

    /// <summary>A rule that can't be read is left out.</summary>
    public static IEnumerable<RULE_AND_VALUE> get_rules(EventPhase? phase)
    {
        foreach (var each in phase?.Rules ?? [])
        {
            RULE_JSON? rule = null;

            try
            {
                rule = WireJson.Read<RULE_JSON>(each.Rule);
            }
            catch (JsonException error)
            {
                GLOBAL.DEBUG_ERROR($"Error deserialising event rule: {error.Message}");
            }

            if (rule != null)
                yield return new(rule, each.Value);
        }
    }

    static string get_currency(RULE_JSON rule) => get_currency_from_rule(rule.currency, GLOBAL.DEBUG_ERROR);

    /// <summary>An event with a board is open to everybody.</summary>
    static bool check_requirements_met(EVENT_VIEW view) => !string.IsNullOrEmpty(view.leaderboardId) || check_requirements_met(view.allPhases);

    static bool check_requirements_met(List<EventPhase> phases) =>
        phases is [{ Rules.Count: > 0 } phase, ..] && get_rules(phase).All(is_requirement_met);

    static bool is_requirement_met(RULE_AND_VALUE each)
    {
        if (!is_requirement_rule(each.rule.type) || !rule_needs_currency(each.rule.type) || !int.TryParse(each.value, out var required))
            return true;

        var amount = KELVO_SAVE_MANAGER.get().get_subscribed_currency_from_string(get_currency(each.rule));
        return check_currency_requirement_met(each.rule.type, amount, required, GLOBAL.DEBUG_ERROR);
    }
}
