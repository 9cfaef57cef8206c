/*
 * Makes up the profile that a player sees on opening a rival from a board. Find looks among the
 * famous rivals first, then in the player's own league, and Describe fills in the rest from the
 * rival's id and level. Nothing is stored, so the figures agree with the boards only as long as
 * both are derived in the same way.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>What a player learns about a rival: nobody is behind it, but it fits the rival's place on the boards.</summary>
sealed class RivalProfiles(Progress progress, RivalCollections collections, Rivals rivals, LeagueWeeks leagues)
{
    const int BestCashBuilder = 12;
    const int BestHeadToHead = 4;
    const int BestFinal = 8;
    const int LeagueScoresWon = 5;
    const int QuestionsPerLevel = 8;

    /// <summary>None when the player has no such rival.</summary>
    public PLAYER_STATS? Find(Account player, long id)
    {
        // Describe goes by the whole level, which neighbours on the board can share, so the exact
        // score of the board replaces its cash.
        if (rivals.OfAllTime.FirstOrDefault(row => row.user_id == id) is { } famous)
            return Describe(famous) with { total_cash_won = famous.score };

        return LeagueWeeks.IsIn(player) && leagues.Show(player).Find(row => row.user_id == id) is { } rival
            ? Describe(rival, cashWon: rival.score * LeagueScoresWon)
            : null;
    }

    PLAYER_STATS Describe(LEADERBOARD_SERVER_ENTRY rival, long cashWon = 0)
    {
        // Rivals scores its board by power with the same two calls, so the profile shows the same
        // number as the board.
        var owned = collections.Of(rival.user_id, rival.level);
        var power = collections.PowerOf(owned);
        var stage = progress.HighestStageAt(rival.level);
        return new()
        {
            player_id = rival.user_id,
            player_level = rival.level,
            tier = rival.tier,
            total_prowler_power = power,
            total_collection_power = power,
            total_prowlers_owned = owned.Count,
            prowlers_at_max_stars = owned.Count(prowler => prowler.stars == PROWLER_CONTENT.PROWLER_MAX_STARS),
            total_cash_won = Math.Max(cashWon, Rivals.CashWonAfter((double)rival.level / Rivals.HighestLevel)),
            biggest_cash_builder_won = BestCashBuilder * stage.cash_builder_per_q,
            biggest_individual_prowle_won = BestHeadToHead * stage.cost,
            biggest_final_prowle_won = BestFinal * stage.cost,
            player_categories = AnswerQuestions(rival),
            prowler_collection_list = owned,
        };
    }

    static int[] AnswerQuestions(LEADERBOARD_SERVER_ENTRY rival)
    {
        // Seeded without the level, so a rival keeps its strong and weak subjects while the
        // numbers grow with its level.
        var random = new RepeatableRandom(rival.user_id);
        return [.. Enumerable.Range(0, QUESTIONS_STYLE.NUM_QUESTION_CATEGORIES).SelectMany(_ => AnswerSubject())];

        // Chance asks about some subjects more often than about others.
        int[] AnswerSubject()
        {
            // At level 10, two draws of 0.5 give 80 asked and about 52 for the first number of the
            // pair, which lies between 45 and 85 percent of the second.
            var asked = (int)(rival.level * QuestionsPerLevel * (0.6 + 0.8 * random.NextDouble()));
            return [(int)(asked * (0.45 + 0.4 * random.NextDouble())), asked];
        }
    }
}
