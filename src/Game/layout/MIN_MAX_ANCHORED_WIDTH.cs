namespace Kelvo.Game;

/// <summary>Keeps margins at the sides of a rectangle as long as its width stays between two limits.</summary>
public class MIN_MAX_ANCHORED_WIDTH : BASE_EDITOR_SCRIPT
{
    public Placement? rt;

    /// <summary>The margins left and right.</summary>
    public float normalMinX;
    public float normalMaxX;
    public float minimumWidth;
    public float maximumWidth = 10_000;

    /// <summary>Between the limits, leave it as it is.</summary>
    public bool ignoreNormal;

    public override void update_body()
    {
        if (rt == null)
            return;

        if (rt.Width > minimumWidth && rt.Width < maximumWidth)
        {
            if (!ignoreNormal)
                set_margins(rt);

            return;
        }

        if (rt.Width < minimumWidth)
            rt.Width = minimumWidth;

        if (rt.Width > maximumWidth)
            rt.Width = maximumWidth;
    }

    void set_margins(Placement rect)
    {
        rect.OffsetMin = rect.OffsetMin with { X = normalMinX };
        rect.OffsetMax = rect.OffsetMax with { X = -normalMaxX };
    }
}
