namespace Kelvo.Model.Rules;

public static class OFFER_LOGIC
{
    const long LARGEST_SMALL_OFFER = 999;
    const int MAX_LEADING_NON_ZERO_DIGITS = 2;

    /// <summary>Offers are round amounts: 123456 becomes 120000.</summary>
    public static long get_rounded_offer_value(long value)
    {
        var multiple = Math.Abs(value) <= LARGEST_SMALL_OFFER ? GLOBAL.ONE_HUNDRED : GLOBAL.ONE_THOUSAND;
        return BASE_UTILITIES.get_value_rounded_to_max_leading_non_zero_digits(
            BASE_UTILITIES.round_to_nearest(value, multiple), MAX_LEADING_NON_ZERO_DIGITS);
    }

    /// <summary>The experience or the coins that come with an offer. They grow with the stage.</summary>
    public static long get_gift_value(int value_on_first_stage, float reward_multiplier) => (long)MathF.Round(value_on_first_stage * reward_multiplier);
}
