namespace Kelvo.Game;

/// <summary>Proves to the backend, right before each call, that an outside service knows the player.</summary>
public class TOKEN_SOURCE(string first_token)
{
    protected string first_token = first_token;

    public virtual Task<string> get_token() => Task.FromResult(first_token);
}

/// <summary>For the games service, whose codes can be used once.</summary>
public class GPGS_TOKEN_SOURCE(SIGN_IN_WITH_GPGS sign_in_with_gpgs, string first_auth_code) : TOKEN_SOURCE(first_auth_code)
{
    public override Task<string> get_token()
    {
        if (first_token == "")
            return sign_in_with_gpgs.get_another_auth_code();

        var code = base.get_token();
        first_token = "";
        return code;
    }
}
