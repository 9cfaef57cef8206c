using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Player;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>Leagues begin, end and are paid by the clock, whether or not anybody plays.</summary>
sealed class LeagueWeeks(GameContent content, ServiceClock clock, Progress progress, Rivals rivals, Ranking ranking)
{
    public const int FirstLevel = 3;

    const string Payment = "league";
    const string MailCategory = "league";

    readonly LEAGUE_TABLE tiers = new(content.Every<LEAGUE_CONTENT>());

    /// <summary>The player's first league begins when the game asks for it, so that the game sees it open.</summary>
    public void Unlock(Account player)
    {
        var standing = player.Document.Standing;
        if (IsIn(player) || progress.LevelOf(player) < FirstLevel)
            return;

        standing.Tier = USER_DATA.NOVICE_TIER;
        Begin(player);
    }

    public static bool IsIn(Account player) => player.Document.Standing.Tier != USER_DATA.NEVER_PLAYED_TIER;

    /// <summary>
    /// Ends the league that is over and begins the next. One that begins later means that the clock was wrong, then or now:
    /// another takes its place until it is that late again.
    /// </summary>
    public void BringUpToDate(Account player)
    {
        if (!IsIn(player))
            return;

        var league = player.Records.Get<League>();
        while (league.Paused is [.., var paused] && paused.Began <= clock.Epoch)
            GoOn(player, league, paused);
        if (league.Began <= clock.Epoch && clock.Epoch < league.Ends)
            return;

        // Whoever did not play stays where they are, and nothing is told or given.
        if (league.Began > clock.Epoch)
            league.Paused.Add(new(league.Began, league.Stake, league.PlayerLevel, player.Document.Standing.LeagueScore, league.IsPlayed));
        else if (league.Ends <= clock.Epoch && league.IsPlayed && PaidTime.TryBookOnce(player, Payment, league.Week))
            Finish(player, league);
        Begin(player);
    }

    /// <summary>The player's league as it stands now.</summary>
    public List<LEADERBOARD_SERVER_ENTRY> Show(Account player) => Show(player, player.Records.Get<League>(), clock.Epoch);

    public static void Add(Account player, long winnings)
    {
        if (!IsIn(player))
            return;

        player.Document.Standing.LeagueScore += winnings;
        player.Records.Get<League>().IsPlayed = true;
    }

    /// <summary>How the player's last league ended. It is told once.</summary>
    public static LEADERBOARD_SERVER_ENTRY? TakeResult(Account player)
    {
        var league = player.Records.Get<League>();
        var result = league.Result;
        league.Result = null;
        return result;
    }

    List<LEADERBOARD_SERVER_ENTRY> Show(Account player, League league, long moment) =>
        ranking.Rank(rivals.In(league, player, moment), player, player.Document.Standing.LeagueScore);

    void Begin(Account player)
    {
        var league = player.Records.Get<League>();
        league.Began = clock.Epoch;
        league.Tier = player.Document.Standing.Tier;
        league.Stake = progress.HighestStageOf(player).cost;
        league.PlayerLevel = progress.LevelOf(player);
        league.IsPlayed = false;
        player.Document.Standing.LeagueScore = 0;
        player.Document.Standing.LeagueEndEpoch = (uint)league.Ends;
    }

    /// <summary>What the player has won meanwhile counts in the league that goes on.</summary>
    static void GoOn(Account player, League league, PausedLeague paused)
    {
        league.Paused.Remove(paused);
        (league.Began, league.Stake, league.PlayerLevel, league.IsPlayed) = (paused.Began, paused.Stake, paused.PlayerLevel, league.IsPlayed || paused.IsPlayed);
        player.Document.Standing.LeagueScore += paused.Score;
        player.Document.Standing.LeagueEndEpoch = (uint)league.Ends;
    }

    void Finish(Account player, League league)
    {
        var rows = Show(player, league, league.Ends);
        var result = rows.Single(row => row.user_id == player.Id);
        var isPromoted = result.rank <= tiers.get_num_players_to_promote(rows.Count, league.Tier);
        var isDemoted = result.rank > rows.Count - tiers.get_num_players_to_demote(rows.Count, league.Tier);

        var standing = player.Document.Standing;
        standing.Tier += isPromoted ? 1 : isDemoted ? -1 : 0;
        standing.PreviousLeagueScore = standing.LeagueScore;
        standing.PreviousLeagueEndEpoch = league.Ends;
        standing.PreviousLeagueRank = result.rank;
        standing.PreviousLeagueTier = league.Tier;
        league.Result = result;
        Tell(player, result, standing.Tier);
    }

    void Tell(Account player, LEADERBOARD_SERVER_ENTRY result, int newTier)
    {
        var gold = new MailCurrency(CURRENCIES.GOLD_ID, tiers.get_end_of_league_gold(result.tier, newTier));
        var coins = new MailCurrency(
            CURRENCIES.get_currency_ref(tiers.get_coin_type_for_ranking(result.rank, result.tier)).Id,
            tiers.get_coin_amount_for_ranking(result.rank, result.tier));

        var place = result.rank + LEADERBOARD_STYLE.get_number_suffix_for_rank(result.rank);
        var (body, league) = newTier > result.tier ? (ContentTexts.LeaguePromotion, newTier)
            : newTier < result.tier ? (ContentTexts.LeagueDemotion, result.tier)
            : (ContentTexts.LeagueStay, result.tier);
        player.Mail.Send(
            MailCategory,
            Mailbox.Text(ContentTexts.LeagueResult),
            Mailbox.Text(body, "/" + place, "/" + LEADERBOARD_STYLE.get_league_name(league)),
            new MailRewards([.. new[] { gold, coins }.Where(reward => reward.Amount > 0)], []));
    }
}
