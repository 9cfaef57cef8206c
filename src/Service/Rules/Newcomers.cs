using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules;

/// <summary>What everybody starts with.</summary>
sealed class Newcomers(GameContent content, ServiceClock clock)
{
    public void SetUp(Account player)
    {
        Repair(player);
        foreach (var (currency, amount) in content.NewAccount.Wallet)
            player.Wallet.Add(Ids.Currency(currency), amount);
        Energy.StateOf(player).Set(RECHARGE_CONTENT.LAST_UPDATED_EPOCH_KEY, clock.Epoch);
    }

    /// <summary>The game needs to see every currency, also where there is none of it, and the items that rounds are kept on.</summary>
    public void Repair(Account player)
    {
        foreach (var currency in content.Every<CurrencyContent>())
            player.Wallet.Add(currency.Id, 0);

        foreach (var (item, properties) in content.NewAccount.Items)
        {
            if (player.Items.Find(item) != null)
                continue;

            var added = player.Items.Add(item);
            foreach (var (name, value) in properties)
                added.Set(name, value);
        }
    }

    /// <summary>Every round brings experience, also a lost one.</summary>
    public static bool IsOne(Account player) => !player.Wallet.Has(CURRENCIES.PLAYER_XP_ID, 1);
}
