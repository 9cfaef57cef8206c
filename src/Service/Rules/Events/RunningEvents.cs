using Kelvo.Model;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Prowlers;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Events;

/// <summary>The events that run for a player now, and what they change.</summary>
sealed class RunningEvents(GameContent content, ServiceClock clock, EventCalendar calendar, Progress progress)
{
    readonly CONFIG_CONTENT levels = content.The<CONFIG_CONTENT>();

    /// <summary>Also those that ask for more than the player has: the game says so.</summary>
    public IEnumerable<CalendarEvent> ShownTo(Account player)
    {
        var level = progress.LevelOf(player);
        return calendar.RunningAt(clock.Now)
            .Where(each => level >= (each.IsMilestone ? levels.milestone_unlock_level : levels.events_active_level));
    }

    public IEnumerable<CalendarEvent> For(Account player) =>
        ShownTo(player).Where(each => each.Rules.All(rule => IsMet(player, rule)));

    public int StagePriceDividerFor(Account player) =>
        FactorFor(player, rule => rule is { type: MILESTONE_TYPE.PRICE_MODIFIER, id: PROWLE_STAGE_STORE_ID });

    /// <summary>How many times more a player gets of this currency, where its events reach: XP of rounds, bought energy.</summary>
    public int MultiplierFor(Account player, string currency) =>
        FactorFor(player, rule => rule.type == MILESTONE_TYPE.CURRENCY_MULTIPLIER && CurrencyOf(rule) == currency);

    /// <summary>What prowlers carry besides while such an event runs, or nothing.</summary>
    public RULE_JSON? ExtraOfferFor(Account player) =>
        For(player).Select(each => each.MainRule).FirstOrDefault(rule => rule.type == MILESTONE_TYPE.EXTRA_OFFER);

    public static string CurrencyOf(RULE_JSON rule) => get_currency_from_rule(rule.currency, Refuse);

    /// <summary>The rule means this mode, and the prowler that the round is against, if there is one.</summary>
    public bool Suits(RULE_JSON rule, GAME_MODE mode, Item? prowler)
    {
        var region = prowler == null ? PROWLER_REGION.ALL : get_prowler_region(content.Find<PROWLER_CONTENT>(prowler.Content)!);
        var (level, stars) = prowler == null ? (0, 0) : (Collection.LevelOf(prowler), Collection.StarsOf(prowler));
        return game_modes_match(rule.game_mode, mode) && regions_match(rule.prowler_region, region)
            && level >= rule.prowler_min_level
            && stars >= rule.prowler_min_stars && (rule.prowler_max_stars == GLOBAL.INVALID_INT || stars <= rule.prowler_max_stars);
    }

    int FactorFor(Account player, Func<RULE_JSON, bool> applies) =>
        For(player).Where(each => applies(each.MainRule)).Select(each => int.Parse(each.Rules[0].value)).LastOrDefault(1);

    static bool IsMet(Account player, RULE_AND_VALUE each) =>
        !is_requirement_rule(each.rule.type) || !rule_needs_currency(each.rule.type)
        || check_currency_requirement_met(each.rule.type, player.Wallet[CurrencyOf(each.rule)], long.Parse(each.value), Refuse);

    static void Refuse(string fault) => throw new ContentException(fault);
}
