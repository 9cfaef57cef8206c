/*
 * Turns property texts of items and currencies into whole numbers. Each get_value_from_item_key
 * looks up the text, null if absent, and leaves the parsing to read, which tells success by its
 * result and fills in an invalid value otherwise. The methods with a default_value build on these
 * and put the caller's default in place of that invalid value.
 */
using System.Globalization;
using System.Numerics;

namespace Kelvo.Game;

/// <remarks>The numbers that the backend keeps as texts with items and currencies.</remarks>
public partial class KELVO_UTILITIES
{
    public static bool get_value_from_item_key(InventoryItem item, string key, out int value) =>
        read(item.Properties.GetValueOrDefault(key), GLOBAL.INVALID_INT, out value);

    public static bool get_value_from_item_key(InventoryItem item, string key, out uint value) =>
        read(item.Properties.GetValueOrDefault(key), GLOBAL.INVALID_UINT, out value);

    /// <remarks>Where there is no number, the value is that of the 32-bit form.</remarks>
    public static bool get_value_from_item_key(InventoryItem item, string key, out long value) =>
        read(item.Properties.GetValueOrDefault(key), GLOBAL.INVALID_INT, out value);

    /// <summary>
    /// The first property of that name decides; if its text is no number, later ones aren't tried.
    /// </summary>
    public static bool get_value_from_item_key(IReadOnlyList<CurrencyProperty> currency_properties, string key, out uint value) =>
        read(currency_properties.FirstOrDefault(property => property.Name == key)?.Value, GLOBAL.INVALID_UINT, out value);

    /// <summary>
    /// The type written after out picks the overload, and with it the range that is accepted.
    /// </summary>
    public static int get_int_from_property(InventoryItem item, string key, int default_value) =>
        get_value_from_item_key(item, key, out int value) ? value : default_value;

    public static uint get_uint_from_property(InventoryItem item, string key, uint default_value) =>
        get_value_from_item_key(item, key, out uint value) ? value : default_value;

    public static uint get_uint_from_currency_property(IReadOnlyList<CurrencyProperty> currency_properties, string key, uint default_value) =>
        get_value_from_item_key(currency_properties, key, out var value) ? value : default_value;

    /// <summary>
    /// Missing, malformed and out-of-range texts all fail alike: "12" gives 12, while "2.5",
    /// "1,000" or, for a uint, "-1" give invalid_value and false. Callers should go by the result,
    /// not by the number.
    /// </summary>
    static bool read<T>(string? text, T invalid_value, out T value) where T : IBinaryInteger<T>
    {
        // The invariant culture keeps the device's language settings from changing how a sign is
        // read.
        var has_value = T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number);
        value = has_value ? number! : invalid_value;
        return has_value;
    }
}
