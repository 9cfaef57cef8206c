namespace Kelvo.Game;

/// <summary>
/// Has a badge count what a group of badges elsewhere adds up to. It stands above the badge, which is off while there is
/// nothing to count.
/// </summary>
public class GROUP_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;
    public INDICATOR_GROUP.GROUP_IDS group_id;

    protected override void OnEnabled()
    {
        INDICATOR_GROUP.indicator_group_changed.listen(this, set_indicator);
        set_indicator(group_id, INDICATOR_GROUP.get_count(group_id));
    }

    void set_indicator(INDICATOR_GROUP.GROUP_IDS group, int amount)
    {
        if (group == group_id)
            indicator.setup(amount);
    }
}
