using System.Numerics;

namespace Kelvo.Game;

/// <summary>Has an object fill its anchors, whatever it was moved or scaled to.</summary>
public class RESET_SCALE_AND_OFFSETS : BASE_EDITOR_SCRIPT
{
    public float scale = 1;
    public float offsets;

    public override void update_body()
    {
        Placement.Scale = new Vector2(scale);
        Placement.OffsetMin = Placement.OffsetMax = new Vector2(offsets);
    }
}
