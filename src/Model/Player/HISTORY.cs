/*
 * Each way in, by add_item, set_capacity or deserializing, ends in forget_oldest, which keeps the
 * list within its capacity.
 */
using System.Text.Json.Serialization;

namespace Kelvo.Model.Player;

/// <summary>The newest few of a row of items, kept oldest first.</summary>
public class HISTORY<T> : IJsonOnDeserialized
{
    public List<T> data = [];
    public int capacity;

    /// <summary>
    /// Capacity stays 0, so added items are dropped at once until it is set.
    /// </summary>
    public HISTORY()
    {
    }

    public HISTORY(int capacity) => this.capacity = capacity;

    public int num_items => data.Count;

    public void add_item(T item)
    {
        data.Add(item);
        forget_oldest();
    }

    public T get_item_in_oldest_to_newest_order(int index) => data[index];

    public T get_item_in_newest_to_oldest_order(int index) => data[^(index + 1)];

    public void set_capacity(int new_capacity)
    {
        capacity = new_capacity;
        forget_oldest();
    }

    /// <summary>
    /// With 22 items and a capacity of 20 the first two go; below capacity, Max turns the negative
    /// count into 0.
    /// </summary>
    void forget_oldest() => data.RemoveRange(0, Math.Max(0, data.Count - capacity));

    void IJsonOnDeserialized.OnDeserialized() => forget_oldest();
}
