namespace Kelvo.Game;

/// <remarks>What is counted, and the report of the round's end.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    const string ANALYTICS_MODE_NAME = "The Prowle";

    /// <summary>Stands for a reward that there was none of.</summary>
    const int ANALYTICS_NA_INT = GLOBAL.INVALID_INT;

    // How long the player has thought about an answer, by the clock that no setting slows down.
    double questions_start_time;
    double questions_total_time;

    public int get_total_correct_answers() => total_correct_answers;

    /// <summary>In whole seconds, from the moment in which the answers can be pressed.</summary>
    public override int get_avg_time_per_question() => total_questions_asked > 0 ? (int)(questions_total_time / total_questions_asked) : 0;

    protected override void answers_appeared()
    {
        total_questions_asked++;
        questions_start_time = World.Clock.UnscaledSeconds;
    }

    protected override Dictionary<string, object> get_round_end_parameters()
    {
        var reply = GAMEPLAY_DATA.get().individual_prowle_apply_results_response;
        var has_reply = reply.code == INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS;
        var parameters = get_round_end_parameters(GAMEPLAY_DATA.player_won.value ? "Won" : "Lost");
        parameters["cashReward"] = reply.winnings > 0 ? (int)Math.Min(reply.winnings, int.MaxValue) : ANALYTICS_NA_INT;
        parameters["prowlerXPReward"] = has_reply ? reply.prowler_xp : ANALYTICS_NA_INT;
        parameters["countryCaseCoinReward"] = reply.case_coins_type == CURRENCIES.CASE_TYPE_COUNTRY ? reply.case_coins : ANALYTICS_NA_INT;
        parameters["premiumCaseCoinsReward"] = reply.case_coins_type == CURRENCIES.CASE_TYPE_PREMIUM ? reply.case_coins : ANALYTICS_NA_INT;
        parameters["playerXPReward"] = has_reply ? reply.player_xp : ANALYTICS_NA_INT;
        return parameters;
    }

    protected override Dictionary<string, object> get_round_end_quit_parameters()
    {
        var parameters = get_round_end_parameters("Quit");
        parameters["premiumCaseCoins"] = 0;
        return parameters;
    }

    void stop_question_time() => questions_total_time += World.Clock.UnscaledSeconds - questions_start_time;

    Dictionary<string, object> get_round_end_parameters(string reason) => new()
    {
        ["mode"] = ANALYTICS_MODE_NAME,
        ["playTimeTotal"] = get_total_game_time(),
        ["totalTimeSpent"] = get_total_game_time(),
        ["roundFinishedReason"] = reason,
        ["cashReward"] = 0,
        ["lostPoints"] = total_incorrect_answers,
        ["succeededQuestions"] = total_correct_answers,
        ["avgTimePerQuestion"] = get_avg_time_per_question(),
        ["skippedQuestions"] = total_passed_answers,
        ["pushbackTokenUsed"] = GAMEPLAY_DATA.get().pushback_token_used,
        ["pushbackBought"] = GAMEPLAY_DATA.get().pushback_bought,
        ["pushbacksReward"] = 0,
        ["prowlerXPReward"] = 0,
        ["goldReward"] = 0,
        ["countryCaseCoinReward"] = 0,
        ["premiumCaseCoinsReward"] = 0,
        ["playerXPReward"] = 0,
        ["headStartPurchased"] = (int)GAMEPLAY_DATA.headstarts_purchased.value,
        ["goldCost"] = (int)GAMEPLAY_DATA.total_gold_spent.value,
        ["fastMode"] = fast_mode_enabled,
    };
}
