namespace Kelvo.Engine.Layout;

/// <summary>Lays out the groups that need it. Of groups inside each other the outer ones ask first and are asked first.</summary>
sealed class Layouts
{
    readonly HashSet<LayoutGroup> marked = [];

    public void Mark(LayoutGroup group) => marked.Add(group);

    public void Step()
    {
        if (marked.Count == 0)
            return;

        // What is marked meanwhile and isn't reached any more waits for the next frame.
        foreach (var group in marked.ToArray())
        {
            if (marked.Remove(group) && group.IsActiveAndEnabled)
                LayOut(OutermostAround(group));
        }
    }

    static LayoutGroup OutermostAround(LayoutGroup group)
    {
        while (group.Node.Parent?.Get<LayoutGroup>() is { IsActiveAndEnabled: true } outer)
            group = outer;
        return group;
    }

    void LayOut(LayoutGroup outermost)
    {
        var groups = outermost.Node.GetAllBelow<LayoutGroup>().Where(group => group.IsActiveAndEnabled).ToArray();

        foreach (var group in groups.Reverse())
            Lifecycle.Guard(group, group.MeasureWidth);
        foreach (var group in groups)
            Lifecycle.Guard(group, group.SetLayoutHorizontal);
        foreach (var group in groups.Reverse())
            Lifecycle.Guard(group, group.MeasureHeight);
        foreach (var group in groups)
            Lifecycle.Guard(group, group.SetLayoutVertical);

        // Placing children has marked them again.
        marked.ExceptWith(groups);
    }
}
