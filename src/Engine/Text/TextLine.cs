namespace Kelvo.Engine.Text;

/// <summary>Clusters from <paramref name="First"/> up to, not including, <paramref name="End"/>.</summary>
/// <param name="Width">Without the spaces at its end.</param>
/// <param name="Size">Of its largest letter.</param>
readonly record struct TextLine(int First, int End, float Width, float Size)
{
    /// <summary>Distance of the line on which the letters stand from the upper edge of the box.</summary>
    public float Baseline { get; init; }

    public float Left { get; init; }
}
