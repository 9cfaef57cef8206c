namespace Kelvo.Game;

public static partial class ARRAY
{
    /// <summary>
    /// Mixes the elements from <paramref name="first"/> on. Each is swapped with any of them, so not every order is
    /// equally likely; players know the game this way.
    /// </summary>
    public static void shuffle<T>(IList<T> list, int first, int length)
    {
        for (var i = first; i < first + length; i++)
        {
            var other = first + BASE_UTILITIES.get_random_index(length);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>
    /// Any element. With exclusions, even an empty list of them, each different element that remains is equally likely,
    /// however often it occurs.
    /// </summary>
    public static T get_random_item<T>(IReadOnlyList<T> arr, IEnumerable<T>? without = null)
    {
        if (without != null)
            arr = [.. arr.Except(without)];

        return arr[BASE_UTILITIES.get_random_index(arr.Count)];
    }
}
