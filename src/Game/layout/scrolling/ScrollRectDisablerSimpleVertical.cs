using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>Switches off the rows outside the view when a designer's call asks for it.</summary>
public class ScrollRectDisablerSimpleVertical : Component
{
    public ScrollView? scroll_rect;
    public Placement[] disable_objects = [];

    /// <summary>How far outside a row has to lie.</summary>
    public float threshold;

    public void disable_off_screen()
    {
        if (scroll_rect == null)
            return;

        var top = scroll_rect.Content.AnchoredPosition.Y;
        var bottom = top + scroll_rect.Viewport.Height;

        foreach (var row in disable_objects)
        {
            var row_top = -row.AnchoredPosition.Y;
            row.Node.SetActive(top <= row_top + row.Height + threshold && row_top <= bottom + threshold);
        }
    }
}
