namespace Kelvo.Game;

/// <summary>Lays out what is on or below another object, when asked or in every frame.</summary>
public class DYNAMIC_UPDATE_LAYOUT : BASE_EDITOR_SCRIPT
{
    public Node? target;

    /// <summary>With the children: everything below the object three levels above this one.</summary>
    public bool useParent;
    public bool includeChildren;
    public bool updateEveryFrame;

    /// <summary>Also when another layout asks for it.</summary>
    public bool updateWithRotation;

    // Those that were found last are asked again when nothing says where to look.
    BASE_EDITOR_SCRIPT[] targets = [];

    public void DynamicUpdateLayout()
    {
        if (get_top() is { } top)
            targets = [.. includeChildren ? LAYOUT_UPDATES.below(top) : top.Components.OfType<BASE_EDITOR_SCRIPT>()];

        LAYOUT_UPDATES.force(targets, but: this);
    }

    public override void update_body()
    {
        if (updateWithRotation)
            DynamicUpdateLayout();
    }

    protected override void OnStep()
    {
        if (updateEveryFrame)
            DynamicUpdateLayout();
    }

    Node? get_top() => useParent ? Node.Parent?.Parent?.Parent : target;
}
