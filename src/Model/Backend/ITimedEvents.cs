namespace Kelvo.Model.Backend;

/// <summary>The events that run for the signed-in player.</summary>
public interface ITimedEvents
{
    /// <summary>Calls the handler with all running events on the next frame, also when there are none, then after each change.</summary>
    IDisposable Subscribe(Action<IReadOnlyList<TimedEventView>> changed);
}

/// <summary>One event with the player's standing in it.</summary>
public sealed class TimedEventView
{
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public string LeaderboardId { get; set; } = "";
    public double Score { get; set; }
    public long Rank { get; set; }
    public long SecondsRemaining { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public List<EventReward> ScoreRewards { get; set; } = [];
    public List<EventReward> RankRewards { get; set; } = [];
    public List<EventReward> GroupRewards { get; set; } = [];
    public EventPhase? CurrentPhase { get; set; }
    public List<EventPhase> AllPhases { get; set; } = [];
}

/// <summary>What a score or a rank from <see cref="Min"/> to <see cref="Max"/> earns.</summary>
public sealed class EventReward
{
    public double Min { get; init; }
    public double Max { get; init; }
    public bool Earned { get; init; }
    public bool Claimed { get; init; }
    public IReadOnlyList<EventCurrency> Currencies { get; init; } = [];
    public IReadOnlyList<EventItem> Items { get; init; } = [];
}

public sealed record EventCurrency(string Id, long Amount);

public sealed record EventItem(string Id);

public sealed class EventPhase
{
    public string Name { get; set; } = "";
    public long DurationSeconds { get; set; }
    public List<EventRule> Rules { get; set; } = [];
}

/// <param name="Rule">The rule as JSON.</param>
public sealed record EventRule(string Rule, string Value);
