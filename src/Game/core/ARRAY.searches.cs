/*
 * Searches and compares arrays without changing them. The index searches first pass through
 * can_search, which asserts that array and item are valid, and then give GLOBAL.INVALID_INDEX or
 * an empty array when there is nothing to report. Floats have their own versions because they are
 * matched by BASE_UTILITIES.effectively_equals instead of exact equality.
 */
using System.Diagnostics;

namespace Kelvo.Game;

public static partial class ARRAY
{
    const string MISSING = "Unexpected invalid pointer?";

    /// <summary>
    /// Unlike the index searches this does not go through can_search: a null array throws, and a
    /// null item can be found.
    /// </summary>
    public static bool contains<T>(T[] arr, T object_to_check) => Array.IndexOf(arr, object_to_check) >= 0;

    public static bool contains_float(float[] arr, float value) => Array.Exists(arr, equals(value));

    /// <summary>Nobody looks for an object that is gone: a missing or destroyed item is never found.</summary>
    public static int get_index_of_item<T>(T[]? array, T item) =>
        can_search(array, item) ? index_or_invalid(Array.IndexOf(array!, item)) : GLOBAL.INVALID_INDEX;

    public static int get_last_index_of_item<T>(T[]? array, T item) =>
        can_search(array, item) ? index_or_invalid(Array.LastIndexOf(array!, item)) : GLOBAL.INVALID_INDEX;

    /// <summary>
    /// Uses the default equality, as Array.IndexOf does, so the first index here agrees with
    /// get_index_of_item.
    /// </summary>
    public static int[] get_indices_of_item<T>(T[]? array, T item) =>
        can_search(array, item) ? indices_where(array!, element => EqualityComparer<T>.Default.Equals(element, item)) : [];

    public static int get_num_appearances_of<T>(T[]? array, T item) => get_indices_of_item(array, item).Length;

    public static int get_index_of_float(float[]? array, float value) =>
        can_search(array, value) ? index_or_invalid(Array.FindIndex(array!, equals(value))) : GLOBAL.INVALID_INDEX;

    public static int get_last_index_of_float(float[]? array, float value) =>
        can_search(array, value) ? index_or_invalid(Array.FindLastIndex(array!, equals(value))) : GLOBAL.INVALID_INDEX;

    public static int[] get_indices_of_float(float[]? array, float value) =>
        can_search(array, value) ? indices_where(array!, equals(value)) : [];

    /// <summary>
    /// Compares the count of different elements with the length: [1, 2, 2] has 2 of 3, so it is
    /// true. A null array asserts and gives false.
    /// </summary>
    public static bool contains_any_duplicated_item<T>(T[]? arr) =>
        GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(arr != null, "Unexpected false expression?")
        && arr!.Distinct().Count() < arr!.Length;

    /// <summary>
    /// Order and length matter, and floats are compared exactly here.
    /// </summary>
    public static bool are_equal<T>(T[] array_a, T[] array_b) => array_a.SequenceEqual(array_b);

    public static T get_last_item<T>(T[] arr)
    {
        // Callers must rule out an empty array, as arr[^1] has nothing to return there and throws.
        GLOBAL.ASSERT_MESSAGE(arr.Length > 0, "Trying to get last_object on empty array?");
        return arr[^1];
    }

    public static bool is_empty<T>(IReadOnlyCollection<T> arr) => arr.Count == 0;

    public static bool is_not_empty<T>(IReadOnlyCollection<T> arr) => arr.Count != 0;

    /// <summary>
    /// Where the symbol is not defined, calls are left out together with the evaluation of their
    /// arguments, so these must not have effects that the game needs.
    /// </summary>
    [Conditional(GLOBAL.DEBUG_PRINT_CONDITIONAL_DEFINE_NAME)]
    public static void print<T>(T[] arr, string array_name) =>
        GLOBAL.DEBUG_PRINT($"{array_name} - [ {string.Join(", ", arr.Select(element => element?.ToString() ?? "null"))} ]");

    static bool can_search<T>(T[]? array, T item) =>
        GLOBAL.PTR_IS_VALID_ELSE_ASSERT(array, MISSING) && GLOBAL.PTR_IS_VALID_ELSE_ASSERT(item, MISSING);

    /// <summary>
    /// Translates the negative result of the Array methods, so that callers need to compare with
    /// one constant only.
    /// </summary>
    static int index_or_invalid(int index) => index < 0 ? GLOBAL.INVALID_INDEX : index;

    /// <summary>
    /// Indices come in ascending order: looking for 5 in [5, 7, 5] gives [0, 2].
    /// </summary>
    static int[] indices_where<T>(T[] array, Predicate<T> matches) =>
        [.. Enumerable.Range(0, array.Length).Where(index => matches(array[index]))];

    static Predicate<float> equals(float value) => element => BASE_UTILITIES.effectively_equals(element, value);
}
