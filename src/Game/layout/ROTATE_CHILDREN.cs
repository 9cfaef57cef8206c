namespace Kelvo.Game;

/// <summary>Fans its targets out over an angle, the first one upright.</summary>
public class ROTATE_CHILDREN : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];
    public float totalAngle;

    public override void update_body() => fan_out(targets, totalAngle);

    public static void fan_out(List<Placement> targets, float total_angle)
    {
        for (var i = 0; i < targets.Count; i++)
            targets[i].Rotation = i * total_angle / targets.Count;
    }
}

/// <summary>Fans its targets out about three axes. All objects are flat, so only the turn about z is seen.</summary>
public class ROTATE_CHILDREN_PLUS : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];
    public float totalAngleX;
    public float totalAngleY;
    public float totalAngleZ;

    public override void update_body() => ROTATE_CHILDREN.fan_out(targets, totalAngleZ);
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
