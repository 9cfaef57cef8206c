using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Prowlers;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>What a player learns about a rival: nobody is behind it, but it fits the rival's place on the boards.</summary>
sealed class RivalProfiles(GameContent content, Progress progress, Collection collection, Rivals rivals, LeagueWeeks leagues)
{
    const int PowerPerProwler = 100;
    const int BestCashBuilder = 12;
    const int BestHeadToHead = 4;
    const int BestFinal = 8;
    const int LeagueScoresWon = 5;
    const int QuestionsPerLevel = 8;
    const int GrowthSteps = 50;

    readonly int redStarLevel = content.The<CONFIG_CONTENT>().red_star_unlock_level;

    /// <summary>None when the player has no such rival.</summary>
    public PLAYER_STATS? Find(Account player, long id)
    {
        if (rivals.OfAllTime.FirstOrDefault(row => row.user_id == id) is { } famous)
            return Describe(famous) with { total_cash_won = famous.score };
        if (rivals.ByPower.FirstOrDefault(row => row.user_id == id) is { } strong)
            return Describe(strong, power: (int)strong.score);

        return LeagueWeeks.IsIn(player) && leagues.Show(player).Find(row => row.user_id == id) is { } rival
            ? Describe(rival, cashWon: rival.score * LeagueScoresWon)
            : null;
    }

    PLAYER_STATS Describe(LEADERBOARD_SERVER_ENTRY rival, int? power = null, long cashWon = 0)
    {
        var random = new RepeatableRandom(rival.user_id);
        var progressMade = (double)rival.level / Rivals.HighestLevel;
        var total = power ?? (int)(100 * Math.Pow(10, 2.2 * progressMade));
        var owned = ChooseProwlers(total, rival.level, random);
        var stage = progress.HighestStageAt(rival.level);
        return new()
        {
            player_id = rival.user_id,
            player_level = rival.level,
            tier = rival.tier,
            total_prowler_power = total,
            total_collection_power = total,
            total_prowlers_owned = owned.Count,
            prowlers_at_max_stars = owned.Count(prowler => prowler.stars == PROWLER_CONTENT.PROWLER_MAX_STARS),
            total_cash_won = Math.Max(cashWon, (long)(3_000 * Math.Pow(10, 1.2 + 5.2 * progressMade))),
            biggest_cash_builder_won = BestCashBuilder * stage.cash_builder_per_q,
            biggest_individual_prowle_won = BestHeadToHead * stage.cost,
            biggest_final_prowle_won = BestFinal * stage.cost,
            player_categories = AnswerQuestions(rival.level * QuestionsPerLevel, random),
            prowler_collection_list = owned,
        };
    }

    /// <summary>All about equally strong, and none above the rival's own level.</summary>
    List<PROWLER_INFO> ChooseProwlers(int power, int rivalLevel, RepeatableRandom random)
    {
        var all = content.Every<PROWLER_CONTENT>().ToList();
        var count = Math.Clamp(power / PowerPerProwler, 1, all.Count);
        return
        [
            .. all.OrderBy(_ => random.NextDouble()).Take(count)
                .Select(prowler => Raise(prowler, power / count * (0.85 + 0.3 * random.NextDouble()), rivalLevel)),
        ];
    }

    PROWLER_INFO Raise(PROWLER_CONTENT prowler, double power, int highestLevel)
    {
        var info = new PROWLER_INFO { id = prowler.Id, image_prefix = prowler.image_prefix, piece_ref = prowler.prowler_pieces.Id };
        for (var step = 0; step <= GrowthSteps; step++)
        {
            var grown = (double)step / GrowthSteps;
            info.level = 1 + (int)(grown * (highestLevel - 1));
            info.stars = Math.Max(prowler.min_stars, (int)(grown * PROWLER_CONTENT.PROWLER_MAX_STARS));
            info.red_stars = highestLevel < redStarLevel ? 0 : (int)(Math.Max(0, 2 * grown - 1) * PROWLER_CONTENT.PROWLER_MAX_STARS);
            if (collection.PowerAt(info.level, info.stars, info.red_stars) >= power)
                break;
        }
        return info;
    }

    static int[] AnswerQuestions(int asked, RepeatableRandom random) =>
    [
        .. Enumerable.Range(0, QUESTIONS_STYLE.NUM_QUESTION_CATEGORIES)
            .SelectMany(_ => new[] { (int)(asked * (0.45 + 0.4 * random.NextDouble())), asked }),
    ];
}
