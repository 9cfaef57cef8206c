using System.Numerics;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Knows two states, for screens that are wider than a certain shape and for all others.</summary>
public abstract class DYNAMIC_ORIENTATION : BASE_EDITOR_SCRIPT
{
    /// <summary>Width divided by height. This one is still upright.</summary>
    public float thresholdAspect = 1;

    public override void update_body() => show(root_rect.Width > root_rect.Height * thresholdAspect);

    protected abstract void show(bool is_landscape);
}

public class DYNAMIC_ORIENTATION_ENABLED : DYNAMIC_ORIENTATION
{
    public List<Node>? targets;

    /// <summary>Whether the targets are on.</summary>
    public bool portrait;
    public bool landscape;

    protected override void show(bool is_landscape) => targets?.ForEach(target => target.SetActive(is_landscape ? landscape : portrait));
}

public class DYNAMIC_ORIENTATION_RICH_TEXT : DYNAMIC_ORIENTATION
{
    public string portraitValues = "";
    public string landscapeValues = "";

    protected override void show(bool is_landscape)
    {
        if (Node.Get<Label>() is { } label)
            label.Text = is_landscape ? landscapeValues : portraitValues;
    }
}

public class DYNAMIC_ORIENTATION_VALUES : DYNAMIC_ORIENTATION
{
    public Vector2 portraitValues;
    public Vector2 landscapeValues;

    /// <summary>What of its own rectangle is set to them.</summary>
    public bool scale;
    public bool position;
    public bool size;
    public bool anchorMin;
    public bool anchorMax;
    public bool pivot;

    protected override void show(bool is_landscape)
    {
        var newValues = is_landscape ? landscapeValues : portraitValues;

        if (scale)
            Placement.Scale = newValues;
        if (position)
            Placement.AnchoredPosition = newValues;
        if (size)
            Placement.SizeDelta = newValues;
        if (anchorMin)
            Placement.AnchorMin = newValues;
        if (anchorMax)
            Placement.AnchorMax = newValues;
        if (pivot)
            Placement.Pivot = newValues;
    }
}
