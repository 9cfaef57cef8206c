using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE.CALENDAR.DAY;

namespace Kelvo.Service.Rules.Gifts;

/// <summary>A present for each day on which the player comes. A week of welcome is followed by ordinary weeks, for ever.</summary>
sealed class DailyRewards(GameContent content, ServiceClock clock, PaidTime paidTime, Progress progress, Rewards rewards)
{
    const string WelcomeWeek = "calendars.welcome";
    const string OrdinaryWeek = "calendars.week";
    const string Present = "calendar";
    const int LargestOffsetMinutes = 14 * 60;

    /// <summary>Moves the calendar on when the player's own day is a new one.</summary>
    public DAILY_REWARDS_RESPONSE Claim(Account player, int localTimeOffsetMinutes)
    {
        var offset = Math.Clamp(localTimeOffsetMinutes, -LargestOffsetMinutes, LargestOffsetMinutes);
        var localTime = clock.Now.AddMinutes(offset);
        var calendar = player.Records.Get<Calendar>();
        if (paidTime.TryBook(player, Present, ServiceClock.DayOf(localTime)))
        {
            if (calendar.DaysClaimed == content.Calendars[calendar.Id].Length)
            {
                calendar.Id = OrdinaryWeek;
                calendar.DaysClaimed = 0;
            }
            calendar.LastClaim = (uint)ServiceClock.EpochOf(localTime);
            calendar.Waiting.Add(new Day(calendar.Id, calendar.DaysClaimed++));
        }
        return new DAILY_REWARDS_RESPONSE { calendars = [Show(calendar)] };
    }

    /// <summary>Gives what was claimed. It waits for this, also over a restart, so that nobody loses a day by leaving early.</summary>
    public GENERIC_RESPONSE Award(Account player)
    {
        var calendar = player.Records.Get<Calendar>();
        var cashFactor = progress.CashFactorOf(player);
        foreach (var day in calendar.Waiting)
        {
            calendar.CashFactors[day.Index] = cashFactor;
            foreach (var (currency, amount) in content.Calendars[day.Calendar][day.Index])
                rewards.Give(player, Ids.Currency(currency), amount, cashFactor);
        }
        calendar.Waiting.Clear();
        return new();
    }

    /// <summary>For developers: today's day can be claimed again.</summary>
    public void ForgetToday(Account player)
    {
        var calendar = player.Records.Get<Calendar>();
        calendar.DaysClaimed = Math.Max(0, calendar.DaysClaimed - 1);
        calendar.Waiting.Clear();
        paidTime.Forget(player, Present);
    }

    /// <summary>For developers: all begins with the first day again.</summary>
    public void Reset(Account player)
    {
        ForgetToday(player);
        (player.Records.Get<Calendar>().Id, player.Records.Get<Calendar>().DaysClaimed) = (WelcomeWeek, 0);
    }

    CALENDAR Show(Calendar calendar)
    {
        var days = content.Calendars[calendar.Id];
        var texts = ContentTexts.CalendarKeys(calendar.Id);
        return new CALENDAR
        {
            id = calendar.Id,
            title_text_id_and_args = [texts[0]],
            tab_text_id_and_args = [texts[1]],
            description_text_id_and_args = [texts[2]],
            just_claimed = calendar.Waiting.Count > 0,
            num_days_claimed = calendar.DaysClaimed,
            local_completed_epoch = calendar.DaysClaimed == days.Length ? calendar.LastClaim : CALENDAR.NO_COMPLETED_EPOCH,
            days = [.. days.Select((day, index) => ShowDay(day.Single(), index) with { paid_cash_scale_factor = calendar.FindCashFactor(index) })],
        };
    }

    static CALENDAR.DAY ShowDay(KeyValuePair<string, int> reward, int index) =>
        new(Ids.Currency(reward.Key), reward.Value, index switch
        {
            3 => RARITY.RARE,
            6 => RARITY.EPIC,
            _ => RARITY.COMMON,
        });

    sealed class Calendar
    {
        public string Id { get; set; } = WelcomeWeek;
        public int DaysClaimed { get; set; }

        public uint LastClaim { get; set; }

        /// <summary>Claimed, but not given yet.</summary>
        public List<Day> Waiting { get; set; } = [];

        /// <summary>By which the cash of each day was multiplied, by the day's index.</summary>
        public Dictionary<int, long> CashFactors { get; set; } = [];

        /// <summary>Nothing for a day that is still to be given. It may have one of last week.</summary>
        public long? FindCashFactor(int index) =>
            index < DaysClaimed && !Waiting.Contains(new(Id, index)) && CashFactors.TryGetValue(index, out var factor) ? factor : null;
    }

    sealed record Day(string Calendar, int Index);
}
