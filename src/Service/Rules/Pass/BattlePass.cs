using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Gifts;
using static Kelvo.Model.Cloud.BATTLE_PASS_CLAIM_REWARDS_PARAMETER;

namespace Kelvo.Service.Rules.Pass;

/// <summary>A season of levels that tokens open, with a reward on each for everybody and one more with the premium pass.</summary>
sealed class BattlePass(ServiceClock clock, Seasons seasons, PassBook book, Progress progress, Rewards rewards)
{
    /// <summary>The running season as the game sees it: two events that no rule counts for.</summary>
    public IEnumerable<TimedEventView> ShowEvents(Account player)
    {
        if (!book.IsOpenTo(player))
            return [];

        var season = seasons.At(clock.Now);
        return new[] { season.Free, season.Premium }.Select(track =>
        {
            var view = track.Show(clock.Now);
            view.ScoreRewards = [.. track.Steps.Select(step => step.Show(earned: false, claimed: false))];
            return view;
        });
    }

    /// <summary>All of <see cref="ShowEvents"/> that changes.</summary>
    public string Summarise(Account player) => book.IsOpenTo(player) ? $"|{seasons.At(clock.Now).Key}" : "";

    /// <summary>Names the running season. What was reached in the one before and never claimed comes by mail.</summary>
    public GET_BATTLE_PASS_RESPONSE Show(Account player)
    {
        if (!book.IsOpenTo(player))
            return new() { code = GET_BATTLE_PASS_RESPONSE_CODE.NOT_RUNNING };

        var season = seasons.At(clock.Now);
        var played = book.SeasonOf(player);
        if (played.Number != season.Number)
        {
            var (steps, cashFactor) = Take(player, played, PASS_TYPE.ALL);
            ForgottenRewards.Send(player, ContentTexts.Forgotten, steps.Select(step => (step.Currency, step.Amount)), cashFactor);
            book.Begin(player, season);
        }
        book.BringPass(player, season);
        BookTokens(player);
        return new()
        {
            free_pass_event_id = season.Free.Id,
            premium_pass_event_id = season.Premium.Id,
            player_level_at_start = book.Read(player, season).player_level_at_start,
        };
    }

    public BATTLE_PASS_CLAIM_REWARDS_RESPONSE Claim(Account player, BATTLE_PASS_CLAIM_REWARDS_PARAMETER parameter)
    {
        if (!book.IsOpenTo(player))
            return new() { code = BATTLE_PASS_CLAIM_REWARDS_RESPONSE.RESPONSE_CODE.NOT_RUNNING };

        var season = book.SeasonOf(player);
        var (steps, cashFactor) = Take(player, season, parameter.pass_type, parameter.pass_type == PASS_TYPE.ALL ? null : parameter.reward_index);
        foreach (var step in steps)
            rewards.Give(player, step.Currency, step.Amount, cashFactor);
        return new()
        {
            rewards = [.. steps.Select(step => new BATTLE_PASS_CLAIM_REWARDS_RESPONSE.REWARD(
                step.Currency, CURRENCIES.get_reward_amount(step.Currency, step.Amount, cashFactor)))],
            epoch_key = season.Key,
        };
    }

    /// <summary>Counts tokens that came into the wallet with a present.</summary>
    public GENERIC_RESPONSE ApplyTokens(Account player)
    {
        BookTokens(player);
        return new();
    }

    void BookTokens(Account player) => book.AddTokens(player, player.Wallet.TakeAll(CURRENCIES.BATTLE_PASS_TOKEN_ID));

    /// <summary>The rewards that are reached and were never taken, in the order of the levels. From now on they are.</summary>
    /// <param name="only">The index of the one level that is meant.</param>
    (List<EventStep> Steps, long CashFactor) Take(Account player, Season season, PASS_TYPE type, int? only = null)
    {
        var data = book.Read(player, season);
        var steps = new List<EventStep>();
        for (var level = 0; level < season.Free.Steps.Count; level++)
        {
            if (only is { } meant && meant != level)
                continue;
            if (type != PASS_TYPE.PREMIUM)
                TakeFrom(season.Free, data.free_rewards_claimed, level);
            if (type != PASS_TYPE.FREE && PassBook.HasPremium(player, season))
                TakeFrom(season.Premium, data.premium_rewards_claimed, level);
        }
        book.Write(player, season, data);
        return (steps, progress.CashFactorAt(data.player_level_at_start));

        void TakeFrom(CalendarEvent track, List<int> claimed, int level)
        {
            if (data.tokens < track.Steps[level].Score || claimed.Contains(level))
                return;

            claimed.Add(level);
            steps.Add(track.Steps[level]);
        }
    }
}
