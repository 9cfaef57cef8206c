/*
 * Answers what climbing levels takes and costs, from one table in which the position of an entry
 * is the level it starts from.
 */
namespace Kelvo.Model.Content;

/// <summary>What each level takes and gives. Entry L is the step from level L to the next; entry 0 is not used.</summary>
public class XP_LEVELS_CONTENT : ContentObject
{
    public record LEVEL_UP_REWARD(ContentRef<CurrencyContent> currency_reward, long currency_amount);

    public record INFO(int xp_needed, long cash_for_level);

    public long player_level_up_cash;
    public long player_level_up_gold;
    public long player_level_up_premium_case_coins;
    public List<LEVEL_UP_REWARD> level_up_rewards = [];
    public List<INFO> levels = [];

    /// <summary>
    /// Also the highest level that the table leads to: with 3 entries, entry 2 is the last step,
    /// from level 2 to 3.
    /// </summary>
    public int get_max_levels() => levels.Count;

    public int xp_for_next_level(int level) => level < levels.Count ? levels[level].xp_needed : 0;

    public long cost_for_next_level(int level) => level < levels.Count ? levels[level].cash_for_level : 0;

    public long xp_for_levels(int current_level, int required_level) =>
        steps(current_level, required_level).Sum(step => (long)step.xp_needed);

    public long cost_for_levels(int current_level, int required_level) =>
        steps(current_level, required_level).Sum(step => step.cash_for_level);

    /// <summary>
    /// The end is exclusive: from level 3 to 5 takes entries 3 and 4. Take stops at the end of the
    /// table, and yields nothing when required_level is not above current_level.
    /// </summary>
    IEnumerable<INFO> steps(int current_level, int required_level) => levels.Take(current_level..required_level);
}
