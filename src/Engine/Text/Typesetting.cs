using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>What all labels of a world share; read from the assets when the first label needs it.</summary>
public sealed class Typesetting
{
    readonly Lazy<Fonts> fonts;

    public Typesetting(DesignFiles files, Log log)
    {
        fonts = new Lazy<Fonts>(() => new Fonts(log));
        files.Readers.Add("Fonts/", ".ttf", _ => Fonts.Has(""));
        Styles = new NamedStyles<TextStyle>("Data/TextStyles", files);
        Sprites = new NamedStyles<InlineSprite>("Data/InlineSprites", files);
    }

    public Fonts Fonts => fonts.Value;

    /// <summary>Looks of texts by name.</summary>
    public NamedStyles<TextStyle> Styles { get; }

    /// <summary>Small pictures that stand among letters, by the names and numbers that texts use.</summary>
    public NamedStyles<InlineSprite> Sprites { get; }
}
