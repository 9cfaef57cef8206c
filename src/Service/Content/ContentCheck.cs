/*
 * Gathers the faults in finished content and throws them together in one ContentException, so that
 * one start shows them all. Three queries look at links between contents, at listing prices and at
 * the currencies of gifts. Links are found by reflection, gifts through a list kept by hand. Run
 * needs all content added and the tables of GameContent filled.
 */
using System.Collections;
using System.Reflection;
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>Finds names that stand for nothing, so that a slip in a data file shows at start and not in the middle of a round.</summary>
static class ContentCheck
{
    public static void Run(GameContent content)
    {
        // IsInstanceOfType is false for null, so this one test catches an unknown id as well as an
        // id whose content is of another kind.
        var brokenLinks =
            from owner in content.All.Values
            from reference in ReferencesIn(owner)
            where reference.Id != "" && !WantedBy(reference).IsInstanceOfType(content.Find(reference.Id))
            select $"{content.FileOf(owner)}.json, {owner.Id}: there is no {reference.Id} that is a {WantedBy(reference).Name}";

        var unknownPrices =
            from listing in content.Every<PROWLE_LISTING_CONTENT>()
            where content.Find<CurrencyContent>(listing.price.symbol) == null
            select $"{content.FileOf(listing)}.json, {listing.Id}: the price is in {listing.price.symbol}, which is no currency";

        // Gifts name currencies by short names that Ids.Currency turns into ids; a price symbol is
        // looked up as it stands.
        var unknownCurrencies =
            from gift in GiftsOf(content)
            from currency in gift.Amounts.Keys
            where content.Find<CurrencyContent>(Ids.Currency(currency)) == null
            select $"{gift.File}.json gives {currency}, which is no currency";

        // The queries run here, once. Gift messages name no day or level, so a wrong currency on
        // five calendar days is reported once.
        var faults = brokenLinks.Concat(unknownPrices).Concat(unknownCurrencies).Distinct().ToList();
        if (faults.Count > 0)
            throw new ContentException(string.Join(Environment.NewLine, faults));
    }

    /// <summary>
    /// These tables are no ContentObjects, so the walk over links doesn't meet them: a new gift
    /// table is checked only if it is entered here. Pass rewards with "pass_pieces" are left out
    /// because that key is no currency.
    /// </summary>
    static IEnumerable<(string File, Dictionary<string, int> Amounts)> GiftsOf(GameContent content) =>
    [
        ("new_account", content.NewAccount.Wallet),
        ("welcome_mail", content.WelcomeGift),
        .. content.Calendars.Values.SelectMany(days => days).Select(day => ("calendars", day)),
        .. content.Events.MilestonesInTurn.Values.Select(milestone => ("events", milestone.LastReward)),
        .. content.Events.MilestoneRewards.Concat(content.Events.RedStarRush.Rewards).Select(reward => ("events", reward)),
        .. content.Feasts.Values.Select(feast => ("feasts", feast.Gift)),
        .. content.BattlePass.Levels.SelectMany(level => new[] { level.Free, level.Premium })
            .Where(reward => !reward.ContainsKey(BattlePassTable.PassPieces)).Select(reward => ("battle_pass", reward)),
    ];

    static Type WantedBy(IContentRef reference) => reference.GetType().GetGenericArguments()[0];

    /// <summary>
    /// The order of cases matters: a string is also IEnumerable and would be walked char by char. A
    /// reference is given out but not followed, so contents that refer to each other cause no
    /// endless recursion.
    /// </summary>
    static IEnumerable<IContentRef> ReferencesIn(object? value) => value switch
    {
        null or string => [],
        IContentRef reference => [reference],
        IEnumerable many => many.Cast<object>().SelectMany(ReferencesIn),
        _ when value.GetType().Assembly == typeof(ContentObject).Assembly && !value.GetType().IsEnum =>
            MembersOf(value).SelectMany(ReferencesIn),
        _ => [],
    };

    /// <summary>
    /// Methods and properties without a setter become null, which ReferencesIn drops.
    /// </summary>
    static IEnumerable<object?> MembersOf(object value) => value.GetType()
        .GetMembers(BindingFlags.Public | BindingFlags.Instance)
        .Select(member => member switch
        {
            FieldInfo field => field.GetValue(value),
            PropertyInfo { CanWrite: true } property => property.GetValue(value),
            _ => null,
        });
}
