using System.Numerics;

namespace Kelvo.Game;

/// <summary>
/// Keeps a ground of dots from ending in the middle of one: gives the pattern its scale, and stretches itself by what is
/// missing to whole cells.
/// </summary>
public class WHOLE_DOTS : BASE_EDITOR_SCRIPT
{
    const float WIDEST_NORMAL_SCREEN = 4096;

    /// <summary>Its first child is the pattern, in which a cell is one unit large; the second is shown with normal dots.</summary>
    public Placement? referenceRect;

    /// <summary>How large a cell becomes.</summary>
    public int dotSize;
    public int wideDotSize = 36;

    /// <summary>Shown instead of the second child on very wide screens. Without it the dots are the same on all.</summary>
    public Node? wideDots;
    public float targetXScale = 1;
    public float targetYScale = 1;

    public static bool is_wide(Placement screen) => screen.Width > WIDEST_NORMAL_SCREEN;

    public override void update_body()
    {
        if (referenceRect is not { Width: > 0, Height: > 0, Node.Children.Count: > 0 } || dotSize < 1 || wideDotSize < 1)
            return;

        var is_wide_now = wideDots != null && is_wide(root_rect);
        var size = is_wide_now ? wideDotSize : dotSize;

        show_dots(referenceRect.Node, size, is_wide_now);
        var rest = new Vector2(referenceRect.Width % size, referenceRect.Height % size);
        Placement.Scale = rest / referenceRect.Size + new Vector2(targetXScale, targetYScale);
    }

    void show_dots(Node holder, int size, bool is_wide_now)
    {
        holder.Children[0].Placement.Scale = new Vector2(size);
        holder.Children.ElementAtOrDefault(1)?.SetActive(!is_wide_now);
        wideDots?.SetActive(is_wide_now);

        if (holder.GetBelow<DIVIDE_SIZE_BY_SCALE>() is { } window)
            window.dotSize = size;
    }
}
