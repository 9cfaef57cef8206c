using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>The more cash builders or final rounds are started in the same four hours, the more energy the next one takes.</summary>
sealed class RoundPrices(Energy energy, ServiceClock clock)
{
    const int HoursTogether = 4;

    /// <summary>The clock may have been ahead when the hours were written down, and the game shows the price by them.</summary>
    public void Reset(Account player)
    {
        var end = ServiceClock.EpochOf(EndOfPeriod(clock.Now, HoursTogether));
        foreach (var item in new[] { CASH_BUILDER_CONTENT.ITEM_ID, FINAL_PROWLE_CONTENT.ITEM_ID })
        {
            if (player.Items.Find(item) is { } round && round.Number(CASH_BUILDER_CONTENT.ENERGY_COST_RESET_EPOCH_KEY) > end)
                round.Set(CASH_BUILDER_CONTENT.ENERGY_COST_RESET_EPOCH_KEY, end);
        }
    }

    /// <param name="round">The player's item of the round, which counts the starts.</param>
    /// <param name="prices">By how many were started before. The first start costs what the listing says.</param>
    public bool TryPay(Account player, Item round, GAME_MODE mode, ListingContent listing, int[] prices)
    {
        var started = round.Number(CASH_BUILDER_CONTENT.ENERGY_COST_RESET_EPOCH_KEY) > clock.Epoch
            ? round.Number(CASH_BUILDER_CONTENT.ENERGY_TIMES_BOUGHT_BEFORE_RESET_KEY)
            : 0;

        var price = CURRENCIES.get_energy_cost(listing.price.amount, prices, started);
        if (!energy.TryTake(player, price, mode))
            return false;

        round.Set(CASH_BUILDER_CONTENT.ENERGY_TIMES_BOUGHT_BEFORE_RESET_KEY, started + 1);
        round.Set(CASH_BUILDER_CONTENT.ENERGY_COST_RESET_EPOCH_KEY, ServiceClock.EpochOf(EndOfPeriod(clock.Now, HoursTogether)));
        round.Set(CASH_BUILDER_CONTENT.STARTED_KEY, clock.EpochMilliseconds);
        return true;
    }

    static DateTime EndOfPeriod(DateTime now, int hours) => now.Date.AddHours((now.Hour / hours + 1) * hours);
}
