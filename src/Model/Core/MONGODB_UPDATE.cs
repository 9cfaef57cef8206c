namespace Kelvo.Model;

/// <summary>
/// The changes that turn a stored JSON document into the current one, each at the path of what changed
/// (see <see cref="DocumentPath"/>). New values are kept as compact JSON texts.
/// </summary>
public sealed class MONGODB_UPDATE
{
    /// <summary>Values that are new or different.</summary>
    public OrderedDictionary<string, string> set = [];

    /// <summary>Values that are gone.</summary>
    public List<string> unset = [];

    /// <summary>Arrays that only grew at their end: an array of what was added.</summary>
    public OrderedDictionary<string, string> push = [];

    /// <summary>Arrays that only lost elements at their end: how many are left.</summary>
    public OrderedDictionary<string, int> slice = [];

    public bool is_empty => set.Count + unset.Count + push.Count + slice.Count == 0;

    /// <exception cref="ArgumentException">Both updates change the same path.</exception>
    public void merge(MONGODB_UPDATE other_update)
    {
        add_entries(set, other_update.set);
        unset.AddRange(other_update.unset);
        add_entries(push, other_update.push);
        add_entries(slice, other_update.slice);
    }

    public static void add_entries<T>(OrderedDictionary<string, T> to, OrderedDictionary<string, T> from)
    {
        foreach (var (path, value) in from)
            to.Add(path, value);
    }

    /// <summary>What the value at the path becomes; an empty JSON text when it is removed.</summary>
    public bool has_entry(string key, out string? value)
    {
        if (!unset.Contains(key))
            return set.TryGetValue(key, out value);

        value = GLOBAL.EMPTY_JSON_STRING;
        return true;
    }
}
