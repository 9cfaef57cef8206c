namespace Kelvo.Engine.Layout;

/// <summary>Keeps the height of its object in proportion to its width.</summary>
public sealed class AspectRatio : Component
{
    /// <summary>Width divided by height.</summary>
    public float Ratio { get; set { field = value; Fit(); } } = 1;

    protected internal override void OnEnabled() => Fit();

    protected internal override void OnResized() => Fit();

    void Fit()
    {
        if (Node != null && Ratio > 0)
            Placement.Height = Placement.Width / Ratio;
    }
}
