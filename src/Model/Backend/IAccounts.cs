namespace Kelvo.Model.Backend;

/// <summary>
/// Accounts and the credentials that lead to them. None of these calls changes who plays:
/// that is done by <see cref="IPlayerSession.Apply"/> with the token they give.
/// </summary>
public interface IAccounts
{
    /// <summary>Ties the device to the signed-in player.</summary>
    Task RegisterDevice(string deviceId);

    Task<TokenResponse> CreateUser();

    Task<UserRecord> GetUser(TokenResponse token);

    /// <summary>Registers an e-mail address and a password for the signed-in player.</summary>
    Task<UserRecord> RegisterEmail(string email, string password);

    Task<bool> IsEmailFree(string email);

    /// <summary>Gives the token of the player who owns the address; status 401 when the password is wrong.</summary>
    Task<TokenResponse> LogInWithEmail(string email, string password);

    /// <summary>Looks which account the credentials lead to. A refusal is part of the result, not an exception.</summary>
    Task<AccountRecovery> RecoverWithEmail(string email, string password);

    /// <summary>Gives the token of the player whom an outside service vouches for.</summary>
    /// <param name="withSession">
    /// Links a free identity to the signed-in player. Fails with
    /// <see cref="BackendException.IdentityOwnedByAnother"/> when the identity belongs to somebody else.
    /// </param>
    Task<TokenResponse> LogInWithIdentity(IdentityProvider provider, string token, bool withSession);

    Task<bool> IsIdentityFree(IdentityProvider provider, string token);

    Task<UserRecord> AttachIdentity(IdentityProvider provider, string token);

    Task<UserRecord> RemoveIdentity(IdentityProvider provider, string token);
}

/// <summary>The account that a player's credentials lead to, or why there is none.</summary>
public sealed class AccountRecovery
{
    public AccountRecoveryError Error { get; init; }

    /// <summary>The credentials belong to another player than the one who is signed in.</summary>
    public bool OwnedElsewhere { get; init; }

    public RecoveredAccount? Account { get; init; }

    /// <summary>The refused request behind a failure.</summary>
    public BackendException? Cause { get; init; }

    public bool Succeeded => Error == AccountRecoveryError.None;
}

public enum AccountRecoveryError
{
    None,
    UnknownCredentials,
    InsufficientData,
    Unknown,
}

public sealed record RecoveredAccount(UserRecord User, TokenResponse Token)
{
    public long PlayerId => User.Id;
}
