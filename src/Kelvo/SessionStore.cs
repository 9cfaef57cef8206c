using Kelvo.Game;
using Kelvo.Service.Session;

namespace Kelvo;

/// <summary>Keeps the player signed in from one start to the next. Whoever reads the preferences can't use the tokens.</summary>
sealed class SessionStore : ISessionStore
{
    const string TokenSuffix = "_token";

    public string? Read(string key) =>
        IsToken(key) ? SECRETS.reveal(UTILITIES.get_player_prefs(key, "")) : UTILITIES.get_player_prefs(key, "");

    public void Write(string key, string value) => UTILITIES.set_player_prefs(key, IsToken(key) ? SECRETS.hide(value) : value);

    static bool IsToken(string key) => key.EndsWith(TokenSuffix, StringComparison.Ordinal);
}
