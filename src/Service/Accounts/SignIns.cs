using System.Security.Cryptography;
using Kelvo.Model.Backend;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>The ways that lead to an account: tokens, e-mail with a password, and identities of outside services.</summary>
sealed class SignIns(Database database, AccountBook accounts, ServiceClock clock, IRules rules, IdentityCheck identify)
{
    const int TokenBytes = 32;
    static readonly TimeSpan accessTime = TimeSpan.FromDays(10);

    public Account CreateAccount()
    {
        var account = accounts.Create();
        rules.SetUp(account);
        return account;
    }

    public TokenResponse IssueToken(Account account)
    {
        var refreshToken = NewToken();
        database.Run(
            "INSERT INTO tokens (hash, account, created) VALUES ($1, $2, $3)", Hash(refreshToken), account.Id, clock.Epoch);
        return Renew(refreshToken);
    }

    /// <summary>Gives a fresh access token for a refresh token that is still good.</summary>
    public static TokenResponse Renew(string refreshToken) =>
        new(NewToken(), refreshToken, "token", (long)accessTime.TotalMilliseconds);

    public Account? FindByToken(string refreshToken) =>
        FindAccount("SELECT account FROM tokens WHERE hash = $1", Hash(refreshToken));

    public Account? FindLastPlayed() => accounts.FindLastPlayed();

    /// <summary>Somebody comes back, perhaps to a game that has more in it than the last time.</summary>
    public void LetIn(Account account)
    {
        rules.Repair(account);
        accounts.MarkAsPlayed(account);
    }

    public UserRecord Describe(Account account)
    {
        var email = database.Read("SELECT email FROM emails WHERE account = $1", row => row.GetString(0), account.Id);
        var identities = database.Read(
            "SELECT provider FROM identities WHERE account = $1 ORDER BY provider",
            row => (IdentityProvider)row.GetInt32(0), account.Id);
        return new UserRecord(account.Id, email.FirstOrDefault(), identities);
    }

    public bool IsEmailFree(string email) => FindByEmail(email) == null;

    public void RegisterEmail(Account account, string email, string password)
    {
        if (!IsEmailFree(email))
            throw new BackendException(400, BackendException.IdentityOwnedByAnother, "this e-mail address is in use");

        database.Run(
            "INSERT OR REPLACE INTO emails (email, account, password) VALUES ($1, $2, $3)",
            Normalise(email), account.Id, PasswordHash.Make(password));
    }

    /// <exception cref="BackendException">Nobody has this address, or the password is wrong: which of both is not told.</exception>
    public Account LogInWithEmail(string email, string password)
    {
        var stored = database.Read(
            "SELECT password FROM emails WHERE email = $1", row => row.GetString(0), Normalise(email)).FirstOrDefault();
        return PasswordHash.Matches(password, stored) && FindByEmail(email) is { } account
            ? account
            : throw new BackendException(401, BackendException.RefusedCredentials, "e-mail address and password don't belong together");
    }

    public Account? FindByIdentity(IdentityProvider provider, string token) => FindOwner(provider, Identify(provider, token));

    public void AttachIdentity(Account account, IdentityProvider provider, string token)
    {
        // Asked only once: some services take back a token with its first use.
        var identity = Identify(provider, token);
        var owner = FindOwner(provider, identity);
        if (owner != null && owner != account)
            throw new BackendException(400, BackendException.IdentityOwnedByAnother, "another player has this identity");

        RemoveIdentity(account, provider);
        database.Run(
            "INSERT INTO identities (provider, identity, account) VALUES ($1, $2, $3)", (int)provider, identity, account.Id);
    }

    public void RemoveIdentity(Account account, IdentityProvider provider) =>
        database.Run("DELETE FROM identities WHERE account = $1 AND provider = $2", account.Id, (int)provider);

    Account? FindOwner(IdentityProvider provider, string identity) =>
        FindAccount("SELECT account FROM identities WHERE provider = $1 AND identity = $2", (int)provider, identity);

    Account? FindByEmail(string email) => FindAccount("SELECT account FROM emails WHERE email = $1", Normalise(email));

    Account? FindAccount(string sql, params ReadOnlySpan<object?> values) =>
        database.Read(sql, row => row.GetInt64(0), values) is [var id] ? accounts.Find(id) : null;

    string Identify(IdentityProvider provider, string token) =>
        identify(provider, token)
        ?? throw new BackendException(401, BackendException.RefusedCredentials, $"{provider} does not vouch for the player");

    static string Normalise(string email) => email.Trim().ToLowerInvariant();

    static string NewToken() => Convert.ToHexString(RandomNumberGenerator.GetBytes(TokenBytes));

    // A token is long and random, so a plain hash keeps it from being read out of the file.
    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(token)));
}

/// <summary>Asks an outside service whom a token stands for: its own lasting name of the player, or nothing.</summary>
public delegate string? IdentityCheck(IdentityProvider provider, string token);
