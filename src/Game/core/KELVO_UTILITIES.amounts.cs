namespace Kelvo.Game;

public partial class KELVO_UTILITIES
{
    /// <summary>All digits of a small number, the short form of a large one: "99,999", "1.23M".</summary>
    public static string get_number_with_commas_and_suffix_if_min_value_or_more(long number, long min_value_for_suffix, string prefix) =>
        prefix + (number < min_value_for_suffix
            ? get_number_string_with_delimiter(to_string(number), GLOBAL.COMMA_STRING, GLOBAL.DOT_STRING)
            : get_divided_amount_with_commas_and_suffix(number, decimal_places: 2));

    public static string get_number_with_commas_and_suffix_if_100k_or_more(long number, string prefix = "") =>
        get_number_with_commas_and_suffix_if_min_value_or_more(number, GLOBAL.ONE_HUNDRED_THOUSAND, prefix);
}
