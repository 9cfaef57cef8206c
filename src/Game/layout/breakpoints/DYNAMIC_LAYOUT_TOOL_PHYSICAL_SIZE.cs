using System.Numerics;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Chooses its value by how large the screen is in the player's hands: its diagonal in inches.</summary>
public class DYNAMIC_LAYOUT_TOOL_PHYSICAL_SIZE : RECT_BREAKPOINT_TOOL
{
    public List<float>? baseValues;

    /// <summary>To try other sizes; 0 measures.</summary>
    public float physicalSizeOverride;

    /// <summary>Shows the size in whole inches.</summary>
    public Label? physicalSizeText;

    public float rootPhysicalSize =>
        physicalSizeOverride > 0 ? physicalSizeOverride : new Vector2(World.Screen.Width, World.Screen.Height).Length() / World.Screen.DotsPerInch;

    protected override List<float>? breakpoints => baseValues;

    protected override float measure => rootPhysicalSize;

    public override void update_body()
    {
        if (World.Screen.DotsPerInch <= 0)
            return;

        if (physicalSizeText != null)
            UTILITIES.set_write_only_text(physicalSizeText, (int)rootPhysicalSize);

        base.update_body();
    }
}
