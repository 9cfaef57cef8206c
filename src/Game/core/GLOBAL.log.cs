using System.Diagnostics;

namespace Kelvo.Game;

public static class GLOBAL_LOG
{
    extension(GLOBAL)
    {
        public static void log_without_stack_trace(LogLevel log_type, string message) => ENGINE.world.Log.Write(log_type, message);

        /// <summary>Something is wrong and play goes on: an unknown value, data that can't be read.</summary>
        public static void DEBUG_ERROR(string message) => ENGINE.world.Log.Error(message);

        public static void ERROR_PRINT(string message) => ENGINE.world.Log.Error(message);

        public static void WARN_PRINT(string message) => ENGINE.world.Log.Warning(message);

        public static void INFO_PRINT(string message) => ENGINE.world.Log.Information(message);

        // Where the switch is not set, the compiler leaves out these calls and all that their messages would cost.

        [Conditional(GLOBAL.DEBUG_PRINT_CONDITIONAL_DEFINE_NAME)]
        public static void DEBUG_WARN(string message) => ENGINE.world.Log.Warning(message);

        [Conditional(GLOBAL.DEBUG_PRINT_CONDITIONAL_DEFINE_NAME)]
        public static void DEBUG_PRINT(string message) => ENGINE.world.Log.Information(message);

        [Conditional(GLOBAL.DEBUG_PRINT_CONDITIONAL_DEFINE_NAME)]
        public static void DEBUG_PRINT_LONG_MESSAGE(string message, int max_line_length)
        {
            foreach (var line in message.Chunk(max_line_length))
                ENGINE.world.Log.Information(new string(line));
        }
    }
}
