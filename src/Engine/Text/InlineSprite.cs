using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>A picture that stands among letters.</summary>
public sealed record InlineSprite
{
    /// <summary>Address of a picture that fills a square.</summary>
    [NameOf(typeof(Picture))]
    public string Picture { get; init; } = "";

    /// <summary>Height as a share of the font size.</summary>
    public float Scale { get; init; } = 1.25f;
}
