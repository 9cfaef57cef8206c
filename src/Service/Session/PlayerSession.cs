/*
 * Signs a player in and keeps the session in the client's store. Start, for the kept session, and
 * Apply, for a given token, both go through SignIn, which finds the account, ties the client to it
 * and then keeps the record and the token. Ready is the task of the last Start; Apply has a task
 * of its own.
 */
using System.Globalization;
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

/// <summary>Who plays on this client, kept from one start to the next.</summary>
sealed class PlayerSession(ServiceClient client, SignIns signIns, TimeProvider time, ClientOptions options) : IPlayerSession
{
    UserRecord? user;
    /// <summary>
    /// Already complete before the first Start, so a finished Ready alone doesn't prove that User
    /// is set.
    /// </summary>
    Task ready = Task.CompletedTask;

    public string CustomerId => options.CustomerId;
    public string RealmId => options.RealmId;

    /// <summary>Whoever asks again after a failure has it tried again: the disk may have room by now.</summary>
    public Task Ready
    {
        get
        {
            if (ready.IsFaulted)
                Start();
            return ready;
        }
    }

    public UserRecord User => user ?? throw new InvalidOperationException("Nobody is signed in yet.");
    public DateTime TokenExpires { get; private set; }

    /// <summary>
    /// Replaces the record only; the token and the client's player stay as they are.
    /// </summary>
    public void UpdateUser(UserRecord user) => this.user = user;

    public Task Apply(TokenResponse token) =>
        SignIn(() => (
            signIns.FindByToken(token.RefreshToken)
                ?? throw new BackendException(401, BackendException.RefusedCredentials, "the token is not good any more"),
            SignIns.Renew(token.RefreshToken)));

    public void Start()
    {
        var kept = options.Store.Read(Key("refresh_token")) ?? "";
        ready = SignIn(() =>
        {
            // A known token brings back its account. Otherwise the account last played is taken,
            // and a new one is made only when there is none.
            if (signIns.FindByToken(kept) is { } known)
                return (known, SignIns.Renew(kept));

            var player = signIns.FindLastPlayed() ?? signIns.CreateAccount();
            return (player, signIns.IssueToken(player));
        });
    }

    Task SignIn(Func<(Account, TokenResponse)> find) =>
        client.Handle(
            "sign in",
            () =>
            {
                var (player, token) = find();
                // Comes first, so that if LetIn throws, the client keeps its former PlayerId.
                signIns.LetIn(player);
                client.PlayerId = player.Id;
                return (User: signIns.Describe(player), Token: token);
            },
            signedIn =>
            {
                user = signedIn.User;
                Keep(signedIn.Token);
            });

    void Keep(TokenResponse token)
    {
        // Turns a span into a moment: 3,600,000 milliseconds mean one hour from now.
        TokenExpires = time.GetUtcNow().UtcDateTime.AddMilliseconds(token.ExpiresInMilliseconds);
        options.Store.Write(Key("refresh_token"), token.RefreshToken);
        options.Store.Write(Key("access_token"), token.AccessToken);
        options.Store.Write(Key("expires"), TokenExpires.ToFileTimeUtc().ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Customer and realm are part of the key, so sessions of two realms in one store don't
    /// overwrite each other.
    /// </summary>
    string Key(string name) => $"{CustomerId}.{RealmId}.{name}";
}
