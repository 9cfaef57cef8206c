namespace Kelvo.Game;

/// <summary>Makes its targets as wide as something else, however they are scaled.</summary>
public abstract class MATCH_WIDTH : BASE_EDITOR_SCRIPT
{
    /// <summary>The scale at which a unit of a target is one of its canvas.</summary>
    public float rootScale = 1;
    public List<Placement>? targets;

    protected void fit(Placement target, float width, float more = 0)
    {
        if (target.SceneScale.X != 0)
            target.size_x = more + width / (target.SceneScale.X / rootScale);
    }
}

/// <summary>As wide as its own object, and in the middle of their anchors.</summary>
public class DYNAMIC_MATCH_WIDTH : MATCH_WIDTH
{
    public override void update_body() => targets?.ForEach(target =>
    {
        fit(target, Placement.Width);
        target.anchored_x = 0;
    });
}

/// <summary>As wide as the screen, and in its middle.</summary>
public class ULTRA_MATCH_WIDTH : MATCH_WIDTH
{
    public float xOffset;

    public override void update_body() => targets?.ForEach(target =>
    {
        fit(target, root_rect.Width, xOffset);
        target.ScenePosition = target.ScenePosition with { X = 0 };
    });
}
