using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A badge with a count. A group above it adds up the badges below.</summary>
public class INDICATOR : Component
{
    public const string DEFAULT_CATEGORY = "default";

    public Label? text;

    /// <summary>Badges of another category than the default tell the same news at several places: they count once.</summary>
    public string category = DEFAULT_CATEGORY;

    INDICATOR_GROUP? group;
    int count;

    /// <summary>Under which the group knows it.</summary>
    public string group_category { get; private set; } = DEFAULT_CATEGORY;

    public void setup(int new_count, string? new_category = null)
    {
        UTILITIES.set_object_visible(this, new_count > 0);

        if (new_count > 0 && text != null)
            text.Text = UTILITIES.to_string(new_count);

        category = new_category ?? DEFAULT_CATEGORY;
        update_count(new_count);
    }

    public int get_count() => count;

    protected override void OnCreated() => update_count(count);

    protected override void OnDestroyed() => group?.remove(this);

    void update_count(int new_count)
    {
        var has_changed = count != new_count;
        count = new_count;

        if (group == null)
        {
            group = Node.Parent?.GetAbove<INDICATOR_GROUP>();
            join_group();
        }
        else if (category != group_category)
        {
            group.remove(this);
            join_group();
        }
        else if (has_changed)
        {
            group.count_modify();
        }
    }

    void join_group()
    {
        group_category = category;
        group?.add(this);
    }
}
