using Kelvo.Model.Cloud;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Gifts;

namespace Kelvo.Service.Rules.Events;

/// <summary>What players have reached in events, and what they get for it.</summary>
sealed class Milestones(ServiceClock clock, EventCalendar calendar, Progress progress, Rewards rewards)
{
    /// <summary>How long a milestone can still be looked at and claimed after its end.</summary>
    static readonly TimeSpan review = TimeSpan.FromDays(1);

    public EVENT_VIEW Show(Account player, CalendarEvent each)
    {
        var score = player.Records.See<EventScores>().Find(each.Id) ?? new EventScore();
        var earned = StepsEarned(player, each, score);
        var view = each.Show(clock.Now);
        view.Score = score.Score;
        view.ScoreRewards = [.. each.Steps.Select((step, index) => step.Show(earned: index < earned, claimed: index < score.StepsPaid))];
        return new(view) { stat_json = { next_claim_index = score.StepsPaid, running_total = score.Score } };
    }

    /// <summary>All of <see cref="Show"/> that changes while it runs.</summary>
    public static string Summarise(Account player, CalendarEvent each) =>
        player.Records.See<EventScores>().Find(each.Id) is { } score ? $"|{each.Id} {score.Score} {score.StepsPaid}" : $"|{each.Id}";

    public MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE Claim(Account player, string eventId)
    {
        var week = ServiceClock.WeekOf(clock.Now);
        var recent = calendar.OfWeek(week - 1).Concat(calendar.OfWeek(week));
        if (recent.FirstOrDefault(each => each.Id == eventId) is not { IsMilestone: true } milestone || milestone.Start > clock.Now)
            return new() { code = MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE_CODE.ERROR };

        var steps = TakeSteps(player, milestone);
        foreach (var step in steps)
            rewards.Give(player, step.Currency, step.Amount);
        return new()
        {
            views = [Show(player, milestone)],
            claimed_reward_ids = [.. steps.Select(step => step.Currency)],
            claimed_reward_quantities = [.. steps.Select(step => step.Amount)],
        };
    }

    /// <summary>What was earned and not taken while the milestone could be looked at comes by mail.</summary>
    public void SendForgotten(Account player)
    {
        foreach (var score in player.Records.Get<EventScores>().Events.Where(each => !each.IsSettled))
        {
            if (calendar.Find(score.Id) is not { } milestone || clock.Now < milestone.End + review)
                continue;

            ForgottenRewards.Send(
                player, ContentTexts.Forgotten, TakeSteps(player, milestone).Select(step => (step.Currency, step.Amount)), progress.CashFactorOf(player));
            score.IsSettled = true;
        }
    }

    /// <summary>The steps that are earned and not paid. From now on they are.</summary>
    List<EventStep> TakeSteps(Account player, CalendarEvent milestone)
    {
        if (player.Records.Get<EventScores>().Find(milestone.Id) is not { } score)
            return [];

        var earned = StepsEarned(player, milestone, score);
        var steps = milestone.Steps.Take(earned).Skip(score.StepsPaid).ToList();
        score.StepsPaid = Math.Max(score.StepsPaid, earned);
        return steps;
    }

    /// <summary>The last steps are for players who have come far.</summary>
    int StepsEarned(Account player, CalendarEvent milestone, EventScore score)
    {
        var last = milestone.Rules.Select(each => each.rule.stage_cap).FirstOrDefault(caps => caps.Length > 0)?[progress.StageIndexOf(player)];
        return milestone.Steps.Take(last + 1 ?? milestone.Steps.Count).Count(step => score.Score >= step.Score);
    }
}
