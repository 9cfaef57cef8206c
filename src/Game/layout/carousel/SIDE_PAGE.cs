using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>
/// Lies on an object of a carousel, beside a CanvasGroup. Away from the middle the page is dark, and nothing on it can be
/// pressed: a click there brings it to the middle.
/// </summary>
public class SIDE_PAGE : Component
{
    public SKColor side_light = new(0x88, 0x83, 0x99);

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
        group.Light = new SKColor(mix(side_light.Red), mix(side_light.Green), mix(side_light.Blue));
        group.CatchesPointer = distance < .5f;

        byte mix(byte part) => (byte)(255 + (part - 255) * distance);
    }
}
