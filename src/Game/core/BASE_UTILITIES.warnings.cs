namespace Kelvo.Game;

/// <summary>Error lines for values that a switch has no case for, and for what this game leaves out.</summary>
public static class BASE_UTILITIES_WARNINGS
{
    static readonly SHARED<HashSet<string>> already_warned = new(() => []);

    extension(BASE_UTILITIES)
    {
        public static void UNHANDLED<T>(T enum_value) where T : struct, Enum =>
            GLOBAL.DEBUG_ERROR($"Unhandled case {typeof(T).FullName}.{enum_value}");

        public static R UNHANDLED<T, R>(T enum_value, R @default) where T : struct, Enum
        {
            BASE_UTILITIES.UNHANDLED(enum_value);
            return @default;
        }

        public static R UNHANDLED<R>(string value, R @default)
        {
            GLOBAL.DEBUG_ERROR($"Unhandled case {value}");
            return @default;
        }

        /// <summary>Tells developers once for each method.</summary>
        public static void WARN_NOT_IMPLEMENTED(string class_name, string method)
        {
            if (already_warned.value.Add($"{class_name}.{method}"))
                GLOBAL.DEBUG_WARN($"{class_name}.{method} is not implemented");
        }
    }
}
