namespace Kelvo.Game;

/// <summary>Which layouts can be asked for from outside: those that are switched on, wherever their screen is shown.</summary>
static class LAYOUT_UPDATES
{
    public static void force(IEnumerable<BASE_EDITOR_SCRIPT> layouts, BASE_EDITOR_SCRIPT? but = null)
    {
        // A layout may add and remove objects.
        foreach (var layout in layouts.ToArray())
        {
            if (layout != but && layout is { IsAlive: true, Enabled: true, Node.ActiveSelf: true })
                layout.force_update();
        }
    }

    public static IEnumerable<BASE_EDITOR_SCRIPT> below(Node top) => top.GetAllBelow<BASE_EDITOR_SCRIPT>();
}
