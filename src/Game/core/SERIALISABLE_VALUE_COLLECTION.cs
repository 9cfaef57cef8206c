namespace Kelvo.Game;

/// <summary>A designer's table of plain values whose keys are enum members by name; what is not set reads as 0.</summary>
public class SERIALISABLE_VALUE_COLLECTION<T1, T2> where T1 : struct, Enum where T2 : struct
{
    /// <summary>The entries as the designer wrote them; of several for one member the last one counts.</summary>
    public List<SERIALISABLE_ITEM> serialisable_items = [];

    /// <summary>One value for each member, in the order of the enum.</summary>
    public List<T2> items => field ??= read_items();

    public string[] get_item_names() => Enum.GetNames<T1>();

    public T2 get_item(T1 item_id) => items[Convert.ToInt32(item_id)];

    List<T2> read_items()
    {
        var read = new List<T2>(new T2[get_item_names().Length]);

        foreach (var (name, item) in serialisable_items.Where(entry => entry.name.is_valid))
            read[name.as_int] = item;

        return read;
    }

    public record struct SERIALISABLE_ITEM(STABLE_ENUM<T1> name, T2 item);
}
