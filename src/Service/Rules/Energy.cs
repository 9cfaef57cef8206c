using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules;

/// <summary>Energy comes back by itself, a point in each period, up to the cap. What is given may lie above the cap.</summary>
sealed class Energy(GameContent content, ServiceClock clock, PaidTime paidTime, Scores scores)
{
    readonly RECHARGE_CONTENT rates = content.The<RECHARGE_CONTENT>();

    /// <summary>Adds what has come back since the last time.</summary>
    public void Settle(Account player)
    {
        var state = StateOf(player);
        var updated = state.Number(RECHARGE_CONTENT.LAST_UPDATED_EPOCH_KEY);
        if (updated > clock.Epoch)
        {
            // The machine's clock was set back: a new period begins as soon as time counts again.
            state.Set(RECHARGE_CONTENT.LAST_UPDATED_EPOCH_KEY, paidTime.NextFor(player));
            return;
        }

        var gained = CURRENCIES.get_energy_gained_by_time(
            rates.recharge_rate, rates.recharge_cap, player.Wallet[CURRENCIES.ENERGY_ID], (uint)(clock.Epoch - updated));
        if (gained == 0)
            return;

        updated += gained * rates.recharge_rate;
        player.Wallet.Add(CURRENCIES.ENERGY_ID, gained);
        state.Set(RECHARGE_CONTENT.LAST_UPDATED_EPOCH_KEY, updated);
        paidTime.Pay(player, updated);
    }

    /// <summary>Takes what a round of this mode costs.</summary>
    public bool TryTake(Account player, long amount, GAME_MODE mode)
    {
        var nothingWasComing = player.Wallet.Has(CURRENCIES.ENERGY_ID, rates.recharge_cap);
        if (!player.Wallet.TryTake(CURRENCIES.ENERGY_ID, amount))
            return false;

        scores.Spend(player, CURRENCIES.ENERGY_ID, amount, mode);
        if (nothingWasComing)
            StateOf(player).Set(RECHARGE_CONTENT.LAST_UPDATED_EPOCH_KEY, paidTime.NextFor(player));
        return true;
    }

    public static TextProperties StateOf(Account player) => player.Wallet.PropertiesOf(CURRENCIES.ENERGY_ID);
}
