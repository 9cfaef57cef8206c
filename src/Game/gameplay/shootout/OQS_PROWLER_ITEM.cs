namespace Kelvo.Game;

/// <summary>A prowler in the shootout: when its day is, and what a win against it pays.</summary>
/// <param name="prowler">How it stands.</param>
public sealed record OQS_PROWLER_ITEM(PROWLER_CONTENT content, PROWLER_ITEM prowler)
{
    public int day_order { get; init; } = ONE_QUESTION_SHOOTOUT.list_order(content.oqs_active_day);

    public bool is_of_today => day_order == ONE_QUESTION_SHOOTOUT.MAX_DAY_OF_WEEK;

    public bool can_be_challenged => is_of_today && PROWLER_COLLECTION_MANAGER.get().get_prowler(content.Id) is { can_be_challenged: true };

    /// <summary>None before it is owned, whatever it will begin with.</summary>
    public int stars => prowler.prowler_found ? prowler.prowler_stars_current : 0;

    public ContentRef<CurrencyContent> reward_currency =>
        PROWLER_COLLECTION_MANAGER.get().red_stars_active_for_player() ? content.oqs_red_stars_reward : content.oqs_base_reward;

    /// <summary>What the player gets now, or would get at first.</summary>
    public int current_reward
    {
        get
        {
            var rewards = get_rewards();
            return (rewards.Find(reward => reward.is_current_reward) ?? rewards.FirstOrDefault())?.amount ?? 0;
        }
    }

    /// <summary>One for each rank that pays anything.</summary>
    public List<OQS_REWARD_ITEM> get_rewards()
    {
        var has_red_stars = OQS_POPUP.red_star_rewards_enabled.value && PROWLER_COLLECTION_MANAGER.get().red_stars_active();
        var red_stars = has_red_stars && prowler.has_all_stars ? prowler.prowler_red_stars_current : 0;
        var rewards = content.oqs_rewards.Select((reward, i) => new OQS_REWARD_ITEM(reward.reward_value, i + 1, 0, i + 1 == stars && red_stars == 0));

        if (has_red_stars)
        {
            rewards = rewards.Concat(content.oqs_red_star_rewards.Select((reward, i) =>
                new OQS_REWARD_ITEM(reward.reward_value, PROWLER_CONTENT.PROWLER_MAX_STARS, i + 1, i + 1 == red_stars)));
        }

        return [.. rewards.Where(reward => reward.amount > 0)];
    }
}

/// <summary>What a win pays at a rank.</summary>
/// <param name="is_current_reward">The prowler has this rank.</param>
public sealed record OQS_REWARD_ITEM(int amount, int stars_for_reward, int red_stars_for_reward, bool is_current_reward);
