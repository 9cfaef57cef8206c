/*
 * Checks how amounts are shortened for display and how an item's text property is read as a
 * number. Each property text is read as int, as uint and with a default, so the cases show where
 * the three differ.
 */
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Model.Backend;

namespace Kelvo.Tests.Utilities;

public sealed class AmountAndPropertyTests
{
    /// <summary>
    /// The prefix goes before the sign, so -1,234 comes out as "+-1,234".
    /// </summary>
    [Theory]
    [InlineData(99_999, "99,999")]
    [InlineData(100_000, "100K")]
    [InlineData(1_234_567, "1.23M")]
    [InlineData(-1_234, "-1,234")]
    public void Amounts_are_shortened_from_100000_on(long amount, string text) =>
        Assert.Equal("+" + text, KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(amount, "+"));

    [Theory]
    [InlineData("7", true, 7, true, 7u)]
    [InlineData("-1", true, -1, false, GLOBAL.INVALID_UINT)]
    [InlineData("3000000000", false, GLOBAL.INVALID_INT, true, 3_000_000_000u)]
    [InlineData("", false, GLOBAL.INVALID_INT, false, GLOBAL.INVALID_UINT)]
    [InlineData(null, false, GLOBAL.INVALID_INT, false, GLOBAL.INVALID_UINT)]
    public void Numbers_among_an_items_texts_are_read_or_reported_missing(string? text, bool isInt, int asInt, bool isUint, uint asUint)
    {
        // Null leaves the property out and "" stores an empty text; both count as missing.
        var item = new InventoryItem(1, 0, text == null ? [] : new Dictionary<string, string> { ["level"] = text });

        // The tuple is evaluated from left to right, so the call fills signed before it is read.
        Assert.Equal((isInt, asInt), (KELVO_UTILITIES.get_value_from_item_key(item, "level", out int signed), signed));
        Assert.Equal((isUint, asUint), (KELVO_UTILITIES.get_value_from_item_key(item, "level", out uint unsigned), unsigned));
        // 3000000000 is above the int limit of 2,147,483,647 and thus gives the default, 5.
        Assert.Equal(isInt ? asInt : 5, KELVO_UTILITIES.get_int_from_property(item, "level", 5));
    }
}
