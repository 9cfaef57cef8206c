/*
 * Answers stat questions from the account book and turns one private stat into the closing of the
 * player's account. Both go through ServiceClient: reading works with nobody signed in, writing
 * needs a player.
 */
using System.Globalization;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class StatsClient(ServiceClient client, AccountBook accounts) : IPlayerStats
{
    const string GameDomain = "game";
    const string DeletionWish = "marked_for_deletion";

    public Task<IReadOnlyDictionary<string, string>> GetPublic(string domain, long playerId) =>
        client.Handle("get stats", () =>
        {
            var stats = new Dictionary<string, string>();
            // Another domain or an unknown player gives an empty dictionary, not an error.
            if (domain == GameDomain && accounts.Find(playerId) is { } player)
            {
                stats.Add("app_data.user_id", player.Id.ToString(CultureInfo.InvariantCulture));
                stats.Add("app_data.player_xp", player.Wallet[CURRENCIES.PLAYER_XP_ID].ToString(CultureInfo.InvariantCulture));
            }
            return (IReadOnlyDictionary<string, string>)stats;
        });

    /// <summary>
    /// With nobody signed in, Ask refuses with 401 before the key is looked at.
    /// </summary>
    public Task SetPrivate(string key, string value) =>
        client.Ask("set stat", player =>
        {
            if (key != DeletionWish)
                throw new BackendException(400, BackendException.BadRequest, $"nobody reads the stat \"{key}\"");

            accounts.Close(player);
        });
}
