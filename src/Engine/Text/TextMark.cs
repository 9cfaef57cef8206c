using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>What the tags around some characters say about them.</summary>
sealed record TextMark
{
    public static readonly TextMark None = new();

    public bool IsBold { get; init; }
    public bool IsStruck { get; init; }
    public SKColor? Colour { get; init; }
    public TextSize Size { get; init; } = new(1, IsShare: true);

    /// <summary>How far above the line they stand, in units.</summary>
    public float Rise { get; init; }

    public string? Link { get; init; }

    /// <summary>Name of the <see cref="InlineSprite"/> that stands here in place of a letter.</summary>
    public string? Sprite { get; init; }
}

/// <summary>A size in units, or as a share of the label's own size.</summary>
readonly record struct TextSize(float Value, bool IsShare)
{
    public float At(float labelSize) => IsShare ? Value * labelSize : Value;
}
