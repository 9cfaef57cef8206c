/*
 * Builds the list of announcements a player sees from running events and from yearly feasts, and
 * pays out the present of a feast. ShowTo is the common source: Read uses it to rebuild the stored
 * ids, and Claim takes the gift from it. Whether something was read lives in the player's records,
 * while claims are booked through PaidTime by feast name and year.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;

namespace Kelvo.Service.Rules.Gifts;

/// <summary>What is said to everybody: that today is special, and on feasts a present comes with it.</summary>
sealed class Announcements(GameContent content, ServiceClock clock, Progress progress, RunningEvents events, MailGifts mail)
{
    const string EventChannel = "event";
    const string FeastChannel = "feast";

    public IReadOnlyList<AnnouncementView> ShowTo(Account player) =>
    [
        .. events.ShownTo(player).Where(each => !each.IsMilestone)
            .Select(each => Show(player, each.Id, EventChannel, each.Key, each.Start, each.End)),
        .. FeastsFor(player).Select(each =>
            Show(player, each.Id, FeastChannel, each.Row.Key, each.Start, each.End) with
            {
                IsClaimed = PaidTime.IsBooked(player, each.Name, each.Start.Year),
                Gift = new MailRewards([.. each.Row.Gift.Select(gift => new MailCurrency(Ids.Currency(gift.Key), gift.Value))], []),
            }),
    ];

    /// <summary>All of them that changes while they are shown.</summary>
    public string SummariseFor(Account player)
    {
        // The result differs as soon as an announcement appears or ends, is read, or has its
        // present claimed, so comparing two summaries shows whether the list must be sent again.
        var read = player.Records.See<ReadAnnouncements>().Ids;
        return string.Concat([
            .. events.ShownTo(player).Where(each => !each.IsMilestone).Select(each => $"|{each.Id} {read.Contains(each.Id)}"),
            .. FeastsFor(player).Select(each => $"|{each.Id} {read.Contains(each.Id)} {PaidTime.IsBooked(player, each.Name, each.Start.Year)}"),
        ]);
    }

    /// <summary>One that is over needs no mark any more.</summary>
    public void Read(Account player, string id)
    {
        // Rebuilding the list from what is shown now drops the ids of ended announcements, and an
        // id that isn't shown is ignored.
        var read = player.Records.Get<ReadAnnouncements>();
        read.Ids = [.. ShowTo(player).Where(each => each.IsRead || each.Id == id).Select(each => each.Id)];
    }

    /// <summary>The present of a feast comes once each year, however often it is claimed.</summary>
    public void Claim(Account player, string id)
    {
        // Ids of events, and of feasts that aren't running for this player, end here too.
        var feast = FeastsFor(player).FirstOrDefault(each => each.Id == id)
            ?? throw new BackendException(404, BackendException.NotFound, $"there is no present with the announcement \"{id}\"");

        // The gift is set for every feast, so it can't be null here. A second claim books nothing
        // and ends quietly without giving.
        var gift = ShowTo(player).Single(each => each.Id == id).Gift!;
        if (PaidTime.TryBookOnce(player, feast.Name, feast.Start.Year))
            mail.Give(player, gift);
    }

    /// <summary>
    /// The end is exclusive: a feast with FirstDay 24 and Days 3 runs from midnight UTC on the 24th
    /// until just before midnight on the 27th.
    /// </summary>
    IEnumerable<Feast> FeastsFor(Account player) =>
        content.Feasts.Select(each => new Feast(each.Key, each.Value, new DateTime(clock.Now.Year, each.Value.Month, each.Value.FirstDay, 0, 0, 0, DateTimeKind.Utc)))
            .Where(each => each.Start <= clock.Now && clock.Now < each.End && progress.LevelOf(player) >= each.Row.FromLevel);

    static AnnouncementView Show(Account player, string id, string channel, string key, DateTime start, DateTime end) => new(
        id, channel, Mailbox.Text(key + ContentTexts.TitleEnding), Mailbox.Text(key + ContentTexts.BodyEnding), $"{start:O}", $"{end:O}",
        IsRead: player.Records.See<ReadAnnouncements>().Ids.Contains(id), IsClaimed: false, Gift: null);

    sealed record Feast(string Name, FeastRow Row, DateTime Start)
    {
        /// <summary>
        /// The year makes next year's feast a new, unread announcement.
        /// </summary>
        public string Id => $"announcements.{Name}.{Start.Year}";

        public DateTime End => Start.AddDays(Row.Days);
    }

    sealed class ReadAnnouncements
    {
        public List<string> Ids { get; set; } = [];
    }
}
