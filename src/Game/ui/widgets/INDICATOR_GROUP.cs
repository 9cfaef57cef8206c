/*
 * Keeps the badges that join it in lists by category, and one total over them. Each add, remove or
 * count_modify works the total out afresh from the badges' own counts, so a badge must store its
 * count before it calls. Only a changed total is raised, through one signal for all groups, so
 * listeners have to compare the id. Groups with an id other than NONE also enter a shared table,
 * from which get_count answers.
 */
namespace Kelvo.Game;

/// <summary>Adds up the badges below it, so that a button can tell how much there is to see on the screen behind it.</summary>
public class INDICATOR_GROUP : Component
{
    public GROUP_IDS group_id;

    static readonly SHARED<Dictionary<GROUP_IDS, INDICATOR_GROUP>> groups = new(() => []);

    readonly Dictionary<string, List<INDICATOR>> indicators_by_category = [];
    int total;

    public delegate void INDICATOR_GROUP_CHANGE_DELEGATE(GROUP_IDS group_id, int total);

    public enum GROUP_IDS
    {
        /// <summary>Nobody asks for this group by its id.</summary>
        NONE,
        OWNED_SHOP_ITEMS,
    }

    public static readonly SIGNAL<INDICATOR_GROUP_CHANGE_DELEGATE> indicator_group_changed = new() { may_go_unheard = true };

    /// <summary>0 for a group that is not there.</summary>
    public static int get_count(GROUP_IDS group_id) => groups.value.TryGetValue(group_id, out var group) ? group.total : 0;

    public void add(INDICATOR indicator)
    {
        if (!indicators_by_category.TryGetValue(indicator.group_category, out var indicators))
            indicators_by_category[indicator.group_category] = indicators = [];

        GLOBAL.ASSERT_MESSAGE(!indicators.Contains(indicator), "INDICATOR_GROUP.add() - indicator already exists");
        indicators.Add(indicator);
        update_total();
    }

    public void remove(INDICATOR indicator)
    {
        // The list is looked up by the category under which the badge joined, so group_category
        // must stay the same between add and remove.
        if (!indicators_by_category.TryGetValue(indicator.group_category, out var indicators) || !indicators.Remove(indicator))
        {
            GLOBAL.DEBUG_ERROR("INDICATOR_GROUP.remove() - indicator not found");
            return;
        }

        if (indicators.Count == 0)
            indicators_by_category.Remove(indicator.group_category);

        update_total();
    }

    public void count_modify() => update_total();

    protected override void OnCreated()
    {
        if (group_id == GROUP_IDS.NONE)
            return;

        GLOBAL.ASSERT_MESSAGE(!groups.value.ContainsKey(group_id), $"There are two groups {group_id}");
        groups.value[group_id] = this;
    }

    protected override void OnDestroyed()
    {
        // Another group may have taken the id since, and its entry has to stay.
        if (groups.value.GetValueOrDefault(group_id) == this)
            groups.value.Remove(group_id);
    }

    void update_total()
    {
        var new_total = indicators_by_category.Sum(category => get_category_total(category.Key, category.Value));

        if (new_total == total)
            return;

        // Stored first, so that a listener who calls get_count already gets the new total.
        total = new_total;
        indicator_group_changed.raise?.Invoke(group_id, total);
    }

    static int get_category_total(string category, List<INDICATOR> indicators)
    {
        var counts = indicators.Where(indicator => indicator.IsAlive).Select(indicator => indicator.get_count());
        // Default badges of 2 and 3 give 5, while two badges of 4 in another category give 4. Max
        // would throw if no badge were left alive, hence DefaultIfEmpty.
        return category == INDICATOR.DEFAULT_CATEGORY ? counts.Sum() : counts.DefaultIfEmpty().Max();
    }
}
