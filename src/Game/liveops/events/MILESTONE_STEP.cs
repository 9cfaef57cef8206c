/*
 * Fills one row in the list of a milestone's steps: its number, the score against its objective,
 * its state and its rewards. The index given to init counts from 0, the header from 1.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A step of a milestone: how far it is, and what it gives.</summary>
public class MILESTONE_STEP : Component
{
    public const string MILESTONE_HEADER_FORMAT = "MILESTONE {0}";

    public Label header = null!;
    public PROGRESS_BAR progress_bar = null!;

    /// <summary>Has room for a name. Several rewards have smaller places.</summary>
    public DESCRIBE only_reward = null!;
    public DESCRIBE[] reward_slots = [];
    public Animator animator = null!;
    public string claimable_anim = "Ready";
    public string active_anim = "Active";
    public string inactive_anim = "Inactive";

    const int SMALLEST_SHORTENED_NUMBER = 1_000_000;

    public void init(EVENT_VIEW view, int score_reward_index)
    {
        var step = view.scoreRewards[score_reward_index];
        var (score, objective) = ((long)view.score, (long)step.Min);
        header.Text = string.Format(MILESTONE_HEADER_FORMAT, score_reward_index + 1);
        progress_bar.set_bar_level((float)score / objective, $"{get_text(score)}/{get_text(objective)}");
        // Claimed steps are tested first, since they are earned too. With next_claim_index 2,
        // steps 0 and 1 are inactive, and step 2 is claimable if earned, otherwise active.
        animator.Play(score_reward_index < view.stat_json.next_claim_index ? inactive_anim : step.Earned ? claimable_anim : active_anim);

        var is_only_one = step.Currencies.Count == 1;
        MILESTONE_RANKING_ITEM.show_rewards([only_reward], is_only_one ? step.Currencies : []);
        // Slots fill from the right: 2 rewards in 3 slots hide the first slot, while 4 rewards
        // would lose the first reward.
        MILESTONE_RANKING_ITEM.show_rewards(reward_slots, is_only_one ? [] : step.Currencies);
    }

    static string get_text(long number) => KELVO_UTILITIES.get_number_with_commas_and_suffix_if_min_value_or_more(number, SMALLEST_SHORTENED_NUMBER, "");
}
