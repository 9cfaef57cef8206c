using System.Numerics;

namespace Kelvo.Game;

/// <summary>Has a pair of points for each number of objects that are switched on, and for each orientation.</summary>
public abstract class BY_ORIENTATION_EXTRA : BASE_EDITOR_SCRIPT
{
    public List<Node>? childGroup;

    /// <summary>The first entry counts while one object is on.</summary>
    public Vector2[] portraitMin = [];
    public Vector2[] portraitMax = [];
    public Vector2[] landscapeMin = [];
    public Vector2[] landscapeMax = [];

    public override void update_body()
    {
        var (minimums, maximums) = get_points(UTILITIES.is_in_portrait_mode());
        var last_active = ACTIVE_CHILDREN.count(childGroup) - 1;

        if (last_active >= 0 && last_active < minimums.Length && last_active < maximums.Length)
            set_points(minimums[last_active], maximums[last_active]);
    }

    protected virtual (Vector2[] minimums, Vector2[] maximums) get_points(bool is_portrait) =>
        is_portrait ? (portraitMin, portraitMax) : (landscapeMin, landscapeMax);

    protected abstract void set_points(Vector2 min, Vector2 max);
}

/// <summary>Sets how far the corners lie from their anchors.</summary>
public class RECT_BY_ORIENTATION_EXTRA : BY_ORIENTATION_EXTRA
{
    protected override void set_points(Vector2 min, Vector2 max) => (Placement.OffsetMin, Placement.OffsetMax) = (min, max);
}

/// <summary>Sets the anchors, and knows others for very narrow and very wide screens.</summary>
public class ANCHORS_BY_ORIENTATION_EXTRA : BY_ORIENTATION_EXTRA
{
    public bool enablePortraitNarrowValues;
    public float portraitNarrowReference = 1024;
    public Vector2[] narrowPortraitMin = [];
    public Vector2[] narrowPortraitMax = [];

    public bool enableLandscapeNarrowValues;
    public float landscapeNarrowReference = 4096;
    public Vector2[] narrowLandscapeMin = [];
    public Vector2[] narrowLandscapeMax = [];

    protected override (Vector2[] minimums, Vector2[] maximums) get_points(bool is_portrait) => is_portrait switch
    {
        true when enablePortraitNarrowValues && root_rect.Width <= portraitNarrowReference => (narrowPortraitMin, narrowPortraitMax),
        false when enableLandscapeNarrowValues && root_rect.Width >= landscapeNarrowReference => (narrowLandscapeMin, narrowLandscapeMax),
        _ => base.get_points(is_portrait),
    };

    protected override void set_points(Vector2 min, Vector2 max) => (Placement.AnchorMin, Placement.AnchorMax) = (min, max);
}
