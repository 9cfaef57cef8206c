namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    public const string Address = "someone@example.org";
    public const string Password = "let me in";

    public long PlayerId => Connection.Session.User.Id;

    /// <summary>Types what leads to an account. The address stands there already when it was typed before.</summary>
    public void ShowWayBack(string password = Password, string ok = "Continue", bool isAddressThere = false)
    {
        if (!isAddressThere)
            Type("E-mail address", Address);
        Type("Password", password);
        Press(ok);
    }
}
