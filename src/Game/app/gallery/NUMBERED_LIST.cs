/*
 * Fills a pooled list with items numbered from 1, and lets each entry work out its texts from that
 * number alone. The items hold no texts, so a long list stays cheap to create.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A long list for the gallery and for measurements.</summary>
public class NUMBERED_LIST : POOLED_LIST<NUMBERED_ITEM>
{
    const int NUM_VISIBLE_ENTRIES = 13;

    public int num_items = 10_000;

    protected override void OnStarted()
    {
        var items = new BASE_DATA_LIST<NUMBERED_ITEM>();
        items.copy_list([.. Enumerable.Range(1, num_items).Select(number => new NUMBERED_ITEM { number = number })]);
        init(items, NUM_VISIBLE_ENTRIES);
    }
}

public class NUMBERED_ITEM : ICloneable
{
    public int number;

    /// <summary>
    /// A shallow copy is enough, as the number is the only field.
    /// </summary>
    public object Clone() => MemberwiseClone();
}

public class NUMBERED_ENTRY : LIST_ENTRY
{
    public Label number_label = null!;
    public Label name_label = null!;
    public Label amount_label = null!;

    public override void init_entry(object data, Placement visible_rect, int index)
    {
        var number = ((NUMBERED_ITEM)data).number;
        number_label.Text = UTILITIES.get_string_with_thousand_separators(number);
        name_label.Text = $"Player {number}";
        // Number 1 gets 10,000,000,000 and number 10,000 gets 1,000,000. Numbers start at 1, so
        // nothing is divided by zero.
        amount_label.Text = $"<sprite=2> {UTILITIES.get_divided_amount_with_commas_and_suffix(10_000_000_000 / number, decimal_places: 2)}";
    }
}
