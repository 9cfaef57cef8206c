/*
 * Reads a prowler's level, stars and shootout state from the text properties of its inventory
 * item. Each getter goes through a typed reader down to find_property, which looks the item up
 * again on every read, so two reads in a row can differ if the inventory changed between them. The
 * public static getters need only an id and no instance.
 */
using System.Globalization;

namespace Kelvo.Game;

/// <summary>A prowler that the player owns. It keeps nothing but its id, so whatever it tells is as new as the inventory.</summary>
public class COLLECTED_PROWLER(string prowler_id)
{
    public string id => prowler_id;

    public int level => get_int_property_value(id, PROWLER_CONTENT.LEVEL_KEY);
    public int stars => get_prowler_stars(id);

    /// <summary>Stars that were turned red, out of <see cref="empty_red_stars"/> that can be.</summary>
    public int red_stars => get_int_property_value(id, PROWLER_CONTENT.RED_STARS_KEY);
    public int empty_red_stars => get_int_property_value(id, PROWLER_CONTENT.EMPTY_RED_STARS_KEY);
    /// <summary>
    /// Both limits must lie above the red stars: with 3 stars and 5 empty red stars, 2 red stars
    /// give true and 3 give false.
    /// </summary>
    public bool can_promote => red_stars < empty_red_stars && red_stars < stars;

    public bool challenged => get_prowler_challenged_flag(id);
    public long oqs_reset_epoch => get_oqs_reset_epoch(id);

    /// <summary>On its day it is asked once.</summary>
    public bool can_be_challenged => oqs_reset_epoch < UTILITIES.get_real_world_epoch();

    public static int get_prowler_stars(string id) => get_int_property_value(id, PROWLER_CONTENT.STARS_KEY);

    public static bool get_prowler_challenged_flag(string id) => get_bool_property_value(id, PROWLER_CONTENT.OQS_CHALLENGED_KEY);

    public static long get_oqs_reset_epoch(string id) => get_long_property_value(id, PROWLER_CONTENT.OQS_RESET_EPOCH_KEY);

    public static string get_prowler_active_subject(string id) => get_string_property_value(id, PROWLER_CONTENT.OQS_ACTIVE_SUBJECT_KEY);

    public static string[] get_prowler_used_subject(string id) =>
    [
        get_string_property_value(id, PROWLER_CONTENT.OQS_LAST_USED_SUBJECT_0_KEY),
        get_string_property_value(id, PROWLER_CONTENT.OQS_LAST_USED_SUBJECT_1_KEY),
    ];

    static int get_int_property_value(string id, string key)
    {
        // A missing property is a plain 0, while text that is no integer trips the assertion and
        // gives INVALID_INT.
        if (find_property(id, key) is not { } text)
            return 0;

        var is_number = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value);
        GLOBAL.ASSERT_MESSAGE(is_number, $"Invalid int property '{key}', value: '{text}'");
        return is_number ? value : GLOBAL.INVALID_INT;
    }

    static bool get_bool_property_value(string id, string key) => get_long_property_value(id, key) > 0;

    /// <summary>
    /// TryParse fails on null too, so missing and unreadable text both give 0, without a report.
    /// The flags build on this: "1" is true, but "true" is false.
    /// </summary>
    static long get_long_property_value(string id, string key) =>
        long.TryParse(find_property(id, key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    static string get_string_property_value(string id, string key) => find_property(id, key) ?? "";

    static string? find_property(string id, string key) =>
        BACKEND_MANAGER.get().inventory_view?.Items.GetValueOrDefault(id)?.FirstOrDefault()?.Properties.GetValueOrDefault(key);
}
