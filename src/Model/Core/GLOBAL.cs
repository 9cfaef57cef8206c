namespace Kelvo.Model;

/// <summary>
/// The vocabulary that all code shares: named constants and plain operations on indices.
/// The game adds logging, assertions and the test for destroyed objects to this name.
/// </summary>
public static partial class GLOBAL
{
    public delegate void ZERO_ARGS_DELEGATE();

    public delegate void ASSERT_MESSAGE_GENERATED(string message);

    public enum AXIS_NAME
    {
        Horizontal = 0,
        Vertical = 1,
    }

    /// <summary>Whether this is a build for developers, with its tools and assertions.</summary>
    public static bool IS_DEVELOPMENT_BUILD =>
#if DEVELOPMENT_BUILD
        true;
#else
        false;
#endif

    public static int FINAL_INDEX(int value) => value - 1;

    public static int ORDINAL_TO_INDEX(int ordinal_value) => ordinal_value - 1;

    public static int INDEX_TO_ORDINAL(int index_value) => index_value + 1;

    public static T max<T>(T val1, T val2) where T : IComparable<T> => val1.CompareTo(val2) < 0 ? val2 : val1;
}
