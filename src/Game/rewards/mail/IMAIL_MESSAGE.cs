namespace Kelvo.Game;

/// <summary>Whatever lies in the mailbox: a letter to the player, or an announcement to everybody.</summary>
public interface IMAIL_MESSAGE
{
    string id { get; }

    string category { get; }

    string subject { get; }

    string body { get; }

    bool unread { get; }

    bool claimed { get; }

    /// <summary>In local time, as all moments of messages.</summary>
    DateTime? sent { get; }

    /// <summary>None for a message that stays.</summary>
    DateTime? expires { get; }

    REWARDS rewards { get; }

    /// <summary>The mailbox lists it now.</summary>
    bool should_be_displayed();

    Task mark_as_read();

    /// <summary>Fails when the rewards are still to be had.</summary>
    Task claim_rewards();

    /// <summary>They count for the season, which must not change meanwhile.</summary>
    bool has_battle_pass_tokens_reward() => rewards.currencies.Any(currency => currency.symbol == CURRENCIES.BATTLE_PASS_TOKEN_ID);

    record CURRENCY_REWARD(string symbol, long amount);

    record ITEM_REWARD(string content_id);

    record REWARDS(IReadOnlyList<CURRENCY_REWARD> currencies, IReadOnlyList<ITEM_REWARD> items)
    {
        public bool any => currencies.Count + items.Count > 0;

        public static REWARDS of(MailRewards? attached) => new(
            [.. attached?.Currencies.Select(currency => new CURRENCY_REWARD(currency.Symbol, currency.Amount)) ?? []],
            [.. attached?.Items.Select(item => new ITEM_REWARD(item.ContentId)) ?? []]);
    }
}
