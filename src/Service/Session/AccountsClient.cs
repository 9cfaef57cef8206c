/*
 * Answers the game's questions about accounts by way of SignIns: creating them, finding them by
 * token, e-mail or identity, and changing how the current player signs in. Calls that need the
 * current player go through client.Ask, the others through client.Handle. Methods that return a
 * token don't switch this client to its account; PlayerSession.Apply does that.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class AccountsClient(ServiceClient client, SignIns signIns) : IAccounts
{
    /// <summary>Accounts belong to the machine's own database, so its device is theirs already.</summary>
    public Task RegisterDevice(string deviceId) => client.Ask("register device", _ => { });

    public Task<TokenResponse> CreateUser() =>
        client.Handle("create user", () => signIns.IssueToken(signIns.CreateAccount()));

    /// <summary>
    /// Looks up the token's owner, who need not be the player of this client. A token without an
    /// owner fails the task with a 401.
    /// </summary>
    public Task<UserRecord> GetUser(TokenResponse token) =>
        client.Handle("get user", () => signIns.Describe(
            signIns.FindByToken(token.RefreshToken)
            ?? throw new BackendException(401, BackendException.RefusedCredentials, "the token is not good any more")));

    public Task<UserRecord> RegisterEmail(string email, string password) =>
        Change("register e-mail", player => signIns.RegisterEmail(player, email, password));

    public Task<bool> IsEmailFree(string email) =>
        client.Handle("is e-mail free", () => signIns.IsEmailFree(email));

    public Task<TokenResponse> LogInWithEmail(string email, string password) =>
        client.Handle("log in", () => signIns.IssueToken(signIns.LogInWithEmail(email, password)));

    /// <summary>
    /// Finds out whose the credentials are while the current player stays signed in.
    /// </summary>
    public Task<AccountRecovery> RecoverWithEmail(string email, string password) =>
        client.Ask("recover account", player =>
        {
            try
            {
                var owner = signIns.LogInWithEmail(email, password);
                // OwnedElsewhere is false when the credentials lead back to the current player; a
                // token is issued in both cases.
                return new AccountRecovery
                {
                    OwnedElsewhere = owner != player,
                    Account = new RecoveredAccount(signIns.Describe(owner), signIns.IssueToken(owner)),
                };
            }
            catch (BackendException refusal)
            {
                // A refusal is an answer here, not a failed task, and Cause keeps the details.
                // Other exceptions still fail the task.
                return new AccountRecovery { Error = AccountRecoveryError.UnknownCredentials, Cause = refusal };
            }
        });

    public Task<TokenResponse> LogInWithIdentity(IdentityProvider provider, string token, bool withSession) =>
        client.Ask("log in", player =>
        {
            // With a session the identity is added to the current player, who gets the token.
            // Without one it must already belong to an account, or the call ends in a 401.
            if (withSession)
            {
                signIns.AttachIdentity(player, provider, token);
                return signIns.IssueToken(player);
            }
            return signIns.IssueToken(
                signIns.FindByIdentity(provider, token)
                ?? throw new BackendException(401, BackendException.RefusedCredentials, "nobody has this identity"));
        });

    public Task<bool> IsIdentityFree(IdentityProvider provider, string token) =>
        client.Handle("is identity free", () => signIns.FindByIdentity(provider, token) == null);

    public Task<UserRecord> AttachIdentity(IdentityProvider provider, string token) =>
        Change("attach identity", player => signIns.AttachIdentity(player, provider, token));

    public Task<UserRecord> RemoveIdentity(IdentityProvider provider, string token) =>
        Change("remove identity", player => signIns.RemoveIdentity(player, provider));

    /// <summary>
    /// Describes the player after the change, so that the caller gets the new record. If the change
    /// throws, no record is returned.
    /// </summary>
    Task<UserRecord> Change(string reason, Action<Account> change) =>
        client.Ask(reason, player =>
        {
            change(player);
            return signIns.Describe(player);
        });
}
