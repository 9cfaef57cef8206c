using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules;

/// <summary>
/// Energy and presents come with time, and the time is what the machine's clock says: it can be wrong for a while, or be
/// turned. No time is paid for twice. After the clock was set back, it first has to come up again to the latest moment that
/// was paid for; who played with a clock that was years ahead waits for a day.
/// </summary>
sealed class PaidTime(ServiceClock clock)
{
    // Nobody turns the clock through so many days, and the list is read with every present.
    const int SlotsRemembered = 100;
    const int HoursOfDay = 24;

    /// <summary>Notices that the clock was set back, so that the day of waiting begins at once.</summary>
    public void Begin(Account player)
    {
        var paid = player.Records.Get<PaidMoment>();
        paid.Latest = clock.AtMostADayAhead(paid.Latest);
        foreach (var (present, moment) in paid.LatestByPresent)
            paid.LatestByPresent[present] = clock.AtMostADayAhead(moment);
    }

    /// <summary>From when on time counts, in seconds since 1970: now, or later when the clock was set back.</summary>
    public long NextFor(Account player) => Math.Max(clock.Epoch, player.Records.See<PaidMoment>().Latest);

    /// <summary>All time until then is paid for.</summary>
    public void Pay(Account player, long until)
    {
        var paid = player.Records.Get<PaidMoment>();
        paid.Latest = Math.Max(paid.Latest, until);
    }

    /// <summary>
    /// Books a present under the day, or the hours, that it is for. False when it was given before, or has to wait: only for
    /// those of its own name, so that the game, which knows when it was claimed last, offers nothing that is refused here.
    /// </summary>
    public bool TryBook(Account player, string present, long slot, int hours = HoursOfDay)
    {
        var latest = player.Records.Get<PaidMoment>().LatestByPresent;
        if (SlotAt(latest.GetValueOrDefault(present), hours) > slot || !TryBookOnce(player, present, slot))
            return false;

        latest[present] = clock.Epoch;
        Pay(player, clock.Epoch);
        return true;
    }

    /// <summary>Slots of so many hours have running numbers since 1970.</summary>
    public static long SlotAt(long epoch, int hours) => epoch / (hours * 3600);

    /// <summary>As <see cref="TryBook"/>, for what belongs to a time that is over: nobody waits for it again.</summary>
    public static bool TryBookOnce(Account player, string present, long slot)
    {
        if (IsBooked(player, present, slot))
            return false;

        var presents = player.Records.Get<BookedPresents>().SlotsByName;
        if (!presents.TryGetValue(present, out var slots))
            presents.Add(present, slots = []);
        slots.Add(slot);
        if (slots.Count > SlotsRemembered)
            slots.RemoveAt(0);
        return true;
    }

    /// <summary>Gives the player a present of this name again, for developers.</summary>
    public void Forget(Account player, string present)
    {
        player.Records.Get<BookedPresents>().SlotsByName.Remove(present);
        player.Records.Get<PaidMoment>().LatestByPresent.Remove(present);
        player.Records.Get<PaidMoment>().Latest = clock.Epoch;
    }

    public static bool IsBooked(Account player, string present, long slot) =>
        player.Records.See<BookedPresents>().SlotsByName.TryGetValue(present, out var slots) && slots.Contains(slot);

    sealed class PaidMoment
    {
        public long Latest { get; set; }

        /// <summary>When each present was given last.</summary>
        public Dictionary<string, long> LatestByPresent { get; set; } = [];
    }

    sealed class BookedPresents
    {
        /// <summary>In the order in which they were given.</summary>
        public Dictionary<string, List<long>> SlotsByName { get; set; } = [];
    }
}
