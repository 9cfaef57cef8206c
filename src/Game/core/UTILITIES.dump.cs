namespace Kelvo.Game;

public partial class UTILITIES
{
    const int SPACES_PER_DEPTH = 2;

    /// <summary>For developers: the object and all below it, a line each, with a "+" for those that are switched on.</summary>
    public static string dump_transform_and_children(Node transform, int depth = 0) =>
        $"{new string(' ', depth * SPACES_PER_DEPTH)}{(transform.ActiveSelf ? '+' : '-')}{transform.Name}\n"
        + string.Concat(transform.Children.Select(child => dump_transform_and_children(child, depth + 1)));
}
