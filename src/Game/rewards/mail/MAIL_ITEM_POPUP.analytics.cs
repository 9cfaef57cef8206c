/*
 * Reports a successful claim as one "mailedReward" event. log_rewards_event starts the work
 * without waiting for it; the async part first finds the reason, which may take a content request,
 * then sums the amounts by currency and spreads them over a fixed set of fields.
 */
namespace Kelvo.Game;

/// <remarks>Reports what players get by mail, and why.</remarks>
public partial class MAIL_ITEM_POPUP
{
    const string MAIL_LEAGUE = "league";
    const string MAIL_WELCOME = "welcome";
    const string MAIL_SUPPORT = "support";
    const int CASE_COINS_REPORTED = 4;

    static readonly string[] reported_cases =
        ["basic_case", "vorrak_case", "cash_case", "prowler_xp_case", "country_case", "mega_case", "premium_case", "pushback_case", "quorrel_case"];

    void log_rewards_event(IMAIL_MESSAGE claimed)
    {
        // A gift of items alone is not reported.
        if (claimed.rewards.currencies.Count > 0)
            World.MainThread.Forget(log_rewards_event_async(claimed));
    }

    static async Task log_rewards_event_async(IMAIL_MESSAGE claimed)
    {
        var parameters = new Dictionary<string, object> { ["rewardReason"] = await get_reward_reason(claimed) };
        // One sum for each symbol: 50 and 30 of the same currency count as 80 and take up one
        // field.
        var sums = claimed.rewards.currencies.GroupBy(currency => currency.symbol, currency => currency.amount)
            .Select(group => (Id: group.Key, Amount: group.Sum())).ToList();
        var case_coins = sums.Where(sum => sum.Id.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.OrdinalIgnoreCase)).Take(CASE_COINS_REPORTED).ToList();
        parameters["goldReward"] = sum_of(CURRENCIES.GOLD_ID);
        parameters["cashReward"] = sum_of(CURRENCIES.CASH_ID);

        // Four pairs are written even if there are fewer kinds; the spare ones get an empty name
        // and 0.
        for (var i = 0; i < CASE_COINS_REPORTED; i++)
        {
            parameters[$"caseCoin_0{i + 1}"] = i < case_coins.Count ? get_case_desc(case_coins[i].Id) : "";
            parameters[$"caseCoinValue_0{i + 1}"] = case_coins.ElementAtOrDefault(i).Amount;
        }

        // Except takes out just the case coins that have a field, so a fifth kind is counted here.
        parameters["otherValue"] = sums.Except(case_coins).Where(sum => sum.Id is not (CURRENCIES.GOLD_ID or CURRENCIES.CASH_ID)).Sum(sum => sum.Amount);
        F2P_ANALYTICS_MANAGER.log_event("mailedReward", parameters);

        // Find gives a default tuple when the currency is missing, hence 0.
        long sum_of(string id) => sums.Find(sum => sum.Id == id).Amount;
    }

    static async Task<string> get_reward_reason(IMAIL_MESSAGE claimed)
    {
        // Without a category the subject may tell.
        var told = claimed.category == "" ? claimed.subject : claimed.category;

        // The order of the array decides when several words occur: "Support for your league" is
        // reported as league.
        if (new[] { MAIL_LEAGUE, MAIL_WELCOME, MAIL_SUPPORT }.FirstOrDefault(reason => told.Contains(reason, StringComparison.OrdinalIgnoreCase)) is { } known)
            return known;

        if (claimed.category == "" || BATTLE_PASS_MANAGER.get().battle_pass_content is not { } pass)
            return MAIL_SUPPORT;

        var pass_mail = await BACKEND.api.Content.Get(pass.start_mail_properties);
        // A category that begins like that of the pass's start mail is reported whole, with
        // whatever follows the common part.
        return claimed.category.StartsWith(pass_mail.category, StringComparison.Ordinal) ? claimed.category : MAIL_SUPPORT;
    }

    static string get_case_desc(string currency_id) =>
        reported_cases.FirstOrDefault(name => currency_id.Contains(name, StringComparison.Ordinal)) ?? "unknown";
}
