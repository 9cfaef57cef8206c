/*
 * Leads every form of assertion to check, which hands the condition back and, in a development
 * build, reports a false one to the log and then to the subscribers. The Conditional methods
 * return nothing and vanish from callers compiled without the symbol; those ending in ELSE_ASSERT
 * return a bool to branch on, so they run in every build.
 */
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using static Kelvo.Model.GLOBAL;

namespace Kelvo.Game;

/// <summary>
/// What the code takes for granted. A developer's build reports where that fails, a player's build is silent; both go on.
/// </summary>
public static class GLOBAL_ASSERTIONS
{
    /// <summary>
    /// Held through SHARED, so subscribers belong to the running game and don't carry over into the
    /// next.
    /// </summary>
    static readonly SHARED<ASSERT_MESSAGE_GENERATED?> message_generated = new();

    extension(GLOBAL)
    {
        /// <summary>Subscribe with += to hear of failed assertions.</summary>
        public static ASSERT_MESSAGE_GENERATED? assert_message_generated
        {
            get => message_generated.value;
            set => message_generated.value = value;
        }

        // Where the symbol is missing, the argument isn't evaluated either, so a condition must
        // not do work that the game relies on.
        [Conditional(ASSERTIONS_CONDITIONAL_DEFINE_NAME)]
        public static void ASSERT(bool condition) => check(condition, "Assert triggered");

        /// <summary>For paths that must not be reached.</summary>
        [Conditional(ASSERTIONS_CONDITIONAL_DEFINE_NAME)]
        public static void ASSERT_MESSAGE(string message) => check(false, message);

        [Conditional(ASSERTIONS_CONDITIONAL_DEFINE_NAME)]
        public static void ASSERT_MESSAGE(bool condition, string message) => check(condition, message);

        [Conditional(ASSERTIONS_CONDITIONAL_DEFINE_NAME)]
        public static void ASSERT_MESSAGE(string format, params object?[] args) => check(false, format, args);

        [Conditional(ASSERTIONS_CONDITIONAL_DEFINE_NAME)]
        public static void ASSERT_MESSAGE(bool condition, string format, params object?[] args) => check(condition, format, args);

        [Conditional(ASSERTIONS_CONDITIONAL_DEFINE_NAME)]
        public static void ASSERT_PTR_IS_VALID(object? reference, string message) => check(GLOBAL.PTR_IS_VALID(reference), message);

        public static bool EXPRESSION_IS_VALID_ELSE_ASSERT(bool expression_result, string message) =>
            check(expression_result, message);

        // True means that the expectation held: an expression that is false returns true and
        // reports nothing.
        public static bool EXPRESSION_IS_NOT_VALID_ELSE_ASSERT(bool expression_result, string message) =>
            check(!expression_result, message);

        public static bool PTR_IS_VALID_ELSE_ASSERT([NotNullWhen(true)] object? pointer, string message) =>
            check(GLOBAL.PTR_IS_VALID(pointer), message);

        // A destroyed engine object also gives true here although the reference isn't null; only a
        // false result promises an object.
        public static bool PTR_IS_NOT_VALID_ELSE_ASSERT([NotNullWhen(false)] object? pointer, string message) =>
            check(!GLOBAL.PTR_IS_VALID(pointer), message);
    }

    static bool check(bool condition, string format, params ReadOnlySpan<object?> args)
    {
        if (!condition && GLOBAL.IS_DEVELOPMENT_BUILD)
        {
            // Without arguments the text is taken as it stands, so braces in a plain message don't
            // upset string.Format.
            var message = args.IsEmpty ? format : string.Format(format, args);
            // The trace leaves out leading frames of classes whose names start with GLOBAL, this
            // one included, so its first line is the code that asserted. Renaming this class would
            // make that line point here.
            ENGINE.world.Log.Error($"Assertion failed: {message} {GLOBAL.get_stack_trace().Split('\n')[0].Trim()}");
            // Subscribers run at once on the asserting call, and an exception from one would reach
            // that caller.
            message_generated.value?.Invoke(message);
        }

        return condition;
    }
}
