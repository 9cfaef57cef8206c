using System.Numerics;

namespace Kelvo.Game;

/// <summary>Puts a list to a fixed position: 1 is its top, 0 its bottom.</summary>
public class SET_SCROLL_POSITION : Component
{
    public ScrollRectEx? scrollRect;
    public float normalisedPosition;
    public bool setOnEnable;

    public void set_scroll_position() => scrollRect?.NormalisedPosition = new Vector2(normalisedPosition);

    protected override void OnEnabled()
    {
        if (setOnEnable)
            set_scroll_position();
    }
}
