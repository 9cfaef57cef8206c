namespace Kelvo.Model.Content;

/// <summary>One possible reward of a case: a currency or an item, and how likely it is among its neighbours.</summary>
public record REWARD
{
    public ContentRef<ItemContent> item_reward;
    public ContentRef<CurrencyContent> currency_reward;
    public long amount;
    public int frequency;
    public RARITY rarity;

    public bool is_reward_currency => !currency_reward.IsEmpty;
    public bool is_empty => currency_reward.IsEmpty && item_reward.IsEmpty;

    public string? get_currency_reward_id() => currency_reward.IsEmpty ? null : currency_reward.Id;
}

public enum RARITY
{
    Common,
    Rare,
    Epic,
    Legendary,
}
