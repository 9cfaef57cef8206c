/*
 * Builds the parameters for the reports of a round's start and end. get_end_parameters joins the
 * counters and times of the round with the pushback entries handed in and with entries that are
 * the same for all rounds. The two chase methods call it with what get_pushbacks reads from
 * GAMEPLAY_DATA, and differ in the reason they give.
 */
namespace Kelvo.Game;

/// <remarks>The reports of the rounds have the same entries, also those that a round has nothing to say about.</remarks>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    /// <summary>Stands for a reward that there was none of.</summary>
    protected const int ANALYTICS_NA_INT = GLOBAL.INVALID_INT;

    protected static Dictionary<string, object> get_start_parameters(string mode) => new()
    {
        ["mode"] = mode,
        ["prowlerName"] = "",
        ["playerLevel"] = KELVO_SAVE_MANAGER.get().player_level,
        ["prowlerLevel"] = 0,
        ["offerTypeChosen"] = "",
        ["cashOffer"] = 0,
        ["roundCost"] = GAMEPLAY_DATA.get().game_cost,
        ["stage"] = STAGE_DATA.get_current_stage().ToString(),
        ["fastMode"] = false,
        ["activeEvents"] = 0,
        ["eventName01"] = "",
        ["eventName02"] = "",
        ["eventName03"] = "",
        ["eventName04"] = "",
        ["eventName05"] = "",
        ["eventName06"] = "",
    };

    /// <param name="pushbacks">What the round says about them; all rounds say the rest.</param>
    protected Dictionary<string, object> get_end_parameters(
        string mode, string reason, long cash_reward, bool is_fast, Dictionary<string, object> pushbacks)
    {
        // Both play times need end_game_time, which log_round_end sets before it asks for the
        // parameters. The reward is capped before the cast: 3,000,000,000 is reported as
        // 2,147,483,647 instead of wrapping to a negative number.
        var parameters = new Dictionary<string, object>
        {
            ["mode"] = mode,
            ["playTimeTotal"] = get_total_game_time(),
            ["totalTimeSpent"] = get_total_game_time(),
            ["roundFinishedReason"] = reason,
            ["cashReward"] = (int)Math.Min(cash_reward, int.MaxValue),
            ["lostPoints"] = total_incorrect_answers,
            ["succeededQuestions"] = total_correct_answers,
            ["avgTimePerQuestion"] = get_avg_time_per_question(),
            ["skippedQuestions"] = total_passed_answers,
        };

        // Add throws on a name that is already there, so the pushbacks must not repeat an entry
        // from above.
        foreach (var (name, value) in pushbacks)
            parameters.Add(name, value);

        // This copy is filled through the indexer, so an entry below silently replaces one of the
        // same name from the pushbacks.
        return new(parameters)
        {
            ["prowlerXPReward"] = 0,
            ["goldReward"] = 0,
            ["countryCaseCoinReward"] = 0,
            ["premiumCaseCoinsReward"] = 0,
            ["playerXPReward"] = 0,
            ["headStartPurchased"] = (int)GAMEPLAY_DATA.headstarts_purchased.value,
            ["goldCost"] = (int)GAMEPLAY_DATA.total_gold_spent.value,
            ["fastMode"] = is_fast,
        };
    }

    /// <summary>The end of a round against a prowler.</summary>
    protected Dictionary<string, object> get_chase_parameters(string mode, bool is_fast) =>
        get_end_parameters(mode, GAMEPLAY_DATA.player_won.value ? "Won" : "Lost", cash_reward: 0, is_fast, get_pushbacks());

    /// <summary>
    /// Leaves player_won out of it: a round that is broken off counts as neither won nor lost. Its
    /// pushbacks have one entry more than those of a finished round, premiumCaseCoins.
    /// </summary>
    protected Dictionary<string, object> get_chase_quit_parameters(string mode, bool is_fast) =>
        get_end_parameters(mode, "Quit", cash_reward: 0, is_fast, new(get_pushbacks()) { ["premiumCaseCoins"] = 0 });

    static Dictionary<string, object> get_pushbacks() => new()
    {
        ["pushbackTokenUsed"] = GAMEPLAY_DATA.get().pushback_token_used,
        ["pushbackBought"] = GAMEPLAY_DATA.get().pushback_bought,
        ["pushbacksReward"] = 0,
    };
}
