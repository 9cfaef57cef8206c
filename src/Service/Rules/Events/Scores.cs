using Kelvo.Service.Accounts;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Events;

/// <summary>Counts what players do in rounds for the milestones that run.</summary>
sealed class Scores(RunningEvents running)
{
    /// <summary>A round has brought something of a currency. Tokens that prowlers carry besides are earned too.</summary>
    public void Earn(Account player, string currency, long amount, GAME_MODE mode, Item? prowler = null) =>
        Count(player, amount, mode, prowler, rule =>
            rule.type is MILESTONE_TYPE.EARN or MILESTONE_TYPE.EXTRA_OFFER && RunningEvents.CurrencyOf(rule) == currency);

    /// <summary>A round has taken something of a currency.</summary>
    public void Spend(Account player, string currency, long amount, GAME_MODE mode) =>
        Count(player, amount, mode, null, rule => rule.type == MILESTONE_TYPE.SPEND && RunningEvents.CurrencyOf(rule) == currency);

    public void Win(Account player, GAME_MODE mode, Item? prowler) =>
        Count(player, 1, mode, prowler, rule => rule.type == MILESTONE_TYPE.WIN);

    void Count(Account player, long amount, GAME_MODE mode, Item? prowler, Func<RULE_JSON, bool> counts)
    {
        foreach (var milestone in running.For(player))
        {
            if (!milestone.IsMilestone || !counts(milestone.MainRule) || !running.Suits(milestone.MainRule, mode, prowler))
                continue;

            var score = player.Records.Get<EventScores>().Of(milestone.Id);
            score.Score += amount * long.Parse(milestone.Rules[0].value);

            // It was only over by a clock that was wrong.
            score.IsSettled = false;
        }
    }
}
