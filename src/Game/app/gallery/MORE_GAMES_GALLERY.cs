/*
 * Feeds the inherited menu three invented games, and answers a press on one with an alert that
 * names its link instead of opening it.
 */
namespace Kelvo.Game;

/// <summary>Games that nobody has made. Their pictures never come.</summary>
public class MORE_GAMES_GALLERY : MORE_GAMES_MENU_CONTROLLER
{
    /// <summary>
    /// The names differ, while image and link are the same for all three.
    /// </summary>
    protected override MORE_GAMES_INFO_LIST get_more_games() => new()
    {
        games = [.. new[] { "Cards at midnight", "The last waltz", "Moths and maths" }.Select(name => new MORE_GAMES_INFO { name = name, image = "http://localhost:9/", google = "https://example.org" })],
    };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MORE_GAMES_ENTRY.more_games_entry_button_pressed.listen(this, info => NATIVE_ANDROID_ALERT.show($"“{info.name}” lies at {info.get_link()}", with_button: true));
    }
}
