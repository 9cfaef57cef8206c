using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What some of the ranks of an event win.</summary>
public class MILESTONE_RANKING_ITEM : Component
{
    public Label value_label = null!;
    public DESCRIBE[] reward_slots = [];

    public void init(EVENT_VIEW view, int rank_reward_index)
    {
        value_label.Text = MILESTONE_DATA.get_rank_reward_bracket(view, rank_reward_index);
        show_rewards(reward_slots, view.rankRewards[rank_reward_index].Currencies);
    }

    /// <param name="slots">From left to right. Where there are more of them than rewards, the first ones are not there.</param>
    public static void show_rewards(DESCRIBE[] slots, IReadOnlyList<EventCurrency> rewards)
    {
        foreach (var (index, slot) in slots.Reverse().Index())
        {
            var reward = index < rewards.Count ? rewards[^(index + 1)] : null;
            UTILITIES.set_object_visible(slot, reward != null);

            if (reward != null)
                slot.setup_with_ref(new ContentRef<CurrencyContent>(reward.Id), amount: reward.Amount);
        }
    }
}
