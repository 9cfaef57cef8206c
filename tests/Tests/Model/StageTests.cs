/*
 * Checks STAGE_TABLE, which combines a list of stages with a table of XP to answer which level a
 * player has, which stages are open and how cash rewards scale. Stage and Levels build the input.
 * The shared fiveStages serves the questions about stages; tests of XP and of missing content make
 * their own tables. Scaling of single rewards is static in CURRENCIES.
 */
using Kelvo.Model;
using Kelvo.Model.Content;
using Kelvo.Model.Rules;

namespace Kelvo.Tests.Model;

public class StageTests
{
    /// <summary>
    /// The listing id keeps the case of the given id, while the table also accepts "a" for
    /// STAGE_ID.A.
    /// </summary>
    static STAGE_CONTENT Stage(string id, int unlockLevel, long baseOffer = 1_000, bool disabled = false) => new()
    {
        stage_id = id,
        unlock_level = unlockLevel,
        base_offer = baseOffer,
        cost = baseOffer * 3,
        stage_listing_ref = new($"listings.stage_{id}"),
        disabled = disabled,
    };

    /// <summary>
    /// One number per level: the XP it takes beyond the level before, not the total.
    /// </summary>
    static XP_LEVELS_CONTENT Levels(params int[] xp) => new()
    {
        levels = [.. xp.Select(needed => new XP_LEVELS_CONTENT.INFO(needed, needed * 10))],
        player_level_up_cash = 6_000,
    };

    // Five stages are open, the sixth is not and keeps players below its level.
    static readonly STAGE_TABLE fiveStages = new(
        [Stage("a", 1), Stage("B", 5), Stage("C", 10, 2_500), Stage("D", 15), Stage("E", 20), Stage("F", 25, disabled: true)],
        Levels([.. Enumerable.Repeat(100, 100)]));

    /// <summary>
    /// Level 12 lies between C at 10 and D at 15, so A, B and C are open. Level 99 ends at E
    /// because F is disabled.
    /// </summary>
    [Theory]
    [InlineData(1, STAGE_ID.A)]
    [InlineData(12, STAGE_ID.C)]
    [InlineData(99, STAGE_ID.E)]
    public void A_level_unlocks_all_stages_up_to_one(int level, STAGE_ID highest)
    {
        Assert.Equal(highest, fiveStages.get_stage_for_level(level));
        Assert.Equal(Enum.GetValues<STAGE_ID>().Where(id => id != STAGE_ID.INVALID && id <= highest).Order(),
            fiveStages.get_unlocked_stages(level));
    }

    /// <summary>
    /// F would open at 25, so 24 is the highest level, however much XP there is. Its own minimum
    /// becomes MAX_INT, which no level reaches.
    /// </summary>
    [Fact]
    public void Players_stay_below_the_level_of_a_stage_that_is_not_open()
    {
        Assert.Equal(24, fiveStages.get_max_user_level_allowed());
        Assert.Equal(24, fiveStages.get_player_level_from_player_xp(long.MaxValue));
        Assert.Equal(GLOBAL.MAX_INT, fiveStages.get_min_level_for_stage(STAGE_ID.F));
    }

    /// <summary>
    /// The steps 0, 100, 200 and 300 add up to thresholds of 0, 100, 300 and 600. At 200 XP a
    /// player is 100 of 200 into level 2, hence 0.5. At the last level there is nothing to progress
    /// to, so the fraction stays 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0f)]
    [InlineData(99, 1, 0.99f)]
    [InlineData(100, 2, 0f)]
    [InlineData(200, 2, 0.5f)]
    [InlineData(300, 3, 0f)]
    [InlineData(599, 3, 0.996667f)]
    [InlineData(600, 4, 0f)]
    [InlineData(1_000_000, 4, 0f)]
    public void Levels_follow_the_table_to_its_end(long xp, int level, float progress)
    {
        var stages = new STAGE_TABLE([Stage("A", 1)], Levels(0, 100, 200, 300));

        Assert.Equal(level, stages.get_player_level_from_player_xp(xp));
        Assert.Equal(progress, stages.get_fraction_of_progress_to_next_level(level, xp), 5);
    }

    /// <summary>
    /// Level 10 is in stage C, whose base offer of 2,500 is 2.5 times that of the first stage and
    /// is cut to 2. 1,000 XP lead to stage C as well, so 6,000 becomes 12,000.
    /// </summary>
    [Fact]
    public void Cash_rewards_grow_by_whole_multiples_of_the_first_stage()
    {
        Assert.Equal(2, fiveStages.get_stage_cash_scale_factor_from_level(10));
        Assert.Equal(12_000, fiveStages.get_player_level_up_amount(CURRENCIES.CASH_ID, 1_000));
    }

    /// <summary>
    /// Halves go to the even number: 2.5 gives 2, 3.5 gives 4. Five billion and one times 3 must be
    /// exact, which float arithmetic cannot deliver.
    /// </summary>
    [Theory]
    [InlineData(CURRENCIES.CASH_ID, 150, 1.5f, 225)]
    [InlineData(CURRENCIES.CASH_ID, 5, .5f, 2)]
    [InlineData(CURRENCIES.CASH_ID, 7, .5f, 4)]
    [InlineData(CURRENCIES.CASH_ID, 5_000_000_001, 3, 15_000_000_003)]
    [InlineData(CURRENCIES.GOLD_ID, 150, 1.5f, 150)]
    public void Of_all_rewards_cash_alone_grows_with_the_stage(string currency, long amount, float factor, long expected) =>
        Assert.Equal(expected, CURRENCIES.get_reward_amount(currency, amount, factor));

    [Fact]
    public void Questions_before_the_content_is_there_have_harmless_answers()
    {
        var nothing = new STAGE_TABLE();

        Assert.False(nothing.has_infos);
        Assert.Equal(0, nothing.get_cash_needed_to_play_stage(STAGE_ID.C));
        // The neutral factor is 1, not 0, so that rewards multiplied by it keep their amount.
        Assert.Equal(1, nothing.get_stage_cash_scale_factor_from_level(30));
        Assert.Equal(GLOBAL.INVALID_INT, nothing.get_cash_needed_to_play_stage(STAGE_ID.INVALID));
    }

    [Fact]
    public void A_stage_is_found_by_its_listing() =>
        Assert.Equal("C", fiveStages.find_stage_content_for_listing_id("listings.stage_C")?.stage_id);
}
