namespace Kelvo.Game;

/// <summary>Spreads the anchors of its targets evenly over their parent.</summary>
public class FIXED_LAYOUT_TOOL : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];
    public bool vertical;
    public bool horizontal;

    /// <summary>How many places are left free before the first target.</summary>
    public int start;

    /// <summary>1 puts the last target on the edge, 0 leaves a place free behind it.</summary>
    public int end = 1;

    public override void update_body()
    {
        var num_steps = Math.Max(1, targets.Count - end);

        for (var i = 0; i < targets.Count; i++)
            set_anchor(targets[i], (float)(i + start) / num_steps);
    }

    void set_anchor(Placement target, float anchor)
    {
        if (vertical)
            target.anchor_y = anchor;
        if (horizontal)
            target.anchor_x = anchor;
    }
}
