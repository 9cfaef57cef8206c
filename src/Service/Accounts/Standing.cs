/*
 * Holds the document members that the service decides, kept for each player through Records, and
 * copies them into a USER_DATA. PlayerDocument calls WriteTo on a freshly parsed document or an
 * empty one, so what the game itself saved in these members is overwritten in what Show returns.
 */
using Kelvo.Model.Player;

namespace Kelvo.Service.Accounts;

/// <summary>What the service alone knows of a player's document: leagues, scores and the power of the collection.</summary>
public sealed class Standing
{
    /// <summary>
    /// Records makes a new object when nothing is kept for the player, so this tier holds until
    /// something sets another.
    /// </summary>
    public int Tier { get; set; } = USER_DATA.NEVER_PLAYED_TIER;
    public List<long> League { get; set; } = [];
    public long LeagueScore { get; set; }
    public uint LeagueEndEpoch { get; set; }
    public long PreviousLeagueScore { get; set; }
    public long PreviousLeagueEndEpoch { get; set; }
    public int PreviousLeagueRank { get; set; }
    public int PreviousLeagueTier { get; set; }
    public long AllTimeScore { get; set; }
    public int CollectionPower { get; set; }

    public void WriteTo(USER_DATA document)
    {
        document.tier = Tier;
        document.current_league = League;
        document.current_league_score = LeagueScore;
        document.current_league_end_epoch = LeagueEndEpoch;
        document.previous_league_score = PreviousLeagueScore;
        document.previous_league_end_epoch = PreviousLeagueEndEpoch;
        document.previous_league_rank = PreviousLeagueRank;
        document.previous_league_tier = PreviousLeagueTier;
        document.all_time_score = AllTimeScore;
        document.total_collection_power = CollectionPower;
    }
}
