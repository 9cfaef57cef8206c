namespace Kelvo.Engine.Animation;

/// <summary>
/// Which nodes a clip means: "" the animator's own, "#panel" the one of that name somewhere below it, "#panel/title" one
/// below that, "#rows/*" all active children. A "?" at the end says that they, or what is to be moved of them, may be missing.
/// </summary>
sealed class NodePath
{
    readonly string[] names;

    public NodePath(string text)
    {
        Text = text;
        IsOptional = text.EndsWith('?');
        names = text.TrimEnd('?').TrimStart('#').Split('/', StringSplitOptions.RemoveEmptyEntries);
    }

    public string Text { get; }

    public bool IsOptional { get; }

    /// <summary>Which nodes are meant can change without any of them being destroyed.</summary>
    public bool MeansSeveral => names is [.., "*"];

    public IReadOnlyList<Node> Find(Node from)
    {
        var at = from;
        foreach (var name in names)
        {
            if (name == "*")
                return [.. at.Children.Where(child => child.ActiveSelf)];
            if (at.Find(name) is not { } found)
                return [];

            at = found;
        }

        return [at];
    }

    public override string ToString() => Text;
}
