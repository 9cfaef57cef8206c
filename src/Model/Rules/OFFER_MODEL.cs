/*
 * Computes expected offers directly from the content's limits, without drawing any. The middle
 * offer comes first and feeds the high and low ones; each of the three blends a normal and a
 * special average by the star rank's chance of a special offer, then adds the red star boost last.
 * Power compares the high average with that of a level 1 prowler with one star.
 */
using Kelvo.Model.Content;
using static Kelvo.Model.Content.PROWLER_OFFERS_CONTENT.PARAMETERS;

namespace Kelvo.Model.Rules;

/// <summary>
/// What a prowler of some level and stars offers on average, as multiples of the stage's base offer, and the power
/// that follows from it. Offers are drawn evenly between two limits; some are special and lie near the top, more of them with
/// each star.
/// </summary>
public class OFFER_MODEL(PROWLER_OFFERS_CONTENT offers, PROWLER_LEVELS_AND_STARS_CONTENT levels_and_stars)
{
    const float HUNDRED_PERCENT = 100;

    public float get_average_middle_offer_multiplier(int level, int star_rank, int red_star_rank)
    {
        var row = levels_and_stars.get_level(level);
        var offer = get_offer_parameters(OFFER_TYPE.MEDIUM);

        var normal = middle_of(offer.low * row.min_middle_offer_multiplier, offer.high * row.max_middle_offer_multiplier);
        // A special offer usually lies between special × max and max, and sometimes is max itself.
        // With special 0.8, max 2 and a chance of 0.1, that is 0.9 × 1.8 + 0.1 × 2 = 1.82.
        var special = mix(
            middle_of(offer.special * row.max_middle_offer_multiplier, row.max_middle_offer_multiplier),
            row.max_middle_offer_multiplier,
            offers.special_max_offer_chance);
        return get_average(normal, special, star_rank, red_star_rank);
    }

    public float get_average_high_offer_multiplier(int level, int star_rank, int red_star_rank)
    {
        var highest = levels_and_stars.get_star_rank(star_rank).max_high_offer_multiplier
            * levels_and_stars.get_level(level).max_offer_multiplier;
        // Red star rank 0 keeps the boost out of the middle offer; get_average adds it at the end,
        // and the real rank here would boost that part twice.
        var middle = get_average_middle_offer_multiplier(level, star_rank, 0);
        var offer = get_offer_parameters(OFFER_TYPE.HIGH);

        var normal = middle_of(offer.low * middle, offer.high * highest);
        var special = mix(middle_of(offer.special * highest, highest), highest, offers.special_max_offer_chance);
        return get_average(normal, special, star_rank, red_star_rank);
    }

    public float get_average_low_offer_multiplier(int level, int star_rank, int red_star_rank)
    {
        var middle = get_average_middle_offer_multiplier(level, star_rank, 0);
        var offer = get_offer_parameters(OFFER_TYPE.LOW);

        var normal = middle_of(offer.high * middle, offer.low * middle);
        // The usual special offer is a single point here, the high limit, and not the middle of a
        // range as in the other two methods.
        var special = mix(offer.high * middle, offer.special * middle, offers.special_max_offer_chance);
        return get_average(normal, special, star_rank, red_star_rank);
    }

    /// <summary>A new prowler of one star has 100, and one whose high offers are twice as good has 800.</summary>
    public int get_prowler_power_value(int level, int star_rank, int red_star_rank)
    {
        var ratio = get_average_high_offer_multiplier(level, star_rank, red_star_rank)
            / get_average_high_offer_multiplier(1, 1, 0);
        // The cube turns a ratio of 2 into 100 × 8 = 800. A reference average of 0 makes the ratio
        // infinite or NaN, which has no meaningful int value, hence INVALID_INT.
        var power = HUNDRED_PERCENT * Math.Pow(ratio, 3);
        return double.IsFinite(power) ? (int)Math.Round(power) : GLOBAL.INVALID_INT;
    }

    /// <summary>
    /// Boosts are percentages to add, with rank 1 at index 0: a boost of 25 turns 2 into 2.5. Ranks
    /// below 1 or beyond the list leave the value as it is.
    /// </summary>
    public float apply_red_star_boost(float value, int red_star_rank)
    {
        var boosts = offers.red_star_rank_offer_boost;
        return red_star_rank >= 1 && red_star_rank <= boosts.Length
            ? boosts[red_star_rank - 1] * value / HUNDRED_PERCENT + value
            : value;
    }

    float get_average(float normal, float special, int star_rank, int red_star_rank) =>
        apply_red_star_boost(
            mix(normal, special, levels_and_stars.get_star_rank(star_rank).special_offer_chance), red_star_rank);

    OFFER_PARAMETERS get_offer_parameters(OFFER_TYPE offer_type) =>
        offers.get_parameters(0).get_offer_parameters(offer_type);

    static float middle_of(float a, float b) => 0.5f * a + 0.5f * b;

    static float mix(float usual, float rare, float chance_of_rare) => (1 - chance_of_rare) * usual + chance_of_rare * rare;
}
