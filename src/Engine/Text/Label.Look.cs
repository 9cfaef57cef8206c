using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using SkiaSharp;

namespace Kelvo.Engine.Text;

public sealed partial class Label
{
    string style = "";
    TextStyle? look;
    Margins margins;

    string? family;
    FontWeight? weight;
    float? size;
    float? smallestSize;
    float? wrappedSize;
    SKColor? colour;
    float? letterSpacing;
    float? lineHeight;
    TextAlign? align;
    TextVerticalAlign? verticalAlign;
    bool? wrap;
    bool? balanced;
    int? maxLines;
    float? outline;
    SKColor? outlineColour;
    float? shadow;
    SKColor? shadowColour;

    /// <summary>Name of the style in the assets that gives every value which is not set on the label itself.</summary>
    [NameOf(typeof(TextStyle))]
    public string Style { get => style; set => Set(ref style, value); }

    /// <summary>Room between the label's rectangle and its text.</summary>
    public Margins Margins { get => margins; set => Set(ref margins, value); }

    /// <inheritdoc cref="TextStyle.Family"/>
    public string Family { get => Look.Family; set => Set(ref family, value); }

    /// <inheritdoc cref="TextStyle.Weight"/>
    public FontWeight Weight { get => Look.Weight; set => Set(ref weight, value); }

    /// <inheritdoc cref="TextStyle.Size"/>
    public float Size { get => Look.Size; set => Set(ref size, value); }

    /// <inheritdoc cref="TextStyle.SmallestSize"/>
    public float SmallestSize { get => Look.SmallestSize; set => Set(ref smallestSize, value); }

    /// <inheritdoc cref="TextStyle.WrappedSize"/>
    public float WrappedSize { get => Look.WrappedSize; set => Set(ref wrappedSize, value); }

    /// <inheritdoc cref="TextStyle.Colour"/>
    public SKColor Colour { get => Look.Colour; set => SetColour(ref colour, value); }

    /// <summary>How opaque the letters are, from 0 to 1. Single characters that were given a colour keep theirs.</summary>
    public float Alpha
    {
        get => Colour.Alpha / 255f;
        set => Colour = Colour.WithAlpha((byte)MathF.Round(Math.Clamp(value, 0, 1) * 255));
    }

    /// <inheritdoc cref="TextStyle.LetterSpacing"/>
    public float LetterSpacing { get => Look.LetterSpacing; set => Set(ref letterSpacing, value); }

    /// <inheritdoc cref="TextStyle.LineHeight"/>
    public float LineHeight { get => Look.LineHeight; set => Set(ref lineHeight, value); }

    /// <inheritdoc cref="TextStyle.Align"/>
    public TextAlign Align { get => Look.Align; set => Set(ref align, value); }

    /// <inheritdoc cref="TextStyle.VerticalAlign"/>
    public TextVerticalAlign VerticalAlign { get => Look.VerticalAlign; set => Set(ref verticalAlign, value); }

    /// <inheritdoc cref="TextStyle.Wrap"/>
    public bool Wrap { get => Look.Wrap; set => Set(ref wrap, value); }

    /// <inheritdoc cref="TextStyle.Balanced"/>
    public bool Balanced { get => Look.Balanced; set => Set(ref balanced, value); }

    /// <inheritdoc cref="TextStyle.MaxLines"/>
    public int MaxLines { get => Look.MaxLines; set => Set(ref maxLines, value); }

    /// <inheritdoc cref="TextStyle.Outline"/>
    public float Outline { get => Look.Outline; set => Set(ref outline, value); }

    /// <inheritdoc cref="TextStyle.OutlineColour"/>
    public SKColor OutlineColour { get => Look.OutlineColour; set => SetColour(ref outlineColour, value); }

    /// <inheritdoc cref="TextStyle.Shadow"/>
    public float Shadow { get => Look.Shadow; set => Set(ref shadow, value); }

    /// <inheritdoc cref="TextStyle.ShadowColour"/>
    public SKColor ShadowColour { get => Look.ShadowColour; set => SetColour(ref shadowColour, value); }

    protected override void MaterialChanged() => ColoursChanged();

    // Letters and lines stay where they are, in whatever colour.
    void SetColour(ref SKColor? field, SKColor value)
    {
        if (field == value)
            return;

        field = value;
        ColoursChanged();
    }

    void ColoursChanged()
    {
        look = null;
        Repaint();
    }

    // The named styles are out of reach until the label has its node.
    TextStyle Look => look ?? (Node == null ? LookWith(TextStyle.Default) : look = LookWith(World.Typesetting.Styles.Find(style)));

    TextStyle LookWith(TextStyle named)
    {
        return named with
        {
            Family = family ?? named.Family,
            Weight = weight ?? named.Weight,
            Size = size ?? named.Size,
            SmallestSize = smallestSize ?? named.SmallestSize,
            WrappedSize = wrappedSize ?? named.WrappedSize,
            Colour = Shared(Material.Face) ?? colour ?? named.Colour,
            LetterSpacing = letterSpacing ?? named.LetterSpacing,
            LineHeight = lineHeight ?? named.LineHeight,
            Align = align ?? named.Align,
            VerticalAlign = verticalAlign ?? named.VerticalAlign,
            Wrap = wrap ?? named.Wrap,
            Balanced = balanced ?? named.Balanced,
            MaxLines = maxLines ?? named.MaxLines,
            Outline = outline ?? named.Outline,
            OutlineColour = Shared(Material.Outline) ?? outlineColour ?? named.OutlineColour,
            GlowColour = Shared(Material.Glow) ?? named.GlowColour,
            Shadow = shadow ?? named.Shadow,
            ShadowColour = shadowColour ?? named.ShadowColour,
        };
    }

    SKColor? Shared(string part) => Material?.Get<SKColor>(part);
}
