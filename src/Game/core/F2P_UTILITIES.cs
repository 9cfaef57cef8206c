namespace Kelvo.Game;

/// <summary>What games with accounts, a server and a shop need: the server's time, its messages, localised texts.</summary>
public abstract partial class F2P_UTILITIES : UTILITIES
{
    // Pictures among the letters of a label.
    public const string IN_GAME_CURRENCY_SPRITE_SYMBOL = "<sprite=2>";
    public const string IN_GAME_CURRENCY_SPRITE_SYMBOL_WITH_TRAILING_SPACE = IN_GAME_CURRENCY_SPRITE_SYMBOL + " ";
    public const string SMALL_IN_GAME_CURRENCY_SPRITE_SYMBOL_WITH_TRAILING_SPACE = "<sprite=5> ";

    /// <summary>The kind of content that an id such as "items.prowlers.vorrak" names: "items.prowlers".</summary>
    public static string get_content_type_id(string content_id) => remove_suffix(content_id, GLOBAL.DOT_STRING);
}
