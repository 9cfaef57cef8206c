using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Kelvo.Game;

/// <summary>Where the code runs just now, for developers.</summary>
public static class GLOBAL_CALLERS
{
    extension(GLOBAL)
    {
        /// <param name="parent_index">0 for the method that asks, 1 for the one that has called it, and so on.</param>
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static string get_calling_method_name(int parent_index) => new StackFrame(parent_index + 1).GetMethod()?.Name ?? "";

        /// <summary>A line for each call, the latest first, without those within GLOBAL.</summary>
        public static string get_stack_trace() =>
            new StackTrace(new StackTrace(fNeedFileInfo: true).GetFrames().SkipWhile(is_of_global)).ToString();
    }

    static bool is_of_global(StackFrame frame) =>
        frame.GetMethod()?.DeclaringType?.Name.StartsWith(nameof(GLOBAL), StringComparison.Ordinal) == true;
}
