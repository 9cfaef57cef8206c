using Kelvo.Model;
using Kelvo.Model.Cloud;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>The week in which a player competes. All about the rivals follows from it, so that nothing of them is stored.</summary>
sealed class League
{
    const long SecondsPerWeek = GLOBAL.DAYS_PER_WEEK * GLOBAL.SECONDS_PER_DAY;

    /// <summary>In seconds since 1970. Whoever was away begins in the middle of a week, and so do the rivals.</summary>
    public long Began { get; set; }

    public int Tier { get; set; }

    /// <summary>What the player's round costs when it begins: that is how much rivals win.</summary>
    public long Stake { get; set; }

    public int PlayerLevel { get; set; }

    /// <summary>The player has finished a round in it.</summary>
    public bool IsPlayed { get; set; }

    /// <summary>Those that the clock has left when it was set back. Each goes on as soon as it is that late again, the last one first.</summary>
    public List<PausedLeague> Paused { get; set; } = [];

    /// <summary>How the league before ended, until the game has heard it.</summary>
    public LEADERBOARD_SERVER_ENTRY? Result { get; set; }

    /// <summary>All leagues end on Monday at midnight.</summary>
    public long Ends => ServiceClock.EpochOf(ServiceClock.StartOfWeek(Week + 1));

    public int Week => ServiceClock.WeekOf(DateTime.UnixEpoch.AddSeconds(Began));

    /// <summary>From 0 to 1, of the whole week.</summary>
    public double ShareOfWeek => (double)(Ends - Began) / SecondsPerWeek;
}

/// <param name="Score">What the player has won in it.</param>
sealed record PausedLeague(long Began, long Stake, int PlayerLevel, long Score, bool IsPlayed = true);
