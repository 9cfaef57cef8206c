/*
 * Turns the rows of goals.json into one achievement per goal, each followed by the rewards of its
 * levels. Make resolves a variant first and yields lazily, so a bad row throws only when the
 * enumeration reaches it. The achievement points to its rewards by id, and RewardId builds that id
 * for both sides, so name and index must agree in both places.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>One goal of goals.json.</summary>
/// <param name="VariantOf">The goal whose levels and texts this one shares, all but the reward of the first level.</param>
record GoalRow(
    ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE Type = default,
    ACHIEVEMENT_CONTENT.GO_BUTTON_STATE Go = default,
    List<GoalLevelRow>? Levels = null,
    bool RepeatLast = false,
    long StartsAt = 0,
    string? VariantOf = null,
    Dictionary<string, int>? FirstLevelGives = null);

/// <param name="Gives">Currencies and amounts.</param>
/// <param name="Cases">One of each that is named.</param>
record GoalLevelRow(long Times, Dictionary<string, int>? Gives = null, string[]? Cases = null);

/// <summary>The goals, and a reward of its own for each of their levels.</summary>
static class GoalContents
{
    public static IEnumerable<ContentObject> Make(Dictionary<string, GoalRow> goals)
    {
        foreach (var (name, row) in goals)
        {
            // The texts follow the original, while the ids of the goal and its rewards keep the
            // variant's own name.
            var textsOf = row.VariantOf ?? name;
            var goal = row.VariantOf == null ? row : AsVariant(goals[row.VariantOf], row);
            var levels = goal.Levels ?? throw new ContentException($"goals.json: {name} has no levels");

            yield return new ACHIEVEMENT_CONTENT
            {
                Id = "achievements." + name,
                achievement_id = Enum.Parse<ACHIEVEMENT_ID>(name),
                type = goal.Type,
                levels = [.. levels.Select((level, index) => new ACHIEVEMENT_CONTENT.LEVEL(level.Times, new(RewardId(name, index))))],
                repeat_last = goal.RepeatLast,
                default_progress_value = goal.StartsAt,
                name_text_id = textsOf + "_NAME",
                description_text_id = textsOf + "_TEXT",
                go_button_state = goal.Go,
            };

            for (var index = 0; index < levels.Count; index++)
                yield return MakeReward(RewardId(name, index), levels[index]);
        }
    }

    /// <summary>
    /// Ids count levels from 1: index 0 of goal A gives achievement_rewards.A_1.
    /// </summary>
    static string RewardId(string goal, int levelIndex) => $"achievement_rewards.{goal}_{levelIndex + 1}";

    /// <summary>
    /// Takes only FirstLevelGives from the variant; type, button and repetition come from the
    /// original. The original needs at least one level of its own, since the lookup goes just one
    /// step. Both with expressions copy, so the original row keeps its reward.
    /// </summary>
    static GoalRow AsVariant(GoalRow original, GoalRow variant) => original with
    {
        Levels = [original.Levels![0] with { Gives = variant.FirstLevelGives }, .. original.Levels.Skip(1)],
    };

    static ACHIEVEMENT_REWARD_CONTENT MakeReward(string id, GoalLevelRow level) => new()
    {
        Id = id,
        items = [.. (level.Cases ?? []).Select(name => new ACHIEVEMENT_REWARD_CONTENT.ITEM(new(Ids.Case(name)), 1))],
        currencies = [.. (level.Gives ?? []).Select(each =>
            new ACHIEVEMENT_REWARD_CONTENT.CURRENCY(new(Ids.Currency(each.Key)), each.Value))],
    };
}
