/*
 * Gives fixed answers to requests about events, milestones and the pass, without reading or
 * changing the player's account.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules;

/// <summary>Events, milestones and the pass. None of them is running.</summary>
static class LiveEvents
{
    /// <summary>
    /// An empty list, not null, so that callers can go through it.
    /// </summary>
    public static IReadOnlyList<TimedEventView> Show() => [];

    public static MILESTONE_CALENDAR_RESPONSE ShowCalendar(Account player) => new();

    /// <summary>
    /// Claims are turned down by their code, and nothing is paid out.
    /// </summary>
    public static MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE ClaimScoreRewards(Account player) =>
        new() { code = MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE_CODE.ERROR };

    public static MILESTONE_LEADERBOARD_RESPONSE ShowBoard(Account player) =>
        new() { code = MILESTONE_LEADERBOARD_RESPONSE_CODE.NO_MILESTONE_LEADERBOARD_FOUND };

    public static GET_BATTLE_PASS_RESPONSE ShowPass(Account player) => new() { code = GET_BATTLE_PASS_RESPONSE_CODE.NOT_RUNNING };

    public static BATTLE_PASS_CLAIM_REWARDS_RESPONSE ClaimPassRewards(Account player) =>
        new() { code = BATTLE_PASS_CLAIM_REWARDS_RESPONSE.RESPONSE_CODE.NOT_RUNNING };

    /// <summary>
    /// Takes no tokens from the wallet, so those that a player holds stay there.
    /// </summary>
    public static GENERIC_RESPONSE ApplyPassTokens(Account player) => new();
}
