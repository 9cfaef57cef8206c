using System.Collections;
using System.Numerics;

namespace Kelvo.Game;

/// <summary>Somebody on the ladder. It covers the rung on which it stands, so what lies on it keeps its place there.</summary>
public class LADDER_RUNNER : Component
{
    const float HOP_SECONDS = 0.4f;
    const float HOP_HEIGHT = 90;

    public void stand_on(Node place)
    {
        StopAllRoutines();
        Node.SetActive(true);
        Placement.Shift = Vector2.Zero;
        Placement.Size = place.Placement.Size;
        Placement.ScenePosition += place.Placement.SceneCentre - Placement.SceneCentre;
    }

    public void hop_to(Node place)
    {
        var start = Placement.ScenePosition;
        stand_on(place);
        StartRoutine(hop(start - Placement.ScenePosition));
    }

    IEnumerator hop(Vector2 from) => UTILITIES.lerp_float(1, 0, HOP_SECONDS, finished_callback: null, left =>
        Placement.Shift = from * UTILITIES.smooth_step(left) + new Vector2(0, HOP_HEIGHT * 4 * left * (1 - left)));
}
