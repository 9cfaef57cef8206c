namespace Kelvo.Game;

/// <summary>A designer's table of objects, such as one picture for each stage, whose keys are enum members by name.</summary>
public class SERIALISABLE_OBJECT_COLLECTION<T1, T2> where T1 : struct, Enum where T2 : class
{
    /// <summary>The entries as the designer wrote them.</summary>
    public List<SERIALISABLE_ITEM> serialisable_items = [];

    /// <summary>One entry for each member, without an object where the designer gave none.</summary>
    public Dictionary<T1, T2?> items => field ??= read_items();

    public T2? get_nullable_item(T1 item_id) => items.GetValueOrDefault(item_id);

    public T2 get_item(T1 item_id)
    {
        var item = get_nullable_item(item_id);
        GLOBAL.ASSERT_MESSAGE(GLOBAL.PTR_IS_VALID(item), $"Accessing an invalid item from {this}");
        return item!;
    }

    public bool has_item(T1 item_id) => GLOBAL.PTR_IS_VALID(get_nullable_item(item_id));

    Dictionary<T1, T2?> read_items()
    {
        var read = Enum.GetValues<T1>().Distinct().ToDictionary(id => id, _ => default(T2));

        // Whoever loads the table has reported the names that are no members.
        foreach (var (name, item) in serialisable_items.Where(entry => entry.name.is_valid))
        {
            if (read[name] == null)
                read[name] = item;
            else
                GLOBAL.DEBUG_ERROR($"Discarding item for name {name} as it has already been deserialized.");
        }

        return read;
    }

    public record struct SERIALISABLE_ITEM(STABLE_ENUM<T1> name, T2? item);
}
