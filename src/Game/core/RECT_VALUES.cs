/*
 * Lets callers set a single number of a Placement whose position, size and anchors are written as
 * whole vectors. Each setter reads the present vector, replaces one component and assigns the
 * result back, so the other component survives; write passes one value on to whichever of these
 * setters are flagged.
 */
using System.Numerics;

namespace Kelvo.Game;

/// <summary>The numbers of a rectangle that are written one at a time.</summary>
static class RECT_VALUES
{
    extension(Placement rect)
    {
        public float anchored_x { set => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }; }

        public float anchored_y { set => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }; }

        public float size_x { set => rect.SizeDelta = rect.SizeDelta with { X = value }; }

        public float size_y { set => rect.SizeDelta = rect.SizeDelta with { Y = value }; }

        /// <summary>Of both anchors.</summary>
        public float anchor_x
        {
            // Both anchors end at the same X, so they no longer span any width between them; their
            // Y values stay.
            set
            {
                rect.AnchorMin = rect.AnchorMin with { X = value };
                rect.AnchorMax = rect.AnchorMax with { X = value };
            }
        }

        /// <summary>Of both anchors.</summary>
        public float anchor_y
        {
            set
            {
                rect.AnchorMin = rect.AnchorMin with { Y = value };
                rect.AnchorMax = rect.AnchorMax with { Y = value };
            }
        }

        /// <summary>Writes one value to all that are named.</summary>
        public void write(float value, bool scale, bool x, bool y, bool width, bool height)
        {
            // Scale takes the value on both axes, 0.5 giving (0.5, 0.5), unlike the flags below.
            // The flags are independent: x and width together with 20 set both to 20, and none set
            // writes nothing.
            if (scale)
                rect.Scale = new Vector2(value);
            if (x)
                rect.anchored_x = value;
            if (y)
                rect.anchored_y = value;
            if (width)
                rect.size_x = value;
            if (height)
                rect.size_y = value;
        }
    }
}
