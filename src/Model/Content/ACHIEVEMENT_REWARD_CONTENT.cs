/*
 * Lists the items and currencies that a goal's level pays out, each as a reference with a
 * quantity. ResolveLinks looks up the content behind each reference and stores it in the reward,
 * where get_content_object finds it; before that call, or when the lookup finds nothing, it
 * returns null.
 */
namespace Kelvo.Model.Content;

/// <summary>What a level of a goal earns.</summary>
public class ACHIEVEMENT_REWARD_CONTENT : ContentObject
{
    /// <summary>Some of one item or currency.</summary>
    public interface I_REWARD
    {
        string content_id { get; }
        int quantity { get; }
        ContentObject? get_content_object();
    }

    public record ITEM(ContentRef<ItemContent> item, int quantity) : I_REWARD
    {
        /// <summary>
        /// Counts in record equality and the hash code, so linking a reward changes both.
        /// </summary>
        internal ContentObject? content;

        public string content_id => item.Id;
        public ContentObject? get_content_object() => content;
    }

    public record CURRENCY(ContentRef<CurrencyContent> currency, int quantity) : I_REWARD
    {
        internal ContentObject? content;

        public string content_id => currency.Id;
        public ContentObject? get_content_object() => content;
    }

    public List<ITEM> items = [];
    public List<CURRENCY> currencies = [];

    /// <summary>
    /// Adds up repeated entries: 50 and 25 of one currency give 75, and an absent currency gives 0.
    /// A sum beyond int throws.
    /// </summary>
    public int get_currency_amount(string currency_id) =>
        currencies.Where(reward => reward.content_id == currency_id).Sum(reward => reward.quantity);

    public override void ResolveLinks(Func<string, ContentObject?> find)
    {
        foreach (var reward in items)
            reward.content = find(reward.content_id);
        foreach (var reward in currencies)
            reward.content = find(reward.content_id);
    }
}
