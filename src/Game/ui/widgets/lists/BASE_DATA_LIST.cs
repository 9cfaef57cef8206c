namespace Kelvo.Game;

/// <summary>What a list shows, with a name for whoever handles several of them.</summary>
public class BASE_DATA_LIST<T> where T : class, ICloneable
{
    readonly List<T> data_list = [];
    string list_name = "";

    public void init(string name)
    {
        data_list.Clear();
        list_name = name;
    }

    /// <summary>Takes clones, so that later changes of the items don't show.</summary>
    public virtual void copy_list(IReadOnlyList<T> items)
    {
        data_list.Clear();
        data_list.AddRange(items.Select(item => (T)item.Clone()));
    }

    public void copy(BASE_DATA_LIST<T>? other)
    {
        if (other != null)
            copy_list(other.data_list);
    }

    public int get_num_entries() => data_list.Count;

    public T get_entry(int index) => data_list[index];

    public IReadOnlyList<T> get_list() => data_list;

    public string get_list_name() => list_name;

    public void add_entry(T item)
    {
        if (!data_list.Contains(item))
            data_list.Add(item);
    }

    public void remove_entry_at_index(int index)
    {
        if (index < data_list.Count)
            data_list.RemoveAt(index);
    }
}
