namespace Kelvo.Game;

/// <summary>A value that holds at a reference width, and changes by an offset with each further width like that.</summary>
public readonly record struct PROPORTIONAL_VALUE(float value, float offset, float reference_width)
{
    /// <summary>The widths for which screens are designed that stand, and that lie.</summary>
    public const float PORTRAIT_WIDTH = 1152;
    public const float LANDSCAPE_WIDTH = 2730.667f;

    /// <returns>None without a width, or if there is no reference width to compare it with.</returns>
    public float? at(float? width) => offset == 0 && width != null ? value
        : reference_width == 0 ? null
        : value + offset * (width / reference_width - 1);
}
