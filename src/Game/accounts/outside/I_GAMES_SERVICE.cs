namespace Kelvo.Game;

/// <summary>
/// A games service that knows the player, as its own library offers it. Its answers come on the main thread; they may come late,
/// or never.
/// </summary>
public interface I_GAMES_SERVICE
{
    bool is_authenticated { get; }

    string? user_name { get; }

    string? user_image_url { get; }

    /// <summary>Once in a process. From then on each sign-in brings a code with which a server can ask who the player is.</summary>
    void initialise(bool debug_log);

    /// <returns>How it went: <see cref="SUCCESS"/>, or the name of what was in the way.</returns>
    Task<string> authenticate(SIGN_IN_WITH_GPGS.INTERACTIVITY interactivity);

    string get_server_auth_code();

    /// <returns>Empty when there is none.</returns>
    Task<string> get_another_server_auth_code(bool re_authenticate_if_needed);

    void sign_out();

    const string SUCCESS = "Success";
}
