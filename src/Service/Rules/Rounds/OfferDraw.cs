using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service.Content;
using static Kelvo.Model.Content.PROWLER_OFFERS_CONTENT.PARAMETERS;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>What a prowler offers for a win.</summary>
readonly record struct Offers(long Low, long Middle, long High);

/// <summary>The chance in one card. It can be valued at one level and again at another.</summary>
/// <param name="Special">All offers lie near their highest, more often with each star.</param>
/// <param name="Top">And of those, some are the highest there are.</param>
readonly record struct Luck(bool Special, bool Top, float Low, float Middle, float High);

/// <summary>Draws offers. They rise with the prowler's level and stars and with what a round costs on the stage.</summary>
sealed class OfferDraw(GameContent content, Random random)
{
    readonly PROWLER_OFFERS_CONTENT offers = content.The<PROWLER_OFFERS_CONTENT>();
    readonly PROWLER_LEVELS_AND_STARS_CONTENT levelsAndStars = content.The<PROWLER_LEVELS_AND_STARS_CONTENT>();
    readonly OFFER_MODEL model = new(content.The<PROWLER_OFFERS_CONTENT>(), content.The<PROWLER_LEVELS_AND_STARS_CONTENT>());

    public Luck Draw(int stars)
    {
        var special = random.NextSingle() < levelsAndStars.get_star_rank(stars).special_offer_chance;
        var top = special && random.NextSingle() < offers.special_max_offer_chance;
        return new Luck(special, top, random.NextSingle(), random.NextSingle(), random.NextSingle());
    }

    public Offers Value(Luck luck, int level, int stars, int redStars, long baseOffer)
    {
        var row = levelsAndStars.get_level(level);
        var rank = levelsAndStars.get_star_rank(stars);

        var middle = MiddleOf(luck, row);
        var high = HighOf(luck, middle, rank.max_high_offer_multiplier * row.max_offer_multiplier);
        middle = Math.Min(middle, rank.max_middle_high_ratio * high);
        return new Offers(Round(LowOf(luck, middle)), Round(middle), Round(high));

        long Round(float multiplier) =>
            OFFER_LOGIC.get_rounded_offer_value((long)(model.apply_red_star_boost(multiplier, redStars) * baseOffer));
    }

    float MiddleOf(Luck luck, PROWLER_LEVELS_AND_STARS_CONTENT.LEVEL row)
    {
        var limits = LimitsOf(OFFER_TYPE.MEDIUM);
        var highest = row.max_middle_offer_multiplier;
        return luck.Top ? highest
            : luck.Special ? Between(limits.special * highest, highest, luck.Middle)
            : Between(limits.low * row.min_middle_offer_multiplier, limits.high * highest, luck.Middle);
    }

    float HighOf(Luck luck, float middle, float highest)
    {
        var limits = LimitsOf(OFFER_TYPE.HIGH);
        return luck.Top ? highest
            : luck.Special ? Between(limits.special * highest, highest, luck.High)
            : Between(limits.low * middle, limits.high * highest, luck.High);
    }

    float LowOf(Luck luck, float middle)
    {
        var limits = LimitsOf(OFFER_TYPE.LOW);
        return middle * (luck.Top ? limits.special : luck.Special ? limits.high : Between(limits.low, limits.high, luck.Low));
    }

    OFFER_PARAMETERS LimitsOf(OFFER_TYPE type) => offers.get_parameters(0).get_offer_parameters(type);

    static float Between(float a, float b, float share) => a + share * (b - a);
}
