using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>What happens to the screen behind a step while it shows.</remarks>
public partial class TUTORIAL_POPUP
{
    static readonly Vector2 upper_edge = new(0.5f, 1);
    static readonly Vector2 lower_edge = new(0.5f, 0);

    public Canvas? tutorial_canvas;

    /// <summary>What is meant: it lies above the darkening.</summary>
    public Canvas[] extra_highlight_canvases = [];

    /// <summary>What must not be pressed meanwhile.</summary>
    public Canvas[] extra_disable_graphic_raycasters = [];

    /// <summary>A list that stands still meanwhile.</summary>
    public ScrollRectEx? scroll_rect_ex_object;

    public void add_extra_highlight_canvas(Canvas canvas) => add(ref extra_highlight_canvases, canvas);

    public void add_extra_disable_graphic_raycasters(Canvas canvas) => add(ref extra_disable_graphic_raycasters, canvas);

    /// <summary>For what a scene does not know yet, such as the row of a list: it gets an arrow of its own.</summary>
    public void point_at(Canvas target)
    {
        tutorial_arrow?.Destroy();
        tutorial_arrow = UTILITIES.create_instance(TUTORIAL_MANAGER.tutorial_arrow_prefab!, target.Node);
        tutorial_arrow.Placement.AnchorMin = tutorial_arrow.Placement.AnchorMax = upper_edge;
        tutorial_arrow.Placement.Pivot = lower_edge;
        extra_highlight_canvases = [target];
    }

    static void add(ref Canvas[] canvases, Canvas canvas)
    {
        if (!ARRAY.contains(canvases, canvas))
            ARRAY.add_to(ref canvases, canvas);
    }

    void set_canvases(bool highlight)
    {
        foreach (var canvas in extra_highlight_canvases.Append(tutorial_canvas))
        {
            if (GLOBAL.PTR_IS_VALID(canvas))
                canvas.OverridesSorting = highlight;
        }

        foreach (var canvas in extra_disable_graphic_raycasters)
        {
            if (GLOBAL.PTR_IS_VALID(canvas))
                canvas.CatchesPointer = !highlight;
        }
    }

    void freeze_scrolling(bool is_frozen) => scroll_rect_ex_object?.Enabled = !is_frozen;
}
