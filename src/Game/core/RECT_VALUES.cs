namespace Kelvo.Game;

/// <summary>The numbers of a rectangle that layouts write one at a time.</summary>
static class RECT_VALUES
{
    extension(Placement rect)
    {
        public float anchored_x { set => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }; }

        public float anchored_y { set => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }; }

        public float size_x { set => rect.SizeDelta = rect.SizeDelta with { X = value }; }

        public float size_y { set => rect.SizeDelta = rect.SizeDelta with { Y = value }; }
    }
}
