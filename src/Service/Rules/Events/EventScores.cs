namespace Kelvo.Service.Rules.Events;

/// <summary>
/// What the service remembers of a player's events. It keeps them for a year, so that a clock that is turned forwards and
/// back finds what was taken before.
/// </summary>
sealed class EventScores
{
    const int EventsRemembered = 70;

    /// <summary>In the order in which the player took part in them.</summary>
    public List<EventScore> Events { get; set; } = [];

    public EventScore? Find(string id) => Events.Find(each => each.Id == id);

    public EventScore Of(string id)
    {
        if (Find(id) is { } known)
            return known;

        var added = new EventScore { Id = id };
        Events.Add(added);
        if (Events.Count > EventsRemembered)
            Events.RemoveAt(0);
        return added;
    }
}

sealed class EventScore
{
    public string Id { get; set; } = "";
    public long Score { get; set; }

    /// <summary>How many steps have been paid, by a claim or by mail.</summary>
    public int StepsPaid { get; set; }

    /// <summary>It is over and all of it is paid. Steps that a later stage would open come too late.</summary>
    public bool IsSettled { get; set; }
}
