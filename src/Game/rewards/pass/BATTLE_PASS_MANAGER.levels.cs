namespace Kelvo.Game;

/// <remarks>How far a number of tokens leads in the running season. Without one, nowhere.</remarks>
public partial class BATTLE_PASS_MANAGER
{
    List<EventReward> levels => free_pass_event?.ScoreRewards ?? [];

    public long get_total_token_count() => current_data?.tokens ?? 0;

    /// <summary>0 before the first level.</summary>
    public int get_level(long total_token_count) => get_highest_earned_reward_index(free_pass_event, total_token_count) + 1;

    public static int get_highest_earned_reward_index(TimedEventView? pass_event, long total_token_count) =>
        pass_event?.ScoreRewards.FindLastIndex(reward => reward.Min <= total_token_count) ?? -1;

    /// <summary>How many of the tokens count for the next level.</summary>
    public long get_token_count_for_current_level(long total_token_count) =>
        get_level(total_token_count) is var level and > 0 ? total_token_count - get_threshold(level) : 0;

    /// <summary>How many tokens lie between this level and the next; 0 on the last one.</summary>
    public long get_next_level_token_target(long total_token_count)
    {
        if (levels.Count == 0)
            return 0;

        var level = get_level(total_token_count);
        return level == 0 ? get_threshold(1) : get_threshold(Math.Min(level + 1, levels.Count)) - get_threshold(level);
    }

    public bool is_maxed(long total_token_count) => levels.Count > 0 && get_level(total_token_count) == levels.Count;

    /// <param name="level">From 1.</param>
    public bool level_reward_claimed(int level, bool premium_pass) =>
        current_data is { } data && (premium_pass ? data.premium_rewards_claimed : data.free_rewards_claimed).Contains(level - 1);

    public int get_num_claimable_rewards(long total_token_count) => Enumerable.Range(1, get_level(total_token_count)).Sum(level =>
        (level_reward_claimed(level, premium_pass: false) ? 0 : 1) + (has_premium_pass && !level_reward_claimed(level, premium_pass: true) ? 1 : 0));

    /// <summary>The stage on which the season was begun decides what its cash is worth.</summary>
    public float get_cash_scale_factor() => STAGE_DATA.get_stage_cash_scale_factor_from_level(get_player_level_at_start());

    long get_threshold(int level) => (long)levels[level - 1].Min;
}
