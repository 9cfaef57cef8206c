/*
 * Works out the price and the amounts of the current listing and writes them to the labels.
 * update_price_label runs from base_cost through get_full_price, which subclasses override, to
 * cost, the figure that is_affordable compares with the player's balance. Both kinds of label
 * choose between short and full numbers in get_number_text. The multipliers and the divider must
 * be set before the labels are updated, as nothing here watches them.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What the listing gives, and what it costs.</remarks>
public partial class PURCHASE_LISTING_BUTTON
{
    const long LARGEST_NUMBER_IN_FULL = GLOBAL.ONE_HUNDRED_THOUSAND - 1;

    public Label? cost_label;
    public STABLE_ENUM<DISPLAY_TYPE> display_type = DISPLAY_TYPE.DIVIDED_WITH_SUFFIX;
    public string price_prefix = "Play <sprite=0>";

    /// <summary>{0}: the full price, {1}: what is left of it.</summary>
    public string discount_price_format =
        "Play <voffset=6><color=#808080><size=75%><s><sprite=16> {0}  </s></size></color></voffset><sprite=2> {1}";

    /// <summary>One for each currency that the listing gives, or none.</summary>
    public Label[] amount_labels = [];

    /// <summary>The currency's picture stands before the amount, unless something else does.</summary>
    public bool add_prefix_to_amounts = true;
    public string amount_prefix = "";

    protected int cost_multiplier = 1;
    protected int cost_divider = 1;
    protected int amount_multiplier = 1;

    /// <summary>The listing's own price, and what is really charged.</summary>
    protected long base_cost;
    protected long cost;

    public enum DISPLAY_TYPE
    {
        DIVIDED_WITH_SUFFIX = 0,
        FULL_WITH_SEPARATORS = 1,
        DIVIDED_WITH_COMMAS_AND_SUFFIX = 3,
    }

    public void set_amount_labels(Label[] new_amount_labels) => amount_labels = new_amount_labels;

    public void update_amount_labels()
    {
        // Pairs by position and stops at the shorter list: a surplus label keeps its old text, a
        // surplus currency is not shown. Without a listing no label changes.
        foreach (var (label, obtained) in amount_labels.Zip(listing_content?.offer.obtainCurrency ?? []))
        {
            // Widened before multiplying, so that a large amount times its multiplier doesn't
            // overflow an int.
            var amount = (long)obtained.amount * amount_multiplier;
            var prefix = add_prefix_to_amounts && amount_prefix == "" ? CURRENCIES.get_currency_sprite(obtained.symbol.Id) : amount_prefix;
            label.Text = prefix + get_number_text(amount, BASE_UTILITIES.get_divided_amount_with_commas_and_suffix(amount, decimal_places: 2));
        }
    }

    public void update_price_label()
    {
        base_cost = listing_content?.price.amount ?? 0;
        // base_cost has to be set by now, because get_full_price reads it.
        var full_price = get_full_price();
        // Whole-number division rounds down: 25 with a divider of 2 costs 12. A divider of 0
        // counts as 1.
        cost = full_price / Math.Max(1, cost_divider);

        if (cost_divider <= 1)
            show_price(cost);
        else
            cost_label?.Text = string.Format(discount_price_format, get_price_text(full_price), get_price_text(cost));
    }

    /// <summary>
    /// Changes only the text; cost, and so what counts as affordable, stays as it was.
    /// </summary>
    public void show_price(long price) => cost_label?.Text = price_prefix + get_price_text(price);

    /// <summary>Before a discount.</summary>
    protected virtual long get_full_price() => base_cost * cost_multiplier;

    string get_price_text(long price) => get_number_text(price, BASE_UTILITIES.get_amount_with_decimals_and_suffix(price).ToString());

    /// <summary>
    /// With DIVIDED_WITH_COMMAS_AND_SUFFIX, 99,999 is written in full and 100,000 takes the short
    /// text.
    /// </summary>
    string get_number_text(long number, string short_text) => display_type.as_enum switch
    {
        DISPLAY_TYPE.DIVIDED_WITH_SUFFIX => short_text,
        DISPLAY_TYPE.DIVIDED_WITH_COMMAS_AND_SUFFIX when number > LARGEST_NUMBER_IN_FULL => short_text,
        _ => BASE_UTILITIES.get_string_with_thousand_separators(number),
    };
}
