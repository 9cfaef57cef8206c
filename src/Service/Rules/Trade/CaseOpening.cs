/*
 * Turns a case the player owns into rewards, and hands out the starter case with the first
 * prowler. Open removes the case, draws one reward from each of its groups through Draw, then
 * books currency through Rewards and everything else through GiveItem, which also fills in the red
 * star part of the reply. AddFirst only adds a case; it is opened through Open like the others.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Prowlers;

namespace Kelvo.Service.Rules.Trade;

/// <summary>Opens cases: one reward is drawn on the left, one in the middle and one on the right.</summary>
sealed class CaseOpening(GameContent content, Rewards rewards, RedStars redStars, Random random)
{
    const string StarterCases = LOOTBOX_CONTENT.ID_PREFIX + ".starter_case_";

    public LOOTBOX_RESPONSE Open(Account player, CASE_TO_OPEN openCase)
    {
        // Empty rewards are the refusal that the game knows, and it wants all three of them.
        if (player.Items.Find(openCase.item_id) is not { } owned || content.Find<LOOTBOX_CONTENT>(owned.Content) is not { } box)
            return new() { rewards = [new(), new(), new()] };

        // Once the case is gone, a repeated request for it ends in the refusal above.
        player.Items.Remove(owned);
        player.Records.Get<Deeds>().CasesOpened++;
        // The draws are stored in the reply before anything is given, so the player gets exactly
        // what the game shows.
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

    /// <summary>Gives the case that holds a player's first prowler. Until it is opened the player may choose another.</summary>
    public ADD_FIRST_PROWLER_CASE_RESPONSE AddFirst(Account player, string lootboxId)
    {
        // The id comes from the game, and the prefix keeps this free gift to starter cases.
        if (!lootboxId.StartsWith(StarterCases, StringComparison.Ordinal) || content.Find<LOOTBOX_CONTENT>(lootboxId) == null)
            return new() { code = ADD_FIRST_PROWLER_CASE_RESPONSE_CODE.LOOTBOX_CONTENT_NOT_FOUND };

        var unopened = player.Items.Under(StarterCases).ToList();
        var first = player.Records.Get<FirstCase>();
        // Choosing A and then B swaps the unopened A for B. Once B is opened none is left, and a
        // further request is refused.
        if (first.Given && unopened.Count == 0)
            return new() { code = ADD_FIRST_PROWLER_CASE_RESPONSE_CODE.ALREADY_HAVE_FIRST_PROWLER };

        first.Given = true;
        unopened.ForEach(player.Items.Remove);
        player.Items.Add(lootboxId);
        return new();
    }

    /// <summary>
    /// A drawn entry may name another group, which is then drawn from in turn until a real reward
    /// comes. The amount is that of the innermost entry.
    /// </summary>
    REWARD Draw(LOOTBOX_REWARD_GROUP_CONTENT group)
    {
        var reward = random.Pick(group.rewards, each => each.frequency);
        return content.Find<LOOTBOX_REWARD_GROUP_CONTENT>(reward.item_reward.Id) is { } inner ? Draw(inner) : reward;
    }

    void GiveItem(Account player, REWARD reward, LOOTBOX_RESPONSE reply)
    {
        if (content.Find<RED_STAR_CONTENT>(reward.item_reward.Id) is not { } redStar)
        {
            // An amount of 3 adds three separate items, not one with a count.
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
