/*
 * Tells the player how the last week of the league went: rank, old and new league, and rewards.
 * show_popup takes the final row of that week, fills labels, emblems and reward tiles, and then
 * plays the sequence that fits the change of tier. The new tier is not passed in but read from the
 * saved user data, so that data has to be up to date before the popup is shown.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How a week of the league has ended for the player. What it has brought lies in the mail.</summary>
public class LEAGUE_PROMOTION_POPUP : F2P_POPUP
{
    const string PROMOTION_ANIM = "Promotion";
    const string DEMOTION_ANIM = "Demotion";
    const string REMAIN_ANIM = "Remain";
    const string PROMOTION_MESSAGE_BODY = "{0}<size=66%>{1}</size>";

    /// <summary>Shows one of three ways in which a week can end.</summary>
    public Animator sequence_animator = null!;
    public Label promotion_body_label = null!;
    public LEAGUE_EMBLEM old_league = null!;
    public LEAGUE_EMBLEM new_league = null!;
    public Label old_league_label = null!;
    public Label new_league_label = null!;
    public DESCRIBE gold_reward = null!;
    public DESCRIBE coin_reward = null!;
    public Node rewards = null!;

    LEADERBOARD_SERVER_ENTRY result = new();

    /// <summary>
    /// Read afresh at each use. The manager takes over the new standing before it keeps the week's
    /// result, so the two belong together.
    /// </summary>
    static int new_tier => F2P_SAVE_MANAGER.get().user_data.tier;

    /// <param name="new_result">The player's last row of the week.</param>
    public void show_popup(LEADERBOARD_SERVER_ENTRY new_result, Action new_finished_callback)
    {
        (result, finished_callback) = (new_result, new_finished_callback);
        promotion_body_label.Text = string.Format(PROMOTION_MESSAGE_BODY, result.rank, LEADERBOARD_STYLE.get_number_suffix_for_rank(result.rank));
        show_league(old_league, old_league_label, result.tier);
        show_league(new_league, new_league_label, new_tier);
        show_rewards();
        show();
        // A higher tier is a better league: from 3 to 4 plays the promotion, from 4 to 3 the
        // demotion, and equal tiers the third way.
        UTILITIES.play_anim(sequence_animator, new_tier > result.tier ? PROMOTION_ANIM : new_tier < result.tier ? DEMOTION_ANIM : REMAIN_ANIM);
    }

    public override void ok_button_pressed()
    {
        F2P_ANALYTICS_MANAGER.log_event("leagueResults", new()
        {
            ["currentTier"] = UTILITIES.to_string(result.tier),
            ["newTier"] = UTILITIES.to_string(new_tier),
            ["stopDemoteCost"] = 0,
            ["stopDemote"] = false,
        });
        base.ok_button_pressed();
    }

    static void show_league(LEAGUE_EMBLEM emblem, Label label, int tier)
    {
        emblem.show_league(tier);
        label.Text = LEADERBOARD_STYLE.get_league_string(tier);
    }

    /// <summary>
    /// Works out the amounts for display only and credits nothing. Gold depends on the old and the
    /// new tier, coins on the final rank within the old one. If both are zero, the whole block is
    /// hidden.
    /// </summary>
    void show_rewards()
    {
        var gold = LEAGUE_DATA.get_end_of_league_gold(result.tier, new_tier);
        var coins = LEAGUE_DATA.get_coin_amount_for_ranking(result.rank, result.tier);
        show_reward(gold_reward, new(CURRENCIES.GOLD_ID), gold);
        show_reward(coin_reward, CURRENCIES.get_currency_ref(LEAGUE_DATA.get_coin_type_for_ranking(result.rank, result.tier)), coins);
        UTILITIES.set_object_visible(rewards, gold + coins > 0);
    }

    static void show_reward(DESCRIBE tile, ContentRef<CurrencyContent> currency, long amount)
    {
        UTILITIES.set_object_visible(tile, amount > 0);

        // A tile without an amount is hidden and keeps its earlier content.
        if (amount > 0)
            tile.setup_with_ref(currency, amount: amount);
    }
}
