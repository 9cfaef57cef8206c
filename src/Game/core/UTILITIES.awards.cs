using System.Numerics;

namespace Kelvo.Game;

public partial class UTILITIES
{
    /// <summary>Makes the rectangle reach from its own position to the target: the way that a reward flies.</summary>
    public static void set_award_path(Placement start_position, Vector2 target_world_position, float target_scale)
    {
        var start_scale = start_position.Node.Root.Placement.SceneScale.X;

        // What is scaled to nothing lies nowhere.
        if (start_scale != 0 && target_scale != 0)
            start_position.Size = target_world_position / target_scale - start_position.ScenePosition / start_scale;
    }
}
