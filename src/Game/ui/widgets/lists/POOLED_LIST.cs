using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>
/// A list of any length with rows for two screens. A row that has left the view at one end is filled anew at the other, and
/// the content grows with it.
/// </summary>
public abstract partial class POOLED_LIST<T> : Component where T : class, ICloneable
{
    const int DEFAULT_VISIBLE_ENTRIES = 10;

    public LIST_ENTRY entry_prefab = null!;
    public ScrollView scroll_rect = null!;

    /// <summary>Where rows wait that a short list has no use for. Needed where a list can be shorter than its rows.</summary>
    public Node? inactive_entries_root;

    protected float entry_height;
    protected float gap_height;
    protected int max_entries;

    // In the order in which they lie.
    readonly List<LIST_ENTRY> entries = [];
    BASE_DATA_LIST<T>? data_array;
    INIT_ENTRY_DELEGATE? init_entry_delegate;

    public delegate void INIT_ENTRY_DELEGATE(LIST_ENTRY entry, T data, Placement visible_rect, int index);

    /// <summary>The items that the first and the last row show.</summary>
    protected int top_data_index { get; private set; }

    protected int bottom_data_index { get; private set; }

    public Placement list_root => scroll_rect.Content;

    public Placement list_viewport => scroll_rect.Viewport;

    /// <summary>Puts the first rows in their places. After that it is switched off, since the list moves them itself.</summary>
    protected DYNAMIC_LAYOUT_GROUP? dynamic_layout_group => list_root.Node.Get<DYNAMIC_LAYOUT_GROUP>();

    protected int num_pool_entries => entries.Count;

    protected float entry_distance => entry_height + gap_height;

    /// <summary>Fills the list from its first item on.</summary>
    public void init(BASE_DATA_LIST<T>? data, int num_visible_entries = DEFAULT_VISIBLE_ENTRIES)
    {
        data_array = data;
        set_max_entries(data?.get_num_entries() ?? max_entries);

        create_entries_if_needed(num_visible_entries);
        update_layout();

        top_data_index = 0;
        setup_initial_entries();

        update_layout();
        calculate_initial_list_height();
        update_optional_scrollbar();
        scroll_to_top();
    }

    /// <summary>Rows are filled by this in place of their own <see cref="LIST_ENTRY.init_entry"/>.</summary>
    public void set_init_entry_delegate(INIT_ENTRY_DELEGATE? callback) => init_entry_delegate = callback;

    public virtual void empty_list()
    {
        foreach (var entry in entries.ToArray())
            make_spare(entry);
    }

    public LIST_ENTRY get_entry_at_index(int pool_index)
    {
        GLOBAL.ASSERT_MESSAGE(pool_index < entries.Count, $"There is no row {pool_index}");
        return entries[pool_index];
    }

    public LIST_ENTRY? get_entry_at_index_if_exists(int pool_index) => entries.ElementAtOrDefault(pool_index);

    public void set_max_entries(int new_max_entries) => max_entries = new_max_entries;

    public void update_bottom_data_index(int index) => bottom_data_index = Math.Clamp(index, 0, Math.Max(0, max_entries - 1));

    public float get_entry_height() => entry_height;

    public float get_gap_height() => gap_height;

    protected virtual void set_entries_height()
    {
        if (entries.Count > 0)
            entry_height = entries[0].Placement.Height * entries[0].Placement.Scale.Y;

        if (dynamic_layout_group is { } layout)
            gap_height = layout.gaps;
    }

    protected virtual void create_entries_if_needed(int num_visible_entries)
    {
        entries.Clear();
        entries.AddRange(list_root.Node.Children.Select(child => child.Get<LIST_ENTRY>()).OfType<LIST_ENTRY>());

        if (entries.Count < 2 * num_visible_entries)
            create_new_entries(2 * num_visible_entries - entries.Count);

        set_entries_height();
    }

    protected virtual void create_new_entries(int num_entries)
    {
        var spare = inactive_entries_root?.Children.Select(child => child.Get<LIST_ENTRY>()).OfType<LIST_ENTRY>().Take(num_entries).ToArray() ?? [];

        foreach (var entry in spare)
            entry.Node.SetParent(list_root.Node);

        entries.AddRange(spare);

        for (var i = spare.Length; i < num_entries; i++)
            entries.Add(UTILITIES.create_instance(entry_prefab, list_root.Node));
    }

    protected virtual void setup_initial_entries()
    {
        if (data_array == null)
            return;

        for (var i = 0; i < Math.Min(entries.Count, max_entries); i++)
            init_entry(entries[i], i, added_at_bottom: true);

        foreach (var entry in entries.Skip(max_entries).ToArray())
            make_spare(entry);

        update_bottom_data_index(Math.Min(max_entries, entries.Count) - 1);
    }

    /// <summary>For lists whose content holds more than the first rows.</summary>
    protected virtual void calculate_initial_list_height() { }

    protected virtual void init_entry(LIST_ENTRY entry, int data_index, bool added_at_bottom)
    {
        var data = data_array!.get_entry(data_index);

        if (init_entry_delegate != null)
            init_entry_delegate(entry, data, list_viewport, data_index);
        else
            entry.init_entry(data, list_viewport, data_index);
    }

    /// <summary>Tells the scroll bar how much of the list has no rows yet.</summary>
    protected virtual void update_optional_scrollbar() =>
        scroll_rect.HeightToCome = Math.Max(0, max_entries - 1 - bottom_data_index) * entry_distance;

    void make_spare(LIST_ENTRY entry)
    {
        entry.reset();

        if (inactive_entries_root == null)
            return;

        entry.Node.SetParent(inactive_entries_root);
        entries.Remove(entry);
    }

    void update_layout()
    {
        if (dynamic_layout_group is not { } layout)
            return;

        layout.Enabled = false;
        layout.force_update();
    }

    void scroll_to_top()
    {
        scroll_rect.NormalisedPosition = scroll_rect.NormalisedPosition with { Y = 1 };
        last_offset = scroll_rect.Offset.Y;
    }
}
