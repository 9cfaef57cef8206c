namespace Kelvo.Game;

/// <summary>Where the cheat manager draws over the game.</summary>
public class CHEAT_DISPLAY : Component
{
    public DRAWN_CONTROLS controls = null!;

    /// <summary>The list of objects, which scrolls.</summary>
    public Node object_list = null!;
    public Placement object_list_content = null!;
    public DRAWN_CONTROLS object_rows = null!;

    /// <summary>None until the developers' tools have been loaded.</summary>
    public static readonly SHARED<CHEAT_DISPLAY?> instance = new();

    protected override void OnCreated() => instance.value = this;
}
