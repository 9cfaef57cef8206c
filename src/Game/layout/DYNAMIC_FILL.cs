namespace Kelvo.Game;

/// <summary>Makes an object as high as its parent, however either of them is scaled.</summary>
public class DYNAMIC_FILL_HEIGHT : BASE_EDITOR_SCRIPT
{
    /// <summary>The scale at which a unit of the object is one of its canvas.</summary>
    public float rootScale = 1;

    /// <summary>The share of the parent's height.</summary>
    public float modifier = 1;

    public override void update_body()
    {
        if (Node.Parent?.Placement is not { } refRect || Placement.SceneScale.X == 0)
            return;

        Placement.size_y = modifier * refRect.Height / (Placement.SceneScale.X / rootScale);
    }
}

/// <summary>The same for the width.</summary>
public class DYNAMIC_FILL_WIDTH : EVERY_FRAME_EDITOR_SCRIPT
{
    public float modifier = 1;

    public override void update_body()
    {
        if (Node.Parent?.Placement is not { } parent || Placement.SceneScale.X == 0)
            return;

        var width = parent.Width * parent.SceneScale.X / Placement.SceneScale.X * modifier;
        var is_stretched = Placement.AnchorMin.X < Placement.AnchorMax.X;
        Placement.size_x = is_stretched ? width - parent.Width : width;
    }
}
