using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Pass;
using Kelvo.Service.Rules.Prowlers;
using Kelvo.Service.Rules.Rounds;

namespace Kelvo.Service.Rules.Gifts;

/// <summary>
/// Pays for goals. The game counts how far they are; the service remembers what it has paid, pays each level once, and
/// checks what it can count itself.
/// </summary>
sealed class Goals(
    GameContent content, ServiceClock clock, PaidTime paidTime, Progress progress, Collection collection, PassBook pass, Rewards rewards)
{
    const int HoursBetweenFreeCases = 4;
    const int HoursOfDay = 24;
    const string NotReached = "This is not reached yet.";

    static readonly ACHIEVEMENT_ID[] fullHouse =
    [
        ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY, ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON,
        ACHIEVEMENT_ID.DAILY3_FINAL_SHOWDOWN, ACHIEVEMENT_ID.DAILY4_GET_LUCKY,
    ];

    readonly Dictionary<string, ACHIEVEMENT_CONTENT> goals =
        content.Every<ACHIEVEMENT_CONTENT>().ToDictionary(goal => goal.achievement_id.ToString());

    public GENERIC_RESPONSE Claim(Account player, ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS parameters)
    {
        if (!goals.TryGetValue(parameters.spend, out var goal))
            return Refuse($"There is no goal {parameters.spend}.");

        var asked = goal.levels.FindIndex(level => level.reward.Id == parameters.reward_id);
        if (asked < 0)
            return Refuse($"{parameters.spend} doesn't give {parameters.reward_id}.");

        var refusal = HoursBetween(goal.achievement_id) is { } hours
            ? BookPeriod(player, goal, asked, PeriodOf(hours), hours)
            : BookLevel(player, goal, asked);
        if (refusal != null)
            return Refuse(refusal);

        Pay(player, content.Get(goal.levels[asked].reward));
        return new();
    }

    /// <summary>Daily goals count from what was done before midnight. What was reached until then and not claimed comes by mail.</summary>
    public void BeginDay(Account player)
    {
        var day = PeriodOf(HoursOfDay);

        // After a clock that was ahead for some hours, what was done meanwhile counts on.
        if (player.Records.See<DayOfDeeds>().Day is var last && (last == day || last == day + 1))
            return;

        SendForgotten(player, last);

        var today = player.Records.Get<DayOfDeeds>();
        today.Day = day;
        today.Before = player.Records.Get<Deeds>() with { };

        // A round that was paid for and can still be played belongs to the day on which it is.
        if (HeadToHeadCards.AreOpen(player))
            today.Before.HeadToHeadsStarted--;
        if (player.Records.Get<Finals>().Running)
            today.Before.FinalsStarted--;
    }

    void SendForgotten(Account player, long day)
    {
        var forgotten = goals.Values
            .Where(goal => HoursBetween(goal.achievement_id) == HoursOfDay && IsForgotten(player, goal))
            .Where(goal => PaidTime.TryBookOnce(player, NameOf(goal.achievement_id), day))
            .SelectMany(goal => content.Get(goal.levels[0].reward).currencies)
            .Where(reward => reward.content_id != CURRENCIES.BATTLE_PASS_TOKEN_ID || pass.IsOpenTo(player));

        ForgottenRewards.Send(
            player, ContentTexts.ForgottenGoals, forgotten.Select(reward => (reward.content_id, (long)reward.quantity)), progress.CashFactorOf(player));
    }

    /// <summary>The game knows which full house is the one of the day, and what the service doesn't see.</summary>
    bool IsForgotten(Account player, ACHIEVEMENT_CONTENT goal)
    {
        var shown = player.Document.Content.achievements_save_data.Find(each => each.content_id == goal.Id);
        return shown is not { level: > 0 } && (Count(player, goal.achievement_id) ?? shown?.progress ?? 0) >= goal.get_objective(0);
    }

    /// <summary>For what is paid once ever, level by level. Says why it isn't paid now, or nothing when it is booked.</summary>
    string? BookLevel(Account player, ACHIEVEMENT_CONTENT goal, int asked)
    {
        var paid = player.Records.Get<PaidGoals>().LevelsByName;
        var name = NameOf(goal.achievement_id);
        var level = Math.Max(asked, paid.GetValueOrDefault(name));
        if (level > asked && !(goal.repeat_last && asked == goal.levels.Count - 1))
            return "This was paid before.";
        if (!IsReached(player, goal, level))
            return NotReached;

        paid[name] = level + 1;
        return null;
    }

    /// <summary>As <see cref="BookLevel"/>, for what comes again each day or every few hours.</summary>
    string? BookPeriod(Account player, ACHIEVEMENT_CONTENT goal, int level, long period, int hours)
    {
        var name = NameOf(goal.achievement_id);
        if (goal.achievement_id == ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD2 && !HasMissedACase(player, name, period))
            return "No free case was missed.";
        if (!IsReached(player, goal, level))
            return NotReached;

        return paidTime.TryBook(player, name, period, hours) ? null : "This was paid before, or the clock was set back.";
    }

    bool IsReached(Account player, ACHIEVEMENT_CONTENT goal, int level) =>
        goal.get_objective(level) is { } objective && (Count(player, goal.achievement_id) ?? objective) >= objective;

    void Pay(Account player, ACHIEVEMENT_REWARD_CONTENT reward)
    {
        foreach (var currency in reward.currencies)
            rewards.Give(player, currency.content_id, currency.quantity);
        foreach (var item in reward.items)
        {
            for (var i = 0; i < item.quantity; i++)
                player.Items.Add(item.content_id);
        }
    }

    /// <summary>Variants of a goal are paid as one.</summary>
    static string NameOf(ACHIEVEMENT_ID goal) => goal switch
    {
        ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_US_STARTER
            or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER => nameof(ACHIEVEMENT_ID.ACH2_WIN_PROWLES),
        ACHIEVEMENT_ID.DAILY11_FULL_HOUSE2 => nameof(ACHIEVEMENT_ID.DAILY5_FULL_HOUSE),
        ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD2 => nameof(ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD1),
        _ => goal.ToString(),
    };

    /// <summary>How long it takes until it can be had again; nothing for what is paid once ever.</summary>
    static int? HoursBetween(ACHIEVEMENT_ID goal) => goal switch
    {
        < ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY => null,
        ACHIEVEMENT_ID.DAILY13_ACHIEVEMENT_HUNTER or ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED => null,
        ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD => 12,
        ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD1 or ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD2 => HoursBetweenFreeCases,
        _ => HoursOfDay,
    };

    long PeriodOf(int hours) => PaidTime.SlotAt(clock.Epoch, hours);

    /// <summary>A case that was missed earlier the same day comes with the next one.</summary>
    static bool HasMissedACase(Account player, string name, long period) =>
        period % (HoursOfDay / HoursBetweenFreeCases) > 0 && !PaidTime.IsBooked(player, name, period - 1);

    /// <summary>How often it was done, as far as the service sees it; else nothing, and the game is believed.</summary>
    long? Count(Account player, ACHIEVEMENT_ID goal)
    {
        var deeds = player.Records.Get<Deeds>();
        var before = player.Records.Get<DayOfDeeds>().Before;
        return goal switch
        {
            ACHIEVEMENT_ID.ACH1_COMPLETE_CASH_BUILDERS => deeds.CashBuilders,
            ACHIEVEMENT_ID.ACH2_WIN_PROWLES or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER
                or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_US_STARTER or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER => deeds.HeadToHeadsWon + deeds.ShootoutsWon,
            ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES => deeds.FinalsWon,
            ACHIEVEMENT_ID.ACH6_WIN_TOTAL_CASH => player.Document.Standing.AllTimeScore,
            ACHIEVEMENT_ID.ACH8_RANK_UP_PROWLERS => deeds.StarsAdded,
            ACHIEVEMENT_ID.ACH9_REACH_PLAYER_LEVEL => progress.LevelOf(player),
            ACHIEVEMENT_ID.ACH12_COLLECT_PROWLERS => collection.Of(player).Count,

            ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY => deeds.CashBuilders - before.CashBuilders,
            ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON => deeds.HeadToHeadsStarted - before.HeadToHeadsStarted,
            ACHIEVEMENT_ID.DAILY3_FINAL_SHOWDOWN => deeds.FinalsStarted - before.FinalsStarted,
            ACHIEVEMENT_ID.DAILY4_GET_LUCKY => deeds.CasesOpened - before.CasesOpened,
            ACHIEVEMENT_ID.DAILY7_VICTORIOUS_CHAMPION => deeds.FinalsWon - before.FinalsWon,
            ACHIEVEMENT_ID.DAILY8_POWER_UP => deeds.LevelsAdded - before.LevelsAdded,
            ACHIEVEMENT_ID.DAILY14_OQS_CHALLENGED => deeds.Shootouts - before.Shootouts,
            ACHIEVEMENT_ID.DAILY5_FULL_HOUSE or ACHIEVEMENT_ID.DAILY11_FULL_HOUSE2 => fullHouse.Count(each =>
                Count(player, each) >= goals[each.ToString()].get_objective(0)),
            _ => null,
        };
    }

    static GENERIC_RESPONSE Refuse(string why) => new() { success = false, message = why };

    sealed class DayOfDeeds
    {
        public long Day { get; set; }
        public Deeds Before { get; set; } = new();
    }

    sealed class PaidGoals
    {
        public Dictionary<string, int> LevelsByName { get; set; } = [];
    }
}
