namespace Kelvo.Game;

/// <remarks>The games service.</remarks>
public partial class F2P_SIGNIN_MANAGER
{
    /// <summary>Stands for the link in the device record.</summary>
    const string LINKED_MARK = "linked";

    /// <summary>None where there is no games service.</summary>
    SIGN_IN_WITH_GPGS? sign_in_with_gpgs;

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    public void login_with_google() => start(nameof(do_sign_in_with_gpgs), do_sign_in_with_gpgs);

    /// <param name="fire_event">Whether anybody hears how it went.</param>
    public void logout_from_google(bool fire_event) => start(nameof(logout_from_google), async () =>
    {
        try
        {
            await leave_google();
        }
        catch when (!fire_event)
        {
            return;
        }

        if (fire_event)
            signed_out_delegate.raise?.Invoke();
    });

    void init_google()
    {
        if (SIGN_IN_WITH_GPGS.platform.value is { } games_service)
            sign_in_with_gpgs = new SIGN_IN_WITH_GPGS(games_service);
    }

    async Task do_sign_in_with_gpgs()
    {
        begin_third_party_sign_in();
        var code = await sign_in_with_gpgs!.sign_in();
        var user_id = BACKEND_MANAGER.get().get_user_id_string();
        GLOBAL.INFO_PRINT($"{nameof(do_sign_in_with_gpgs)} user:{user_id} -> {app_data.get_platform_user_id()}");

        if (app_data.get_platform_user_id() == user_id && F2P_UTILITIES.signed_in_to_platform(BACKEND.api.Session.User))
        {
            signed_in_delegate.raise?.Invoke();
            return;
        }

        pending_platform_user_info = new() { user_id = user_id, id_token = LINKED_MARK };
        pending_profile_name = sign_in_with_gpgs.get_user_name() ?? "";
        pending_profile_picture_url = sign_in_with_gpgs.get_user_image_url() ?? "";
        await handle_third_party_sign_in(IdentityProvider.GamesService, new GPGS_TOKEN_SOURCE(sign_in_with_gpgs, code));
    }

    async Task leave_google()
    {
        if (sign_in_with_gpgs == null || app_data.get_platform_id_token() == "")
            return;

        var code = await sign_in_with_gpgs.get_another_auth_code();
        if (code == "")
            code = await sign_in_with_gpgs.sign_in_silently_if_possible();

        var session = BACKEND.api.Session;
        session.UpdateUser(await BACKEND.api.Accounts.RemoveIdentity(IdentityProvider.GamesService, code));
        sign_in_with_gpgs.sign_out();
        app_data.reset_platform_user_info();
        forget_outside_profile();
    }
}
