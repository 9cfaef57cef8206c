using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Service.Rules;

namespace Kelvo.Tests.Data;

/// <summary>It would otherwise be the first thing that experienced players see, and add to what they own.</summary>
static class PresentOfTheDay
{
    public static void HasBeenTaken(Account account, DateTimeOffset now) =>
        PaidTime.TryBookOnce(account, "calendar", ServiceClock.DayOf(BASE_UTILITIES.get_local_date_time(now.UtcDateTime)));
}
