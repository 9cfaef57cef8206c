/*
 * Works out one scale per axis from the width of targetRect, and divides both by the scale of the
 * direct parent before writing them.
 */
using System.Numerics;

namespace Kelvo.Game;

/// <summary>Scales its object by the width of a rectangle, each axis by itself, and however its parent is scaled.</summary>
public class ORIENTATION_CONTROLS_WORLD_SCALE_3 : BASE_Y_CONTROL
{
    public Vector2 portraitProportionalOffset;
    public Vector2 portraitBase;
    public float portraitReference = PROPORTIONAL_VALUE.PORTRAIT_WIDTH;
    public Vector2 landscapeProportionalOffset;
    public Vector2 landscapeBase;
    public float landscapeReference = PROPORTIONAL_VALUE.LANDSCAPE_WIDTH;

    public override void apply_y_position()
    {
        var parent_scale = Node.Parent?.Placement.Scale ?? Vector2.One;

        // A wanted 3 under a parent at 2 becomes 1.5. If either axis has no result, or the parent
        // is at 0 on one, neither is written, which also avoids dividing by zero.
        if (get_scale(axis: 0) is { } x && get_scale(axis: 1) is { } y && parent_scale is { X: not 0, Y: not 0 })
            Placement.Scale = new Vector2(x, y) / parent_scale;
    }

    float? get_scale(int axis)
    {
        var value = UTILITIES.is_in_portrait_mode()
            ? new PROPORTIONAL_VALUE(portraitBase[axis], portraitProportionalOffset[axis], portraitReference)
            : new PROPORTIONAL_VALUE(landscapeBase[axis], landscapeProportionalOffset[axis], landscapeReference);
        return value.at(targetRect?.Width);
    }
}
