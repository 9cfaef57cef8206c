using System.Globalization;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>What all labels of a world share; read from the assets when the first label needs it.</summary>
public sealed class Typesetting(DesignFiles files, Log log)
{
    Fonts? fonts;
    NamedStyles<TextStyle>? styles;
    NamedStyles<InlineSprite>? sprites;

    public Fonts Fonts => fonts ??= new Fonts(log);

    /// <summary>Looks of texts by name.</summary>
    public NamedStyles<TextStyle> Styles => styles ??= new NamedStyles<TextStyle>("Data/TextStyles", files);

    /// <summary>Small pictures that stand among letters, by the numbers that texts use.</summary>
    public NamedStyles<InlineSprite> Sprites => sprites ??= new NamedStyles<InlineSprite>("Data/InlineSprites", files);

    internal InlineSprite SpriteOf(int number) => Sprites.Find(number.ToString(CultureInfo.InvariantCulture));
}
