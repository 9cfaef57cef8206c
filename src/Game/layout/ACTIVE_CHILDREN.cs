namespace Kelvo.Game;

/// <summary>What lists are read with that hold an entry for each number of objects that are on.</summary>
static class ACTIVE_CHILDREN
{
    /// <summary>Only their own switches count, not those of what they lie on.</summary>
    public static int count(List<Node>? group) => group?.Count(child => child.ActiveSelf) ?? 0;

    /// <returns>None while all are off, or if the list is too short.</returns>
    public static float? get_entry(List<float>? entries, int num_active) =>
        num_active > 0 && num_active <= entries?.Count ? entries[num_active - 1] : null;
}
