using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Rules.Pass;

namespace Kelvo.Service.Rules;

/// <summary>Gives what rewards promise. Their cash is written for the first stage and grows with the player's own.</summary>
sealed class Rewards(Progress progress, PassBook pass)
{
    public void Give(Account player, string currency, long amount) => Give(player, currency, amount, progress.CashFactorOf(player));

    public void Give(Account player, string currency, long amount, long cashFactor)
    {
        if (currency == CURRENCIES.BATTLE_PASS_TOKEN_ID)
            pass.AddTokens(player, amount);
        else
            player.Wallet.Add(currency, CURRENCIES.get_reward_amount(currency, amount, cashFactor));
    }
}
