namespace Kelvo.Game;

/// <summary>What layouts that arrange all their children begin with.</summary>
static class CHILD_RECTS
{
    /// <summary>The list becomes the children that are switched on, in their order.</summary>
    public static void fill(List<Placement> targets, Node parent)
    {
        targets.Clear();

        foreach (var child in parent.Children)
        {
            if (child.ActiveSelf)
                targets.Add(child.Placement);
        }
    }
}
