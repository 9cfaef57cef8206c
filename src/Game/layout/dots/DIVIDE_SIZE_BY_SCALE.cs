using System.Numerics;

namespace Kelvo.Game;

/// <summary>Puts a window of whole cells into the middle of a pattern of dots.</summary>
public class DIVIDE_SIZE_BY_SCALE : EVERY_FRAME_EDITOR_SCRIPT
{
    public Placement? referenceRect;
    public Placement? targetRect;
    public int dotSize = 32;

    /// <summary>How many cells the window is wide and high.</summary>
    public float xPixels = 128;
    public float yPixels = 64;

    /// <summary>How many cells it lies beside the middle.</summary>
    public float xOffset;
    public float yOffset;

    public override void update_body()
    {
        if (referenceRect == null || targetRect == null || dotSize < 1)
            return;

        var size = new Vector2(xPixels, yPixels);
        var middle = Vector2.Truncate(referenceRect.Size / dotSize / 2);
        targetRect.LocalPosition = (new Vector2(xOffset, yOffset) + middle - size / 2) * dotSize;
        targetRect.SizeDelta = size;
    }
}
