/*
 * Lets a cheat overrule whether the prowler knows the answer. set_new_question calls obey_cheat
 * after its own draw but before it decides on passing, doubt and times, so those follow the forced
 * result.
 */
namespace Kelvo.Game;

/// <remarks>Developers decide whether it knows the answer.</remarks>
public partial class PROWLER
{
    static readonly SHARED<FORCE_PROWLER_ANSWER> cheat_force_prowler_answer = new();

    public enum FORCE_PROWLER_ANSWER
    {
        OFF,
        CORRECT,
        WRONG,
    }

    /// <summary>From the next question on.</summary>
    public static void force_prowler()
    {
        var answer = cheat_force_prowler_answer.value;
        CHEAT_MANAGER.next_enum(ref answer);
        cheat_force_prowler_answer.value = answer;
    }

    public static string force_prowler_state() => $"Force Prowler: {cheat_force_prowler_answer.value}";

    void obey_cheat()
    {
        if (!CHEAT_MANAGER.cheats_enabled || cheat_force_prowler_answer.value == FORCE_PROWLER_ANSWER.OFF)
            return;

        // WRONG gives false here and true below; CORRECT the reverse, even against what the caller
        // forced.
        knows_the_answer = cheat_force_prowler_answer.value == FORCE_PROWLER_ANSWER.CORRECT;
        forcing_wrong_answer = !knows_the_answer;
    }

    /// <summary>
    /// The percentage ignores the cheat, so 40% can stand beside "knows it".
    /// </summary>
    void describe_decision(string[] question) => KELVO_CHEAT_MANAGER.active?.prowler_probabilities =
        $"Right with {get_chance_of_right_answer(question):P0}: {(knows_the_answer ? "knows it" : should_pass ? "passes" : "guesses")}{(unsure ? ", unsure" : "")}";
}
