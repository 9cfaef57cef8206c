using System.Globalization;

namespace Kelvo.Game;

/// <remarks>What is not understood changes nothing. A token's field that was left empty doesn't either.</remarks>
public partial class APP_DATA_UTIL
{
    const string REFRESH_TOKEN = "refresh_token";
    const string ACCESS_TOKEN = "access_token";
    const string EXPIRES = "expires";

    /// <summary>Typed to remove a token.</summary>
    const string NO_TOKEN = "null";

    public void on_update_user_id(string text)
    {
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out var user_id))
            return;

        app_data.user_id = user_id;
        save();
    }

    public void on_update_player_xp(string text)
    {
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out var player_xp))
            return;

        app_data.player_xp = player_xp;
        save();
    }

    public void on_update_gc_token(string text)
    {
        if (text == "")
            return;

        app_data.gc_token = get_token(text);
        save();
    }

    public void on_update_refresh_token(string text) => update_token(REFRESH_TOKEN, text);

    public void on_update_access_token(string text) => update_token(ACCESS_TOKEN, text);

    /// <summary>Takes a file time as it is stored, or a date and time as the developer's clock shows it.</summary>
    public void on_update_expires(string text)
    {
        if (long.TryParse(text, CultureInfo.InvariantCulture, out _))
            write(EXPIRES, text);
        else if (DateTime.TryParse(text, CultureInfo.CurrentCulture, out var date) && date.Year > DateTime.FromFileTimeUtc(0).Year)
            write(EXPIRES, BASE_UTILITIES.to_string((date - World.Clock.Zone.GetUtcOffset(date)).ToFileTimeUtc()));
    }

    static void save() => F2P_SAVE_MANAGER.get().save_non_user_data();

    static void update_token(string name, string text)
    {
        if (text != "")
            write(name, SECRETS.hide(get_token(text)));
    }

    static string get_token(string text) => text == NO_TOKEN ? "" : text;

    static string read(string name) => UTILITIES.get_player_prefs(get_key(name), "");

    static void write(string name, string value) => UTILITIES.set_player_prefs(get_key(name), value);

    // As the session stores them.
    static string get_key(string name) => $"{BACKEND.api.Session.CustomerId}.{BACKEND_CONSTANTS.get_realm_id()}.{name}";
}
