using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Player;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>Everybody on the boards but the player. They are drawn anew for each look, always the same.</summary>
sealed class Rivals
{
    public const int HighestLevel = 63;

    const int Count = LEADERBOARD_STYLE.LEADERBOARD_MAX_SIZE - 1;
    const int LowestLevel = LeagueWeeks.FirstLevel;
    const double LevelsPerTier = 4.5;

    const int RoundsInLeague = 20;
    const double StakesWonInAWeek = 12;
    const double GrowthByTier = 1.42;
    const double SpreadOfSkill = 1;
    const double LeastShareOfWeek = 0.15;
    const int LevelsApart = 5;
    const double HeadStart = 0.1;

    // Else a newcomer would be past nearly everybody after a round or two.
    const double HeadStartOnNewcomers = 0.25;

    // A newcomer soon plays for more than in the first round, and so do the rivals.
    const long LeastStake = 15_000;

    // The numbers of weeks are far above.
    const long EndlessBoards = 0;
    const int IdsPerBoard = 1_000;

    readonly RivalNames names;
    readonly string[] pictures;

    public Rivals(GameContent content, RivalCollections collections)
    {
        names = content.Rivals;
        pictures = [.. content.Every<PROWLER_CONTENT>().Select(prowler => prowler.image_prefix)
            .Select(name => $"asset:Prowlers/{name}/{name}_IDLE")];
        OfAllTime = DrawFamous();
        ByPower = [.. OfAllTime.Select(rival => rival with { score = collections.PowerOf(collections.Of(rival.user_id, rival.level)) })];
    }

    public IReadOnlyList<LEADERBOARD_SERVER_ENTRY> OfAllTime { get; }

    /// <summary>The same rivals, each with the power that its profile shows.</summary>
    public IReadOnlyList<LEADERBOARD_SERVER_ENTRY> ByPower { get; }

    /// <summary>In a whole life as a player.</summary>
    /// <param name="share">How much of the way is done: 1 at the highest level.</param>
    public static long CashWonAfter(double share) => (long)(3_000 * Math.Pow(10, 1.2 + 5.2 * share));

    /// <summary>What each has won by then. They play by day and night, now faster and now slower, so that nobody jumps.</summary>
    public IEnumerable<LEADERBOARD_SERVER_ENTRY> In(League league, Account player, long moment)
    {
        var target = StakesWonInAWeek * Math.Max(league.Stake, LeastStake)
            * Math.Pow(GrowthByTier, league.Tier) * Math.Max(league.ShareOfWeek, LeastShareOfWeek);

        // Nobody wants to be the first in an empty room, so some have played before the player comes.
        var headStart = league.Tier == USER_DATA.NOVICE_TIER ? HeadStartOnNewcomers : HeadStart;
        var begins = league.Began - headStart * (league.Ends - league.Began);
        return Draw(league.Week, player.Id).Select(rival =>
        {
            var (row, random) = rival;
            var skill = Math.Exp(SpreadOfSkill * random.NextNormal());
            var level = Math.Max(LowestLevel, league.PlayerLevel + random.Next(-LevelsApart, LevelsApart + 1));
            double[] rounds = [.. Enumerable.Range(0, RoundsInLeague).Select(_ => begins + random.NextDouble() * (league.Ends - begins)).Order(), league.Ends];
            return row with { score = KeepThreeDigits(target * skill * CountPlayed(rounds, begins, moment) / RoundsInLeague), level = level, tier = league.Tier };
        });
    }

    /// <summary>Rounds that are over by then, and how much of the next one.</summary>
    /// <param name="ends">When each is over, the first one first. The last one fills the time that is left.</param>
    static double CountPlayed(double[] ends, double begins, long moment)
    {
        var over = ends.Count(end => end < moment);
        var last = over == 0 ? begins : ends[over - 1];
        return over + (moment - last) / (ends[over] - last);
    }

    /// <summary>Those of the boards that never end, the richest first.</summary>
    List<LEADERBOARD_SERVER_ENTRY> DrawFamous() =>
    [
        .. Draw(EndlessBoards).Select((rival, index) =>
        {
            var place = (double)index / (Count - 1);
            var level = Math.Max(LowestLevel, (int)Math.Round(HighestLevel * (1 - place)));
            return rival.Row with
            {
                score = CashWonAfter(1 - place),
                level = level,
                tier = Math.Min((int)(level / LevelsPerTier), LEADERBOARD_STYLE.tier_strings.Length - 1),
            };
        }),
    ];

    /// <summary>Who they are, each with the chance that decides about the rest.</summary>
    IEnumerable<(LEADERBOARD_SERVER_ENTRY Row, RepeatableRandom Random)> Draw(long board, long player = 0)
    {
        var order = new RepeatableRandom(board, player);
        var pairs = from first in names.FirstNames from last in names.LastNames select $"{first} {last}";
        return pairs.OrderBy(_ => order.NextDouble()).Take(Count).Select((name, index) =>
        {
            var random = new RepeatableRandom(board, player, index + 1);
            return (new LEADERBOARD_SERVER_ENTRY
            {
                user_id = board * IdsPerBoard + index + 1,
                player_name = name,
                image_url = random.Pick(pictures),
            }, random);
        });
    }

    static long KeepThreeDigits(double amount)
    {
        var unit = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(amount, 1))) - 2));
        return (long)(Math.Floor(amount / unit) * unit);
    }
}
