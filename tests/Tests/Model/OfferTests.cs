/*
 * Checks the arithmetic behind a prowler's offers with one shared, read-only OFFER_MODEL. Its
 * tables are generated: 100 levels that rise in a straight line, seven star ranks and seven boosts
 * for red stars. The expected powers and ranges follow from these numbers, so a change to the
 * tables changes them as well. Rounding is static in OFFER_LOGIC and needs no model.
 */
using Kelvo.Model.Content;
using Kelvo.Model.Rules;

namespace Kelvo.Tests.Model;

public class OfferTests
{
    static readonly OFFER_MODEL model = new(
        new PROWLER_OFFERS_CONTENT
        {
            parameters =
            [
                new()
                {
                    offers = [new(1.4f, 0.8f, 0.85f), new(1, 1, 0.9f), new(0.4f, 0.7f, 0.85f)],
                },
            ],
            special_max_offer_chance = 0.1f,
            red_star_rank_offer_boost = [5, 10, 15, 20, 25, 30, 40],
        },
        new PROWLER_LEVELS_AND_STARS_CONTENT
        {
            levels =
            [
                .. Enumerable.Range(0, 100).Select(n => new PROWLER_LEVELS_AND_STARS_CONTENT.LEVEL
                {
                    min_middle_offer_multiplier = 1.5f + 0.010f * n,
                    max_middle_offer_multiplier = 2.1f + 0.014f * n,
                    max_offer_multiplier = 3.2f + 0.022f * n,
                }),
            ],
            star_ranks =
            [
                Stars(0.05f, 1), Stars(0.08f, 1.05f), Stars(0.11f, 1.1f), Stars(0.14f, 1.15f),
                Stars(0.17f, 1.2f), Stars(0.2f, 1.25f), Stars(0.25f, 1.35f),
            ],
        });

    static PROWLER_LEVELS_AND_STARS_CONTENT.STAR_RANK Stars(float specialChance, float highest) =>
        new() { special_offer_chance = specialChance, max_high_offer_multiplier = highest };

    /// <summary>
    /// Level 1 with one star and no red star is the base of 100. The boosts end at seven red stars,
    /// so 8 is out of range and counts like 0: 596 again, not more than 1636.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 100)]
    [InlineData(1, 2, 0, 111)]
    [InlineData(10, 2, 0, 132)]
    [InlineData(20, 3, 0, 176)]
    [InlineData(33, 5, 0, 273)]
    [InlineData(63, 7, 0, 596)]
    [InlineData(63, 7, 7, 1636)]
    [InlineData(63, 7, 8, 596)]
    public void Power_grows_with_levels_stars_and_red_stars(int level, int stars, int redStars, int power) =>
        Assert.Equal(power, model.get_prowler_power_value(level, stars, redStars));

    [Fact]
    public void Offers_rise_from_low_to_high()
    {
        var low = model.get_average_low_offer_multiplier(1, 1, 0);
        var middle = model.get_average_middle_offer_multiplier(1, 1, 0);
        var high = model.get_average_high_offer_multiplier(1, 1, 0);

        // 0.4 and 0.7 are the first two numbers of the third offer in the model, applied to the
        // middle offer rather than to the base.
        Assert.InRange(low, 0.4f * middle, 0.7f * middle);
        Assert.InRange(middle, 1.5f, 2.1f);
        Assert.InRange(high, middle, 3.2f);
    }

    /// <summary>
    /// The step grows with the amount: hundreds for 950, thousands for 1,250, ten thousands for
    /// 123,456. Halves go away from zero, so 125,000, or 12.5 steps, becomes 130,000 where rounding
    /// to even would give 120,000. Negative amounts mirror positive ones.
    /// </summary>
    [Theory]
    [InlineData(49, 0)]
    [InlineData(99, 100)]
    [InlineData(950, 1_000)]
    [InlineData(1_250, 1_000)]
    [InlineData(123_456, 120_000)]
    [InlineData(125_000, 130_000)]
    [InlineData(-950, -1_000)]
    public void Offers_are_round_amounts(long exact, long offered) =>
        Assert.Equal(offered, OFFER_LOGIC.get_rounded_offer_value(exact));
}
