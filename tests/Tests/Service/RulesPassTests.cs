/*
 * Checks how the pass opens, sells its premium part, pays its rewards and passes from one season
 * to the next. StartSeason makes a player whose season holds a given number of tokens, and Claim
 * returns the amounts that a claim has paid. Moving the clock alone leaves the old season in place
 * for a claim; the tests call get_battle_pass after it to bring in the season of the new date.
 * Rewards left unclaimed in the old season then come by mail.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using static Kelvo.Model.Cloud.BATTLE_PASS_CLAIM_REWARDS_PARAMETER;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>The pass: seasons follow each other by the clock, and each of their rewards is paid once.</summary>
public class RulesPassTests
{
    /// <summary>
    /// Given to a new player in one go, this is enough for get_battle_pass to stop answering
    /// NOT_RUNNING.
    /// </summary>
    const int XpForLevel7 = 2_210;

    /// <summary>
    /// The first moment of the next season: at exactly this time the premium pass can be bought
    /// again.
    /// </summary>
    static readonly DateTimeOffset endOfSeason = new(2026, 3, 16, 0, 0, 0, TimeSpan.Zero);

    [Fact]
    public void Goals_fill_the_season_once_the_pass_is_open_and_each_reward_is_paid_once()
    {
        using var player = new RulesPlayer();
        OpenACase(player);
        Assert.True(player.Claim("DAILY4_GET_LUCKY"));
        Assert.Equal(GET_BATTLE_PASS_RESPONSE_CODE.NOT_RUNNING, player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass").code);

        player.Give(PLAYER_XP_ID, XpForLevel7);
        Assert.Equal("events.non_event.battle_pass_free.s732", player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass").free_pass_event_id);
        Assert.True(player.Claim("DAILY15_BATTLE_PASS_UNLOCKED"));
        Assert.Equal(100, Data(player).tokens);

        // Paris is open, so cash is worth twice as much.
        var (cash, xp) = (player.Cash, player[PROWLER_XP_ID]);
        // A second claim of level 1, a level not yet reached and a premium reward without the
        // premium pass all bring an empty list, not an error.
        Assert.Equal([6_000], Claim(player, PASS_TYPE.FREE, level: 1));
        Assert.Empty(Claim(player, PASS_TYPE.FREE, level: 1));
        Assert.Empty(Claim(player, PASS_TYPE.FREE, level: 3));
        Assert.Empty(Claim(player, PASS_TYPE.PREMIUM, level: 1));
        // Level 1 has been paid and level 3 is out of reach with 100 tokens, so ALL finds just the
        // 300 prowler XP.
        Assert.Equal([300], Claim(player, PASS_TYPE.ALL));
        Assert.Empty(Claim(player, PASS_TYPE.ALL));
        Assert.Equal((cash + 6_000, xp + 300), (player.Cash, player[PROWLER_XP_ID]));
    }

    [Fact]
    public void The_premium_pass_is_sold_once_a_season_and_counts_for_that_season()
    {
        using var player = StartSeason(tokens: 100);
        player.Give(GOLD_ID, 5_000);
        // The default of the response code is its zero value, which here means that the purchase
        // went through.
        Assert.Equal(default, Buy());
        Assert.NotEqual(default, Buy());
        // Free and premium rewards alternate level by level: 6,000 and 100 for level 1, then 300
        // and 18,000 for level 2.
        Assert.Equal([6_000, 100, 300, 18_000], Claim(player, PASS_TYPE.ALL));

        player.Now = endOfSeason;
        player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");
        // The premium pass of the old season does not count here. Once bought again, it pays level
        // 1 without any tokens, since that level needs none.
        Assert.Empty(Claim(player, PASS_TYPE.PREMIUM, level: 1));
        Assert.Equal(default, Buy());
        Assert.Equal([100], Claim(player, PASS_TYPE.PREMIUM, level: 1));

        PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE Buy() => player.Buy("battle_pass_store", "premium_pass").code;
    }

    [Fact]
    public void A_reward_claimed_as_the_season_ends_is_paid_from_it_and_the_others_come_by_mail()
    {
        using var player = StartSeason(tokens: 250);
        player.Now = endOfSeason.AddSeconds(1);

        // No get_battle_pass has come in between, so this claim is still paid from the season that
        // ended a second ago.
        Assert.Equal([6_000], Claim(player, PASS_TYPE.FREE, level: 1));
        player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");
        // The second call shows that the change of season does not send the mail again.
        player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");

        Assert.Equal([PROWLER_XP_ID, GOLD_ID], player.Forgotten.Select(reward => reward.Symbol));
        // The new season has no tokens yet, but its level 1 is free to claim and pays 6,000 once
        // more.
        Assert.Equal([6_000], Claim(player, PASS_TYPE.ALL));
    }

    [Fact]
    public void A_clock_that_was_turned_forwards_and_back_gives_nothing_twice_and_blocks_nothing()
    {
        using var player = StartSeason(tokens: 100);
        var today = player.Now;
        Assert.Equal(2, Claim(player, PASS_TYPE.ALL).Count);

        for (var time = 0; time < 2; time++)
        {
            player.Now = today.AddYears(4);
            player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");
            // The far season pays its level 1 on the first visit. On the second visit the service
            // still knows that it was paid.
            Assert.Equal(time == 0 ? 1 : 0, Claim(player, PASS_TYPE.ALL).Count);

            player.Now = today;
            Assert.EndsWith("s732", player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass").free_pass_event_id);
            Assert.Empty(Claim(player, PASS_TYPE.ALL));
        }
        player.Account.Wallet.Add(BATTLE_PASS_TOKEN_ID, 100);
        player.Call<GENERIC_RESPONSE>("apply_battle_pass_tokens", ("unused", new VOID_PARAMETER()));

        // The new tokens add to the 100 from before the jumps. Had those been lost, 100 would
        // reach level 2 again, which is already paid, and the list would be empty.
        Assert.Equal([20], Claim(player, PASS_TYPE.ALL));
        Assert.Empty(player.Forgotten);
    }

    [Fact]
    public void A_pass_still_counts_when_the_clock_is_set_back_a_month_and_when_it_comes_up_again()
    {
        using var player = StartSeason(tokens: 100);
        player.Give(GOLD_ID, 5_000);
        Assert.Equal(default, player.Buy("battle_pass_store", "premium_pass").code);

        // The steps add up: a month back, then a month forward to the starting day. The pass
        // counts as bought at both dates, so buying is refused.
        Assert.All([-30, 30], days =>
        {
            player.Now += TimeSpan.FromDays(days);
            player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");
            Assert.NotEqual(default, player.Buy("battle_pass_store", "premium_pass").code);
        });
        player.Now = endOfSeason;
        player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");
        Assert.Equal(default, player.Buy("battle_pass_store", "premium_pass").code);
    }

    static RulesPlayer StartSeason(int tokens)
    {
        var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, XpForLevel7);
        // The tokens go straight into the wallet, and get_battle_pass moves them into the season.
        // The assertion below stops a test whose season did not start as planned.
        player.Account.Wallet.Add(BATTLE_PASS_TOKEN_ID, tokens);
        player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass");
        Assert.Equal(tokens, Data(player).tokens);
        return player;
    }

    /// <summary>
    /// Reads the season's tokens from the properties of the token currency. Single fails if there
    /// is more than one entry, so two seasons can't stand side by side unnoticed.
    /// </summary>
    static BATTLE_PASS_TOKEN_CONTENT.BATTLE_PASS_DATA Data(RulesPlayer player) =>
        BATTLE_PASS_TOKEN_CONTENT.BATTLE_PASS_DATA.get_epoch_and_data(
            Assert.Single(player.Client.Inventory().CurrencyProperties[BATTLE_PASS_TOKEN_ID])).data;

    /// <summary>
    /// Levels count from 1 but reward_index from 0, so level 1 is sent as 0. The amounts keep the
    /// order of the reply.
    /// </summary>
    static List<long> Claim(RulesPlayer player, PASS_TYPE type, int level = 1) =>
    [
        .. player.Call<BATTLE_PASS_CLAIM_REWARDS_RESPONSE>("claim_battle_pass_rewards",
            ("parameter", new BATTLE_PASS_CLAIM_REWARDS_PARAMETER { pass_type = type, reward_index = level - 1 }))
            .rewards.Select(reward => reward.amount),
    ];

    static void OpenACase(RulesPlayer player)
    {
        player.ChooseFirstCase("uk");
        player.OpenCases();
    }
}
