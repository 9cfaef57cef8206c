namespace Kelvo.Game;

/// <summary>What the cheat manager draws over the game.</summary>
public class CHEAT_DISPLAY : Component
{
    public DRAWN_CONTROLS controls = null!;

    /// <summary>The list of objects, which scrolls.</summary>
    public Placement object_list = null!;
    public Placement object_list_content = null!;
    public DRAWN_CONTROLS object_rows = null!;

    protected override void OnLateStep()
    {
        if (CHEAT_MANAGER.get() is { Enabled: true } manager)
            manager.draw(this);

        controls.finish();
        object_list.Node.SetActive(object_rows.finish());
    }
}
