/*
 * Opens a case that the player owns, pays one reward from each of its groups, and hands out the
 * starter case. Open takes the item away, draws all rewards and then pays them one by one:
 * currencies through Rewards, the rest through GiveItem, which writes what red stars brought into
 * the same reply. AddFirst keeps a flag in the player's records, so that the gift is still known
 * of when the case itself is gone.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules;

/// <summary>Opens cases: one reward is drawn on the left, one in the middle and one on the right.</summary>
sealed class CaseOpening(GameContent content, Rewards rewards, RedStars redStars, Random random)
{
    const string StarterCases = LOOTBOX_CONTENT.ID_PREFIX + ".starter_case_";

    public LOOTBOX_RESPONSE Open(Account player, CASE_TO_OPEN openCase)
    {
        // The game takes empty rewards as a refusal and still counts them.
        if (player.Items.Find(openCase.item_id) is not { } owned || content.Find<LOOTBOX_CONTENT>(owned.Content) is not { } box)
            return new() { rewards = [new(), new(), new()] };

        player.Items.Remove(owned);
        // The list is complete before the first reward is paid, so the player gets exactly what
        // the reply shows.
        var reply = new LOOTBOX_RESPONSE { rewards = [.. box.rewards.Select(group => Draw(content.Get(group)))] };
        foreach (var reward in reply.rewards)
        {
            if (reward.is_reward_currency)
                rewards.Give(player, reward.currency_reward.Id, reward.amount);
            else
                GiveItem(player, reward, reply);
        }
        return reply;
    }

    /// <summary>The case that holds a player's first prowler. It is given once, but may be asked for until it is opened.</summary>
    public ADD_FIRST_PROWLER_CASE_RESPONSE AddFirst(Account player, string lootboxId)
    {
        if (!lootboxId.StartsWith(StarterCases, StringComparison.Ordinal) || content.Find<LOOTBOX_CONTENT>(lootboxId) == null)
            return new() { code = ADD_FIRST_PROWLER_CASE_RESPONSE_CODE.LOOTBOX_CONTENT_NOT_FOUND };
        // This has to come before the flag is looked at: a player who still holds the case has the
        // flag set too, and would otherwise be refused.
        if (player.Items.Under(StarterCases).Any())
            return new();

        var given = player.Records.Get<FirstCase>();
        if (given.Given)
            return new() { code = ADD_FIRST_PROWLER_CASE_RESPONSE_CODE.ALREADY_HAVE_FIRST_PROWLER };

        given.Given = true;
        player.Items.Add(lootboxId);
        return new();
    }

    /// <summary>
    /// An entry can name another group, and then the draw goes on in there, so groups must not form
    /// a ring. Chances multiply on the way: an entry with 1 of 4 parts that leads to a group where
    /// an item has 1 of 2 gives that item in 1 of 8 draws.
    /// </summary>
    REWARD Draw(LOOTBOX_REWARD_GROUP_CONTENT group)
    {
        var reward = random.Pick(group.rewards, each => each.frequency);
        return content.Find<LOOTBOX_REWARD_GROUP_CONTENT>(reward.item_reward.Id) is { } inner ? Draw(inner) : reward;
    }

    void GiveItem(Account player, REWARD reward, LOOTBOX_RESPONSE reply)
    {
        // Red stars are not put among the items here: RedStars decides what becomes of them, and
        // the reply needs its numbers from before and after.
        if (content.Find<RED_STAR_CONTENT>(reward.item_reward.Id) is not { } redStar)
        {
            for (var i = 0; i < reward.amount; i++)
                player.Items.Add(reward.item_reward.Id);
            return;
        }

        var slots = redStars.Add(player, redStar, (int)reward.amount);
        reply.red_star_prowler_id = slots.Prowler;
        reply.old_red_stars = slots.Before;
        reply.new_red_stars = slots.After;
        reply.red_star_conversion_coins = slots.Coins;
    }

    sealed class FirstCase
    {
        public bool Given { get; set; }
    }
}
