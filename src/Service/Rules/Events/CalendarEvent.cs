using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Events;

/// <summary>One event of the calendar.</summary>
/// <param name="Key">Begins the keys of its texts, and names it for the game.</param>
/// <param name="Rules">The first says what the event changes, or what counts for its score.</param>
/// <param name="Steps">What a score gives. An event with steps is a milestone.</param>
sealed record CalendarEvent(
    string Id, string Key, DateTime Start, DateTime End, IReadOnlyList<RULE_AND_VALUE> Rules, IReadOnlyList<EventStep> Steps)
{
    readonly List<EventRule> texts = [.. Rules.Select(each => new EventRule(WireJson.Write(each.rule), each.value))];

    public RULE_JSON MainRule => Rules[0].rule;

    public bool IsMilestone => Steps.Count > 0;

    /// <summary>All but what the player has reached in it.</summary>
    public TimedEventView Show(DateTime now) => new()
    {
        Id = Id,
        Name = Key,
        StartTime = Start,
        EndTime = End,
        SecondsRemaining = Math.Max(0, (long)(End - now).TotalSeconds),
        CurrentPhase = Start <= now && now < End ? ShowPhase() : null,
        AllPhases = [ShowPhase()],
    };

    /// <summary>All of it is one phase.</summary>
    public EventPhase ShowPhase() =>
        new() { Name = Key, DurationSeconds = (long)(End - Start).TotalSeconds, Rules = [.. texts] };
}

/// <param name="score">From which on it is earned.</param>
sealed class EventStep(long score, string currency, long amount)
{
    // After each call the player's events are looked at, with a hundred steps and more, and few of them have changed.
    readonly Dictionary<(bool, bool), EventReward> shown = [];

    public long Score => score;

    public string Currency => currency;

    public long Amount => amount;

    public EventReward Show(bool earned, bool claimed)
    {
        if (!shown.TryGetValue((earned, claimed), out var view))
        {
            shown[(earned, claimed)] = view = new EventReward
            {
                Min = score,
                Max = double.MaxValue,
                Earned = earned,
                Claimed = claimed,
                Currencies = [new EventCurrency(currency, amount)],
            };
        }

        return view;
    }
}
