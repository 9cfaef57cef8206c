namespace Kelvo.Game;

/// <remarks>What the offer gives: gold, cash and a case.</remarks>
public partial class SPECIAL_OFFER_MANAGER
{
    /// <summary>Occurs in the id of each case.</summary>
    const string SAFE = "safe";

    /// <summary>How each kind of case looks.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<SAFE_TYPE, Node> safe_prefabs = new();

    public enum SAFE_TYPE
    {
        BRONZE = 0,
        SILVER = 1,
        GOLD = 2,
        PLATINUM = 3,
        LEGENDARY = 4,
        INVALID = 5,
    }

    public long get_gold_reward() => get_currency_reward(CURRENCIES.GOLD_ID);

    /// <summary>More on later stages.</summary>
    public long get_cash_reward() =>
        (long)MathF.Ceiling(BASE_UTILITIES.scale_cash_by_stage(get_currency_reward(CURRENCIES.CASH_ID), get_stage_index_for_level()));

    public Node? get_safe_reward_prefab() => safe_prefabs.get_nullable_item(get_safe_type_for_id(get_safe_reward_id()));

    /// <summary>The first kind whose name occurs in the id.</summary>
    public static SAFE_TYPE get_safe_type_for_id(string item_id) =>
        Enum.GetValues<SAFE_TYPE>().FirstOrDefault(type => item_id.Contains($"{type}", StringComparison.OrdinalIgnoreCase), SAFE_TYPE.INVALID);

    /// <summary>By it the cash is scaled.</summary>
    protected abstract int get_stage_index_for_level();

    string get_safe_reward_id() =>
        get_special_offer_reward_content().obtainItems.Find(item => item.contentId.Id.Contains(SAFE, StringComparison.OrdinalIgnoreCase))?.contentId.Id ?? "";

    long get_currency_reward(string currency_id) =>
        get_special_offer_reward_content().obtainCurrency.Find(currency => currency.symbol.Id == currency_id)?.amount ?? 0;

    protected SPECIAL_OFFER_REWARD_CONTENT get_special_offer_reward_content(string reward_id) =>
        special_offer_reward_contents.First(reward => reward.Id == reward_id);

    SPECIAL_OFFER_REWARD_CONTENT get_special_offer_reward_content() =>
        get_special_offer_reward_content(get_current_special_offer_listing_content().offer.obtainItems[0].contentId.Id);
}
