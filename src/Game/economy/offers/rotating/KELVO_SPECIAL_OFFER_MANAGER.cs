namespace Kelvo.Game;

/// <summary>Gives what was bought to a purse of its own, which is forgotten with the gallery.</summary>
public class KELVO_SPECIAL_OFFER_MANAGER : SPECIAL_OFFER_MANAGER
{
    readonly Dictionary<string, IReadOnlyList<InventoryItem>> items = [];

    public Dictionary<string, long> currencies { get; } = [];

    public InventoryView purse => new() { Currencies = currencies, Items = items };

    /// <summary>Without it, what was bought waits in the purse.</summary>
    public bool can_redeem { get; set; } = true;

    /// <summary>Nobody has a stage there.</summary>
    protected override int get_stage_index_for_level() => 0;

    protected override Task<SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE> special_offer_redeem(string content_key, int max_unlocked_stage)
    {
        if (!can_redeem || !items.Remove(content_key, out var bought))
            return Task.FromResult(SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE.FAILED);

        var reward = get_special_offer_reward_content(content_key);

        foreach (var currency in reward.obtainCurrency)
            currencies[currency.symbol.Id] = currencies.GetValueOrDefault(currency.symbol.Id) + currency.amount * bought.Count;
        foreach (var item in bought.SelectMany(_ => reward.obtainItems))
            add_item(item.contentId.Id);

        return Task.FromResult(SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE.SUCCESS);
    }

    public void add_item(string content_id)
    {
        var before = items.GetValueOrDefault(content_id) ?? [];
        items[content_id] = [.. before, new(before.Count, 0, new Dictionary<string, string>())];
    }
}
