namespace Kelvo.Game;

/// <summary>Switches off the rows that lie outside the view by more than a padding.</summary>
public class SCROLL_RECT_VERTICAL_DISABLER : SCROLL_RECT_CULLER
{
    public float padding;

    protected override void do_disabling()
    {
        var top = content_y - padding;
        var bottom = content_y + scroll_rect!.Viewport.Height * scroll_rect.Viewport.Scale.Y + padding;

        foreach (var row in disable_objects)
        {
            var row_top = -row.AnchoredPosition.Y;
            row.Node.SetActive(top < row_top + row.Height * row.Scale.Y && row_top < bottom);
        }
    }
}
