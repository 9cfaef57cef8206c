/*
 * Switches the host's television flag, then brings layout, controls and selection into line with
 * it.
 */
namespace Kelvo.Game;

/// <summary>Shows what is on and below its object as on a television.</summary>
public class TELEVISION_TRIAL : Component
{
    public SET_FIRST_SELECTED selection = null!;

    public void switch_television(bool is_television)
    {
        // Comes first, so that the forced layout and the controls already find the new value.
        World.Host.IsTelevision = is_television;

        LAYOUT_UPDATES.force(LAYOUT_UPDATES.below(Node));

        foreach (var controls in Node.GetAllBelow<TV_CONTROLS>())
            controls.set_can_update();

        if (is_television)
            selection.activate();
        else
            selection.deactivate();
    }

    protected override void OnDisabled() => World.Host.IsTelevision = false;
}
