using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What some of the ranks of an event win.</summary>
public class MILESTONE_RANKING_ITEM : Component
{
    public Label value_label = null!;

    /// <summary>From left to right. Where there are more of them than rewards, the first ones are not there.</summary>
    public DESCRIBE[] reward_slots = [];

    public void init(EVENT_VIEW view, int rank_reward_index)
    {
        var rewards = view.rankRewards[rank_reward_index].Currencies;
        value_label.Text = MILESTONE_DATA.get_rank_reward_bracket(view, rank_reward_index);

        foreach (var (index, slot) in reward_slots.Reverse().Index())
        {
            var reward = index < rewards.Count ? rewards[^(index + 1)] : null;
            UTILITIES.set_object_visible(slot, reward != null);

            if (reward != null)
                slot.setup_with_ref(new ContentRef<CurrencyContent>(reward.Id), amount: reward.Amount);
        }
    }
}
