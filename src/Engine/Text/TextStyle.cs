using SkiaSharp;

namespace Kelvo.Engine.Text;

public enum TextAlign { Left, Centre, Right }

public enum TextVerticalAlign { Top, Middle, Bottom }

/// <summary>How a text looks and how it fills its box. The styles that have a name stand in one file of the assets.</summary>
public sealed record TextStyle
{
    /// <summary>Half the height of a capital in Open Sans, as a share of the size.</summary>
    internal const float HalfCapital = .357f;

    public static readonly TextStyle Default = new();

    public string Family { get; init; } = "Open Sans";

    public FontWeight Weight { get; init; } = FontWeight.Bold;

    public float Size { get; init; } = 44;

    /// <summary>A text that doesn't fit its box shrinks down to this size; 0: it never shrinks.</summary>
    public float SmallestSize { get; init; }

    /// <summary>By how much it shrinks at a time.</summary>
    public float SizeStep { get; init; } = 2;

    /// <summary>
    /// If set, one line is tried first, down to the smallest size; only then does the text take several lines, at this size.
    /// </summary>
    public float WrappedSize { get; init; }

    public SKColor Colour { get; init; } = SKColors.White;

    /// <summary>Added behind each letter, in units.</summary>
    public float LetterSpacing { get; init; }

    /// <summary>From one line to the next, as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.24f;

    public TextAlign Align { get; init; } = TextAlign.Centre;

    /// <summary>The middle is that of the capitals.</summary>
    public TextVerticalAlign VerticalAlign { get; init; } = TextVerticalAlign.Middle;

    public bool Wrap { get; init; } = true;

    /// <summary>Lines of about the same length, so that no word stands alone on the last one.</summary>
    public bool Balanced { get; init; }

    /// <summary>What needs more lines, or more width than there is, ends in "…"; 0: nothing is cut.</summary>
    public int MaxLines { get; init; }

    /// <summary>Width of the stroke behind the letters as a share of the size; half of it can be seen.</summary>
    public float Outline { get; init; }

    public SKColor OutlineColour { get; init; } = new(0xFF190A3D);

    /// <summary>Of the light round the letters; transparent: none.</summary>
    public SKColor GlowColour { get; init; }

    /// <summary>How far below the letters their hard shadow lies, in units; 0: no shadow.</summary>
    public float Shadow { get; init; }

    public SKColor ShadowColour { get; init; } = new(0x8C190A3D);
}
