using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// Lies on an object of a carousel, beside a CanvasGroup. Away from the middle a shade lies over the page, and nothing on it
/// can be pressed: a click there brings it to the middle.
/// </summary>
public class SIDE_PAGE : Component
{
    public Visual shade = null!;

    UIPages pages = null!;
    CanvasGroup group = null!;

    protected override void OnCreated()
    {
        pages = Node.GetAbove<UIPages>()!;
        group = Node.Get<CanvasGroup>()!;
    }

    protected override void OnEnabled() => follow();

    protected override void OnLateStep() => follow();

    void follow()
    {
        var distance = Math.Clamp(pages.get_distance_from_middle(Placement), 0, 1);
        shade.Tint = shade.Tint.WithAlpha((byte)(byte.MaxValue * distance));
        group.CatchesPointer = distance < .5f;
    }
}
