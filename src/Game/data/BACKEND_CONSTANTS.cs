/*
 * Matches the realm ID of the current session against the fixed IDs below, so BACKEND.api must be
 * set before a method without a parameter is called.
 */
namespace Kelvo.Game;

/// <summary>The customer's realms: separate worlds of accounts and content for players, tests and developers.</summary>
public static class BACKEND_CONSTANTS
{
    public const string CID = "70001";
    /// <summary>
    /// The realm IDs must all differ, since two equal ones would leave an unreachable arm in the
    /// switches below, which doesn't compile.
    /// </summary>
    public const string DEV_REALM = "DE_70001";
    public const string STAGING_REALM = "DE_70002";
    public const string PRODUCTION_REALM = "DE_70003";
    public const string LEADERBOARD_REALM = "DE_70004";
    public const string ENERGY_REALM = "DE_70005";
    public const string HALVEK_REALM = "DE_70006";

    public enum REALM
    {
        DEV,
        STAGING,
        PROD,
        LEADERBOARD,
        ENERGY,
        HALVEK,
    }

    /// <summary>
    /// Read anew from the session at each call, so nothing here can go stale.
    /// </summary>
    public static string get_realm_id() => BACKEND.api.Session.RealmId;

    /// <summary>
    /// An unlisted ID counts as DEV here, while get_realm_char gives "?" for it.
    /// </summary>
    public static REALM get_realm_name() => get_realm_id() switch
    {
        STAGING_REALM => REALM.STAGING,
        PRODUCTION_REALM => REALM.PROD,
        LEADERBOARD_REALM => REALM.LEADERBOARD,
        ENERGY_REALM => REALM.ENERGY,
        HALVEK_REALM => REALM.HALVEK,
        _ => REALM.DEV,
    };

    /// <summary>Stands behind the version wherever it is shown; players see none.</summary>
    public static string get_realm_char(string realm_id) => realm_id switch
    {
        DEV_REALM => "d",
        STAGING_REALM => "s",
        PRODUCTION_REALM => "",
        LEADERBOARD_REALM => "l",
        ENERGY_REALM => "e",
        HALVEK_REALM => "h",
        _ => "?",
    };

    public static bool is_production_realm() => is_production_realm(get_realm_id());

    /// <summary>
    /// The comparison is exact, including case, so an unknown ID is not production.
    /// </summary>
    public static bool is_production_realm(string realm_id) => realm_id == PRODUCTION_REALM;
}
