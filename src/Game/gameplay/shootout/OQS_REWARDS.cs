/*
 * Shows one reward rank with its amount, its stars and an animation that marks the rank the
 * prowler has now.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>What a win in the shootout pays at one rank of the prowler.</summary>
public class OQS_REWARDS : Component
{
    public const string NORMAL_ANIM = "Normal";
    public const string HIGHLIGHTED_ANIM = "Highlighted";

    public DESCRIBE reward_details = null!;
    public PROWLER_STARS prowler_stars = null!;
    public Animator reward_animator = null!;

    public void init(OQS_REWARD_ITEM item, ContentRef<CurrencyContent> currency)
    {
        reward_details.setup_with_ref(currency, amount: item.amount);
        // A red-star rank comes with all normal stars: the second one has PROWLER_MAX_STARS and 2,
        // a normal second rank 2 and 0.
        prowler_stars.set_stars(PROWLER_CONTENT.PROWLER_MAX_STARS, item.stars_for_reward, item.red_stars_for_reward, 0, display_red_stars: true);
        UTILITIES.play_anim(reward_animator, item.is_current_reward ? HIGHLIGHTED_ANIM : NORMAL_ANIM);
    }
}
