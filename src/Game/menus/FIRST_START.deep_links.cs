namespace Kelvo.Game;

/// <remarks>The game can be opened by an address of its own, such as "kelvo://event". Its word says where the menus lead.</remarks>
public partial class FIRST_START
{
    public const string DEEP_LINK_EVENT = "event";
    public const string DEEP_LINK_TRAVEL_PASS = "travel_pass";

    const int WORD_INDEX = 2;

    static readonly char[] separators = ['/', '?'];

    /// <summary>The word that nobody has acted on yet, or none.</summary>
    public static readonly SHARED<string> deep_link = new(() => "");

    public static void on_deep_link_activated(string address)
    {
        GLOBAL.INFO_PRINT($"Deeplink:{address}");

        if (address.Split(separators) is { Length: > WORD_INDEX } parts)
            deep_link.value = parts[WORD_INDEX];
    }

    /// <returns>Whether somebody wants to get there. Who asks leads them there.</returns>
    public static bool take_deep_link(string word)
    {
        if (deep_link.value != word)
            return false;

        deep_link.value = "";
        return true;
    }
}
