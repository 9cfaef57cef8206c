namespace Kelvo.Game;

/// <summary>Centres a rectangle over a wider or narrower one, whichever edge it hangs on.</summary>
public class DYNAMIC_LAYOUT_TOOL_POSITION_CENTER : BASE_EDITOR_SCRIPT
{
    public Placement? targetRect;
    public Placement? refRect;
    public bool x;

    /// <summary>The edge: 0 left, 1 right.</summary>
    public float anchorsPivot;

    public override void update_body()
    {
        if (targetRect == null || refRect == null || !x)
            return;

        targetRect.anchor_x = anchorsPivot;
        targetRect.Pivot = targetRect.Pivot with { X = anchorsPivot };
        targetRect.anchored_x = (targetRect.Width - refRect.Width) * (anchorsPivot - .5f);
    }
}
