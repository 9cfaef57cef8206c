using Kelvo.Model.Content;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules;

/// <summary>Gives what rewards promise. Their cash is written for the first stage and grows with the player's own.</summary>
sealed class Rewards(Progress progress)
{
    public void Give(Account player, string currency, long amount) => Give(player, currency, amount, progress.CashFactorOf(player));

    public void Give(Account player, string currency, long amount, long cashFactor)
    {
        // They count for a season of the pass, and none is running.
        if (currency == CURRENCIES.BATTLE_PASS_TOKEN_ID)
            return;

        player.Wallet.Add(currency, currency == CURRENCIES.CASH_ID ? amount * cashFactor : amount);
    }
}
