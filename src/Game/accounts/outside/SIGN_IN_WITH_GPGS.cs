/*
 * Turns a sign-in with the games service into an auth code for the backend. The two public sign-in
 * methods share one private method and differ only in how often the service may prompt.
 * Constructing an instance initialises the service, once per run through a shared flag, so the
 * other calls can count on that.
 */
namespace Kelvo.Game;

/// <summary>Signs the player in to the games service. A server takes each of its codes only once.</summary>
public class SIGN_IN_WITH_GPGS
{
    static readonly SHARED<bool> initialised = new();

    readonly I_GAMES_SERVICE games_service;

    /// <summary>How often the service may ask the player something.</summary>
    public enum INTERACTIVITY
    {
        CAN_PROMPT_ONCE,
        CAN_PROMPT_ALWAYS,
    }

    /// <summary>None where there is no such service.</summary>
    public static readonly SHARED<I_GAMES_SERVICE?> platform = new();

    public SIGN_IN_WITH_GPGS(I_GAMES_SERVICE games_service)
    {
        this.games_service = games_service;

        if (initialised.value)
            return;

        // The flag is set only after this call returns. If it throws, the flag stays false and the
        // next instance tries again.
        games_service.initialise(debug_log: GLOBAL.IS_DEVELOPMENT_BUILD);
        initialised.value = true;
    }

    public Task<string> sign_in() => sign_in(INTERACTIVITY.CAN_PROMPT_ALWAYS);

    public Task<string> sign_in_silently_if_possible() => sign_in(INTERACTIVITY.CAN_PROMPT_ONCE);

    public Task<string> get_another_auth_code() => games_service.get_another_server_auth_code(re_authenticate_if_needed: true);

    public void sign_out() => games_service.sign_out();

    /// <summary>
    /// Signed out, the assertion reports the misuse and the result is null.
    /// </summary>
    public string? get_user_name() =>
        GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(games_service.is_authenticated, "Cannot get user name when not signed in") ? games_service.user_name : null;

    public string? get_user_image_url() =>
        GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(games_service.is_authenticated, "Cannot get user image url when not signed in") ? games_service.user_image_url : null;

    async Task<string> sign_in(INTERACTIVITY interactivity)
    {
        var status = await games_service.authenticate(interactivity);

        // The code is read only after success. Any other status becomes an exception that names
        // the interactivity and the status.
        return status == I_GAMES_SERVICE.SUCCESS
            ? games_service.get_server_auth_code()
            : throw new InvalidOperationException($"{nameof(sign_in)}:{interactivity} failed:{status}");
    }
}
