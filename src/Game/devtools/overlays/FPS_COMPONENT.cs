/*
 * Feeds the clock to a FRAME_RATE in each step and writes its average into a label, which reads
 * 0fps until the first second has been measured. Outside development builds the object hides
 * itself on creation.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells how many pictures a second developers see. Players don't.</summary>
public class FPS_COMPONENT : Component
{
    const float DELAY_BETWEEN_AVG_FPS = 1;

    public Label label = null!;

    readonly FRAME_RATE frame_rate = new(DELAY_BETWEEN_AVG_FPS);

    protected override void OnCreated()
    {
        if (!GLOBAL.IS_DEVELOPMENT_BUILD)
            UTILITIES.hide_object(this);
    }

    protected override void OnStep()
    {
        frame_rate.measure(World.Clock);
        label.Text = $"{frame_rate.avg_fps:0}fps";
    }
}
