namespace Kelvo.Model.Backend;

/// <summary>Who plays: the customer, the realm and the signed-in player that every other call works for.</summary>
public interface IPlayerSession
{
    string CustomerId { get; }
    string RealmId { get; }

    /// <summary>Completes when a player is signed in; a new machine gets a new account first.</summary>
    Task Ready { get; }

    /// <summary>The signed-in player. Read it only once <see cref="Ready"/> has completed.</summary>
    UserRecord User { get; }

    DateTime TokenExpires { get; }

    /// <summary>Keeps a newer record of the same player, so that later checks see its new identities.</summary>
    void UpdateUser(UserRecord user);

    /// <summary>Acts as the player of this token from now on.</summary>
    Task Apply(TokenResponse token);
}

/// <summary>The right to act as one player. Never to be logged, shown or sent elsewhere.</summary>
/// <param name="ExpiresInMilliseconds">Not positive when the access token must be renewed before its first use.</param>
public sealed record TokenResponse(string AccessToken, string RefreshToken, string TokenType, long ExpiresInMilliseconds)
{
    public override string ToString() => nameof(TokenResponse);
}

/// <summary>An account and the ways to sign in to it.</summary>
public sealed record UserRecord(long Id, string? Email, IReadOnlyList<IdentityProvider> Identities)
{
    public bool HasEmail => !string.IsNullOrEmpty(Email);

    public bool Has(IdentityProvider provider) => Identities.Contains(provider);
}

/// <summary>The outside services that can vouch for a player.</summary>
public enum IdentityProvider
{
    SocialNetwork,
    SocialNetworkLimited,
    OtherPhoneAccount,
    WebAccount,
    GameCentre,
    GameCentreLimited,
    PcGameStore,
    GamesService,
}
