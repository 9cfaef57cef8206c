namespace Kelvo.Game;

/// <remarks>Plays as somebody else, and goes on to the game.</remarks>
public partial class APP_DATA_UTIL
{
    // Refresh tokens in the developers' configuration.
    const string TEST_ACCOUNT_LEVEL_0 = "test_account_level_0";
    const string TEST_ACCOUNT_LEVEL_5 = "test_account_level_5";

    public void on_force_level_0() => change_account(TEST_ACCOUNT_LEVEL_0);

    public void on_force_level_5() => change_account(TEST_ACCOUNT_LEVEL_5);

    public void on_continue() => World.MainThread.Forget(FIRST_START.begin_anew());

    void change_account(string config_name)
    {
        if (backend_api == null)
            return;

        var refresh_token = UTILITIES.get_config_value(config_name, "");

        note = refresh_token == "" ? $"{UTILITIES.CONFIG_JSON_FILE} has no \"{config_name}\"" : "";

        if (refresh_token == "")
            return;

        // Only the refresh token is good: the session gets the others by itself.
        var token = new TokenResponse("invalid", refresh_token, "token", ExpiresInMilliseconds: -1);
        World.MainThread.Forget(BACKEND_MANAGER.get().change_user(() => Task.FromResult(token), "test_account", player_signed_in: true));
    }
}
