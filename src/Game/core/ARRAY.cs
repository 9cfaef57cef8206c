using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Game;

/// <summary>
/// Operations on arrays of exactly as many elements as are in use. What changes the length makes a new array, so
/// whoever still holds the old one goes on seeing it as it was. A missing array counts as an empty one.
/// </summary>
public static partial class ARRAY
{
    public static void resize<T>([NotNull] ref T[]? arr, int new_size) => Array.Resize(ref arr, new_size);

    public static void create_empty<T>([NotNull] ref T[]? arr)
    {
        if (GLOBAL.PTR_IS_NOT_VALID_ELSE_ASSERT(arr, "Trying to create an empty array on a valid pointer?"))
            arr = [];
    }

    public static void create_empty<T>([NotNull] ref T[]? arr, T initialiser, int size)
    {
        create_empty(ref arr);
        arr = [.. arr, .. Enumerable.Repeat(initialiser, size)];
    }

    public static void create_or_empty<T>([NotNull] ref T[]? arr) => arr = [];

    public static void create_and_clone<T>([NotNull] ref T[]? arr, T[]? src) => arr = [.. src ?? []];

    public static T[] create_with<T>(T item) => [item];

    /// <summary>The numbers from first to last; no array when the last lies below the first.</summary>
    public static int[]? create_with_indices(int first_index, int last_index) =>
        last_index < first_index ? null : [.. Enumerable.Range(first_index, last_index - first_index + 1)];

    public static void remove_all_objects_from<T>([NotNull] ref T[]? arr) => arr = [];

    public static void fill_with<T>([NotNull] ref T[]? arr, int size, T object_to_add) =>
        arr = [.. Enumerable.Repeat(object_to_add, size)];

    public static void add_to<T>([NotNull] ref T[]? arr, T object_to_add) => arr = [.. arr ?? [], object_to_add];

    public static void add_to<T>([NotNull] ref T[]? arr, T[]? other_arr) => arr = [.. arr ?? [], .. other_arr ?? []];

    /// <summary>Appends: what the destination holds already stays.</summary>
    public static void copy<T>([NotNull] ref T[]? dest_arr, T[]? src_arr)
    {
        GLOBAL.ASSERT_MESSAGE(dest_arr != null && src_arr != null, "Both source and destination arrays must be valid to make a copy!");
        add_to(ref dest_arr, src_arr);
    }

    public static void replace_with<T>(ref T[] arr, T new_object, int at_index)
    {
        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(at_index < arr.Length, "Unexpected false expression?"))
            arr[at_index] = new_object;
    }

    public static void replace_with<T>(ref T[] dest, T[]? source)
    {
        if (source != null)
            dest = [.. source];
    }

    /// <summary>The index may lie between 0 and the length, which appends.</summary>
    public static void insert_in<T>([NotNull] ref T[]? arr, T object_to_add, int at_index)
    {
        arr ??= [];
        GLOBAL.ASSERT_MESSAGE(at_index >= 0, "Invalid at_index to insert object: minimum is FIRST_INDEX");
        GLOBAL.ASSERT_MESSAGE(at_index <= arr.Length, $"Invalid at_index to insert object: maximum is {arr.Length}");
        arr = [.. arr[..at_index], object_to_add, .. arr[at_index..]];
    }

    /// <summary>An index at or past the end removes nothing.</summary>
    public static void remove_from_index<T>(ref T[] arr, int object_to_remove_index)
    {
        if (object_to_remove_index < arr.Length)
            arr = [.. arr[..object_to_remove_index], .. arr[(object_to_remove_index + 1)..]];
    }

    public static void remove_from<T>(ref T[] arr, T object_to_remove)
    {
        if (Array.IndexOf(arr, object_to_remove) is >= 0 and var index)
            remove_from_index(ref arr, index);
    }

    /// <summary>Removes one element for each element of the other array.</summary>
    public static void remove_from<T>(ref T[] arr, T[] other_arr)
    {
        foreach (var object_to_remove in other_arr)
            remove_from(ref arr, object_to_remove);
    }

    public static void remove_all_appearances_from<T>(ref T[] arr, T object_to_remove) =>
        arr = Array.FindAll(arr, element => !EqualityComparer<T>.Default.Equals(element, object_to_remove));

    public static void reverse<T>(ref T[] arr) => arr = [.. Enumerable.Reverse(arr)];

    public static void sort_alphabetically(string[] arr) => Array.Sort(arr, StringComparer.CurrentCulture);
}
