using Kelvo.Model.Backend;

namespace Kelvo.Model.Content;

/// <summary>Links to content under keys of one's own, resolved together in place of one request for each.</summary>
public class CONTENT_LINK_DICTIONARY<K, V> where K : notnull where V : ContentObject
{
    readonly Dictionary<K, ContentRef<V>> dictionary = [];

    public ContentRef<V> this[K key]
    {
        set => dictionary[key] = value;
    }

    public bool try_add(K key, ContentRef<V> link) => dictionary.TryAdd(key, link);

    /// <summary>The contents by key. A key whose content is of another kind is left out.</summary>
    public async Task<Dictionary<K, V>> resolve_async(IContentCatalogue catalogue)
    {
        var contents = (await catalogue.Get(dictionary.Values.Select(link => link.Id).Distinct()))
            .OfType<V>()
            .ToDictionary(content => content.Id);

        return dictionary
            .Where(entry => contents.ContainsKey(entry.Value.Id))
            .ToDictionary(entry => entry.Key, entry => contents[entry.Value.Id]);
    }
}
