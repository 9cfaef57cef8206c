namespace Kelvo.Game;

/// <summary>Fans its targets out over an angle, the first one upright.</summary>
public class ROTATE_CHILDREN : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];
    public float totalAngle;

    public override void update_body()
    {
        for (var i = 0; i < targets.Count; i++)
            targets[i].Rotation = i * totalAngle / targets.Count;
    }
}

/// <summary>Turns each of its targets by so much more than the one before.</summary>
public class ROTATE_CHILDREN_AUTO_FILL : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];
    public float startAngle;
    public float increment;

    /// <summary>The targets are all active children.</summary>
    public bool fillWithChildren;

    public override void update_body()
    {
        if (fillWithChildren)
            fill_with_children();

        for (var i = 0; i < targets.Count; i++)
            targets[i].Rotation = startAngle + i * increment;
    }

    public void fill_with_children() => CHILD_RECTS.fill(targets, Node);
}
