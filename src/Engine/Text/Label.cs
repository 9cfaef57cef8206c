using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Layout;
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>
/// A text on the screen, with the tags of <see cref="Markup"/>. It takes its look from a named style; what is set on the
/// label itself goes before that. All measures are right as soon as text, look or rectangle have changed, also while the
/// label is not active.
/// </summary>
public sealed partial class Label : Visual
{
    string text = "";
    bool isLiteral;
    MarkedText? marked;
    TextCluster[]? clusters;
    TextLayout? layout;
    SKSize layoutSize;

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;

            text = value ?? "";
            TextChanged();
        }
    }

    /// <summary>Shows the text letter by letter as it stands, tags and all: for what players typed.</summary>
    public bool IsLiteral
    {
        get => isLiteral;
        set
        {
            if (isLiteral == value)
                return;

            isLiteral = value;
            TextChanged();
        }
    }

    /// <summary>What is read on the screen: the text without its tags.</summary>
    public string ShownText => Marked.Text;

    /// <summary>The size at which the text fits.</summary>
    public float FittedSize => Layout.Size;

    public int LineCount => Layout.Lines.Length;

    /// <summary>How wide the label must be to hold its text without new lines.</summary>
    public float PreferredWidth => TextComposer.Measure(Clusters, Look, float.PositiveInfinity).Width + Margins.Left + Margins.Right;

    /// <summary>How high the label must be to hold its text at its present width.</summary>
    public float PreferredHeight
    {
        get
        {
            var width = Placement.Width - Margins.Left - Margins.Right;
            return TextComposer.Measure(Clusters, Look, Wrap && width > 0 ? width : float.PositiveInfinity).Height + Margins.Top + Margins.Bottom;
        }
    }

    /// <summary>Width of the text in its present lines.</summary>
    public float RenderedWidth => Layout.Extent.Width;

    public float RenderedHeight => Layout.Extent.Height;

    protected internal override float Overhang
    {
        get
        {
            var bounds = Layout.Bounds;
            var size = Area;
            var beyond = MathF.Max(MathF.Max(-bounds.Left, bounds.Right - size.Width), MathF.Max(-bounds.Top, bounds.Bottom - size.Height));
            return MathF.Max(0, beyond) + Look.Outline * FittedSize / 2 + MathF.Abs(Look.Shadow)
                + (Look.GlowColour.Alpha > 0 ? LabelPainter.GlowReach * FittedSize : 0);
        }
    }

    protected internal override object? SharedLook => characterColours == null ? (text, isLiteral, Look, margins) : null;

    MarkedText Marked => marked ??= isLiteral ? MarkedText.Plain(text) : Markup.Read(text);

    TextCluster[] Clusters => clusters ??= new TextShaper(World.Typesetting, Look.Family, Look.Weight).Shape(Marked);

    TextLayout Layout
    {
        get
        {
            var size = Area;
            if (layout == null || layoutSize != size)
            {
                layoutSize = size;
                var box = new SKRect(Margins.Left, Margins.Top, size.Width - Margins.Right, size.Height - Margins.Bottom);
                layout = new TextComposer(Clusters, Look, box).Compose();
            }

            return layout;
        }
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        using var painter = new LabelPainter(canvas, TextRun.Collect(Layout, ColourOf), Look, FittedSize);
        painter.Paint(PictureOf);
    }

    SKSize Area => new(Placement.Width, Placement.Height);

    Picture PictureOf(string sprite)
    {
        // An unknown one has been reported already.
        var name = World.Typesetting.Sprites.Find(sprite).Picture;
        return name == "" ? MissingPicture.Make(name) : World.Pictures.Get(name);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        look = null;
        clusters = null;
        layout = null;
        LayoutGroup.MarkAbove(Node);
        Repaint();
    }

    void TextChanged()
    {
        marked = null;
        clusters = null;
        layout = null;
        characterColours = null;
        LayoutGroup.MarkAbove(Node);
        Repaint();
    }
}
