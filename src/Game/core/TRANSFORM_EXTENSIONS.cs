namespace Kelvo.Game;

public static class TRANSFORM_EXTENSIONS
{
    /// <summary>Takes the child away at once, so that new children can follow in the same frame.</summary>
    public static void destroy_child(this Node parent_transform, int child_index)
    {
        var child = parent_transform.Children[child_index];
        child.SetActive(false);
        child.Name = "Destroying_" + child.Name;
        child.Destroy();
    }

    public static void destroy_children(this Node parent_transform)
    {
        for (var index = parent_transform.Children.Count - 1; index >= 0; index--)
            parent_transform.destroy_child(index);
    }
}
