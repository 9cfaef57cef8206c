/*
 * Loads the goals and then the rewards that their levels link to, and keeps both in dictionaries
 * for lookup by id. init has to finish before the lookups find anything; an unknown id is logged
 * and answered with an empty object, so callers needn't check for null.
 */
namespace Kelvo.Game;

/// <summary>The designers' goals and what they earn, loaded once.</summary>
public static class ACHIEVEMENTS_DATA
{
    const string CONTENT_QUERY = "t:achievements";

    static readonly SHARED<Dictionary<ACHIEVEMENT_ID, ACHIEVEMENT_CONTENT>> contents = new(() => []);
    static readonly SHARED<Dictionary<string, ACHIEVEMENT_REWARD_CONTENT>> rewards = new(() => []);

    public static bool inited => contents.value.Count > 0;

    public static async Task init()
    {
        var catalogue = (await BACKEND_MANAGER.get().get_api_async()).Content;
        var manifest = await catalogue.GetManifest(CONTENT_QUERY);
        var goals = (await catalogue.Get(manifest.Select(entry => entry.Id))).OfType<ACHIEVEMENT_CONTENT>().ToList();

        var links = new CONTENT_LINK_DICTIONARY<string, ACHIEVEMENT_REWARD_CONTENT>();
        // Levels without a reward have no id to look up, and several levels may share one reward.
        foreach (var level in goals.SelectMany(goal => goal.levels).Where(level => !level.reward.IsEmpty))
            links.try_add(level.reward.Id, level.reward);

        // Rewards are stored before goals because inited looks only at the goals: once it is true,
        // the rewards are there too.
        rewards.value = await links.resolve_async(catalogue);
        // Where several goals have the same id the last one wins; without the grouping,
        // ToDictionary would throw on the second.
        contents.value = goals.GroupBy(goal => goal.achievement_id).ToDictionary(same => same.Key, same => same.Last());
    }

    /// <summary>A goal that the designers have left out can never be reached.</summary>
    public static ACHIEVEMENT_CONTENT get_content(ACHIEVEMENT_ID id)
    {
        if (contents.value.TryGetValue(id, out var content))
            return content;

        GLOBAL.DEBUG_ERROR($"There is no content for the goal {id}");
        // Not stored, so each further request for this id logs again and gets a new object.
        return new ACHIEVEMENT_CONTENT { Id = id.ToString(), achievement_id = id };
    }

    public static ACHIEVEMENT_REWARD_CONTENT get_reward_content(string reward_id)
    {
        if (rewards.value.TryGetValue(reward_id, out var reward))
            return reward;

        GLOBAL.DEBUG_ERROR($"There is no content for the reward {reward_id}");
        return new ACHIEVEMENT_REWARD_CONTENT();
    }
}
