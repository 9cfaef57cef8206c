/*
 * Adds the calls for tests, older clients, checks and administration to the same client, and sends
 * them by the same path as the game's own. The method name picks the endpoint and the array gives
 * the arguments by position, so several methods with equal signatures still do different things.
 * Those that return a plain Task discard the body of the reply, and their end says only that the
 * request went through. Those with a typed result raise a BackendException when the body is empty
 * or null.
 */
namespace Kelvo.Game;

/// <remarks>Operations that no player's game needs: tools of developers, earlier versions, and those who run the service.</remarks>
public partial class KelvoMicroserviceClient
{
    // Developers
    public Task cheat_unlock_prowler(string prowler_id) => call([prowler_id]);
    /// <summary>
    /// Has the same signature as cheat_unlock_prowler; the method name alone tells the service
    /// which of the two is meant.
    /// </summary>
    public Task cheat_lock_prowler(string prowler_id) => call([prowler_id]);
    /// <summary>
    /// The rank is sent as it is, with no check of its range here.
    /// </summary>
    public Task cheat_set_prowler_rank(string prowler_id, int rank) => call([prowler_id, rank]);
    public Task cheat_add_excess_pieces() => call([]);
    public Task send_mail_to_self(bool include_rewards) => call([include_rewards]);
    /// <summary>
    /// An empty array still goes through WriteArguments, so the request carries the written form of
    /// no arguments.
    /// </summary>
    public Task cheat_reset_all_calendars() => call([]);
    public Task cheat_set_all_calendars_unclaimed_today() => call([]);

    // Asked by earlier versions of the game
    public Task player_signed_in(string welcome_mail_subject, string welcome_mail_body) => call([welcome_mail_subject, welcome_mail_body]);
    /// <summary>
    /// Not what the present save manager calls: its override of the same name goes to
    /// store_user_data_1_4_0. The versions share a signature, so a call to the wrong one compiles.
    /// </summary>
    public Task<string> store_user_data(string serialised_user_data) => call<string>([serialised_user_data]);
    public Task<string> store_user_data_1_1_4(string serialised_user_data) => call<string>([serialised_user_data]);
    public Task<UPDATE_USER_DATA_RESPONSE> update_user_data(string device_id, string json_changes) =>
        call<UPDATE_USER_DATA_RESPONSE>([device_id, json_changes]);
    /// <summary>
    /// Sends the winnings as a bare number in first place. The variant with params puts an object
    /// there.
    /// </summary>
    public Task<CASH_BUILDER_APPLY_RESULTS_RESPONSE> energy_cash_builder_apply_results(long winnings, string transaction_guid) =>
        call<CASH_BUILDER_APPLY_RESULTS_RESPONSE>([winnings, transaction_guid]);
    /// <summary>
    /// Tells the service no more than won or lost, as true or false ahead of the guid.
    /// </summary>
    public Task<FINAL_PROWLE_APPLY_RESULTS_RESPONSE> energy_final_prowle_apply_results(bool won, string transaction_guid) =>
        call<FINAL_PROWLE_APPLY_RESULTS_RESPONSE>([won, transaction_guid]);
    public Task<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE> energy_individual_prowle_apply_results(bool won, string transaction_guid) =>
        call<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>([won, transaction_guid]);
    public Task<PROWLER_LEVELUP_RESPONSE> prowler_levelup(PROWLER_LEVEL_UP_PARAMETERS parameters, string transaction_guid) =>
        call<PROWLER_LEVELUP_RESPONSE>([parameters, transaction_guid]);
    public Task<PROWLER_RANKUP_RESPONSE> prowler_rankup(PROWLER_RANKUP_PARAMETERS parameters, string transaction_guid) =>
        call<PROWLER_RANKUP_RESPONSE>([parameters, transaction_guid]);
    public Task<PROWLER_UNLOCK_RESPONSE> prowler_unlock(string prowler_id, string transaction_guid) =>
        call<PROWLER_UNLOCK_RESPONSE>([prowler_id, transaction_guid]);
    /// <summary>
    /// The parameter type lacks TRACKED in its name and is a type of its own, so it cannot be
    /// handed to purchase_virtual_listing_tracked.
    /// </summary>
    public Task<PURCHASE_VIRTUAL_LISTING_RESPONSE> purchase_virtual_listing(
        PURCHASE_VIRTUAL_LISTING_PARAMETERS purchase_params, string transaction_guid) =>
        call<PURCHASE_VIRTUAL_LISTING_RESPONSE>([purchase_params, transaction_guid]);

    // Other wishes of players
    public Task<MESSAGE_CLAIM_RESPONSE> claim_announcement_rewards(string id, string transaction_guid) =>
        call<MESSAGE_CLAIM_RESPONSE>([id, transaction_guid]);
    public Task<UPDATE_ENERGY_RESPONSE> energy_update_energy(VOID_PARAMETER unused, string transaction_guid) =>
        call<UPDATE_ENERGY_RESPONSE>([unused, transaction_guid]);
    /// <summary>
    /// Without a typed reply, a caller that wants to show the new energy has to get it in some
    /// other way.
    /// </summary>
    public Task cheat_get_more_energy() => call([]);

    // Asked by the advertising network, to confirm that an advert was watched
    public Task<int> MediationS2SRedeemCallback(string eventId, string timestamp, long userId, string signature) =>
        call<int>([eventId, timestamp, userId, signature]);

    // Leagues for tests
    public Task lock_leagues(long player_id) => call([player_id]);
    public Task<LEADERBOARD_RESPONSE> fake_score(long player_score) => call<LEADERBOARD_RESPONSE>([player_score]);
    public Task fake_not_played(long player_id) => call([player_id]);
    /// <summary>
    /// The tier stands second here but third in fill_dummy_leagues, after the score. An int
    /// converts to long unasked, so a mix-up of tier and score can compile.
    /// </summary>
    public Task fake_player(long player_id, int tier, long xp) => call([player_id, tier, xp]);
    public Task<string> fill_dummy_leagues(long player_id, long player_score, int player_tier, int league_size) =>
        call<string>([player_id, player_score, player_tier, league_size]);
    public Task create_dummy_players(int num_to_create) => call([num_to_create]);
    public Task<GENERIC_RESPONSE> create_dummy_users(int num_users) => call<GENERIC_RESPONSE>([num_users]);
    public Task<GENERIC_RESPONSE> create_dummy_scores() => call<GENERIC_RESPONSE>([]);

    // Checks of the service
    public Task<string> get_version() => call<string>([]);
    public Task<string> get_ms_version() => call<string>([]);
    public Task<string> exception() => call<string>([]);
    /// <summary>
    /// The text goes as one string argument, whatever JSON it holds, and is not spread over several
    /// arguments.
    /// </summary>
    public Task<string> echo(string json) => call<string>([json]);
    public Task test_update_builder() => call([]);

    // Administration
    public Task<LEADERBOARD_RESPONSE> get_global_leaderboards(long user_id) => call<LEADERBOARD_RESPONSE>([user_id]);
    public Task<ADMIN_RESPONSE> generic_admin_task(string parameters) => call<ADMIN_RESPONSE>([parameters]);
    /// <summary>
    /// The dictionary becomes the one element of the array, so the service gets a single object,
    /// not an argument for each key. Keys are not checked here.
    /// </summary>
    public Task admin_update_global_leaderboards(Dictionary<string, object?> options) => call([options]);
    public Task<EXPORT_USER_RESPONSE> export_user(long user_id) => call<EXPORT_USER_RESPONSE>([user_id]);
    /// <summary>
    /// Takes the data as a string, so an EXPORT_USER_RESPONSE cannot be passed on directly. The
    /// signature equals those of add_inventory and import_inventory, which are separate endpoints.
    /// </summary>
    public Task<IMPORT_USER_RESPONSE> import_user(long user_id, string data_json) => call<IMPORT_USER_RESPONSE>([user_id, data_json]);
    public Task<IMPORT_USER_RESPONSE> add_inventory(long user_id, string data_json) => call<IMPORT_USER_RESPONSE>([user_id, data_json]);
    public Task<IMPORT_USER_RESPONSE> import_inventory(long user_id, string data_json) => call<IMPORT_USER_RESPONSE>([user_id, data_json]);
    public Task debug_reset_user(long player_id) => call([player_id]);
    /// <summary>
    /// Source first, target second. Both are long, so swapped ids compile and ask for the copy in
    /// the other direction.
    /// </summary>
    public Task admin_copy_user(long from_id, long to_id) => call([from_id, to_id]);
    public Task<SET_TCP_RESPONSE> set_total_collection_power() => call<SET_TCP_RESPONSE>([]);
    /// <summary>
    /// Names one user, while set_total_collection_power sends no id at all. Leaving out the
    /// argument needs the other method, not a zero.
    /// </summary>
    public Task<SET_TCP_RESPONSE> set_total_collection_power_for_user(long user_id) => call<SET_TCP_RESPONSE>([user_id]);
    public Task<GENERIC_RESPONSE> get_multi_mail_users() => call<GENERIC_RESPONSE>([]);
    public Task<SET_TCP_RESPONSE> get_num_empty_tcp_users() => call<SET_TCP_RESPONSE>([]);
    /// <summary>
    /// Three numbers of one type in a row: user, all-time score, then tcp. Named arguments at the
    /// call help to keep them apart.
    /// </summary>
    public Task<ADMIN_RESPONSE> set_leaderboard_score(long user_id, long all_time_score, long tcp) =>
        call<ADMIN_RESPONSE>([user_id, all_time_score, tcp]);
    public Task<ADMIN_LEADERBOARD_RESPONSE> get_leaderboards_for_user(long user_id) => call<ADMIN_LEADERBOARD_RESPONSE>([user_id]);
    public Task<ADMIN_STATS_RESPONSE> get_stats_for_user(long user_id) => call<ADMIN_STATS_RESPONSE>([user_id]);
    public Task<string> analyse_top_players(string type, int num_entries) => call<string>([type, num_entries]);
    public Task<string> analyse_top_all_time(int num_entries) => call<string>([num_entries]);
    public Task<string> analyse_top_tcp(int num_entries) => call<string>([num_entries]);
    /// <summary>
    /// Sends no count, as the number is part of the endpoint name; analyse_top_all_time with 100
    /// asks a different endpoint.
    /// </summary>
    public Task<string> analyse_top_100_all_time() => call<string>([]);
    public Task<string> analyse_top_100_tcp() => call<string>([]);
    public Task<string> find_mail(Dictionary<string, object?> options) => call<string>([options]);
    public Task<string> fix_from_previous(Dictionary<string, object?> options) => call<string>([options]);
    public Task<string> old_check_backup(long user_id, string backup_name) => call<string>([user_id, backup_name]);
}
