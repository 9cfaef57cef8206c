/*
 * Builds one lookup from an endpoint's name to the types of its arguments and its reply. Three
 * arrays list the endpoints by who uses them, written with the helpers Arg, Reply and NoReply;
 * byName joins them, marks the second and third with their user, and is what All and Find read.
 * Static fields are filled from top to bottom, so Transaction must stay above the arrays and the
 * arrays above byName. Nothing here sends or handles a call: a caller takes an entry and lets its
 * CloudEndpoint write or read the JSON.
 */
using Kelvo.Model.Content;

namespace Kelvo.Model.Cloud;

/// <summary>
/// Every endpoint of the cloud service, with its arguments in order. The game's client sends by this table and the
/// service reads by it, so the two can't differ.
/// </summary>
public static class CloudEndpoints
{
    /// <summary>
    /// One instance serves all the entries that carry a transaction. It must be declared above the
    /// arrays, or they would take it in while it is still null. The helpers don't add it by
    /// themselves, so an entry has to name it, and in last place, because callers pass their values
    /// by position: buy_energy takes the listing first and the transaction text second.
    /// </summary>
    static readonly CloudArgument Transaction = Arg<string>(CloudEndpoint.TransactionArgument);

    /// <summary>
    /// Both the order and the names of arguments count. WriteArguments pairs values by position but
    /// sends them by name, and ReadArguments looks names up and returns values in this order.
    /// Swapping two arguments therefore breaks the callers, and renaming one makes it arrive as
    /// missing from a sender that uses the older name. An argument called "not_used" still counts:
    /// validate_inventory needs two values, and WriteArguments throws when it gets one. No user is
    /// set here because Game is the first member of EndpointUser and so the default.
    /// </summary>
    static readonly CloudEndpoint[] ofTheGame =
    [
        // Starting and saving
        Reply<ON_INIT_RESPONSE>("on_init", Arg<long>("user_id"), Transaction),
        Reply<RESET_FTUX_USER_RESPONSE>("reset_ftux_user", Arg<VOID_PARAMETER>("arg"), Transaction),
        NoReply("player_signed_in_1_2_1", Arg<string>("welcome_mail_subject"), Arg<string>("welcome_mail_body")),
        Reply<GENERIC_RESPONSE>("validate_inventory", Arg<VOID_PARAMETER>("not_used"), Transaction),
        Reply<long>("get_utc_time_ticks"),
        Reply<string>("store_user_data_1_4_0", Arg<string>("serialised_user_data")),
        Reply<UPDATE_USER_DATA_RESPONSE>("update_user_data_1_4_0",
            Arg<string>("device_id"), Arg<string>("json_changes")),
        Reply<string>("get_user_data", Arg<long>("user_id")),
        NoReply("purchase_logs", Arg<PURCHASE_LOGS_ENDPOINT_PARAMETERS>("log_parameters"), Transaction),

        // Rounds
        Reply<CASH_BUILDER_START_RESPONSE>("energy_start_cash_builder",
            Arg<ContentRef<ListingContent>>("listing_ref"), Transaction),
        Reply<CASH_BUILDER_APPLY_RESULTS_RESPONSE>("energy_cash_builder_apply_results_with_params",
            Arg<CASH_BUILDER_APPLY_RESULTS_PARAMS>("parameters"), Transaction),
        Reply<INDIVIDUAL_PROWLE_OFFERS_RESPONSE>("energy_individual_prowle_offers",
            Arg<ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS>("prowle_params"), Transaction),
        Reply<INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE>("energy_individual_prowle_change_prowlers",
            Arg<CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS>("change_prowler_params"), Transaction),
        Reply<INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE>("energy_individual_prowle_offer_chosen",
            Arg<INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS>("parameters"), Transaction),
        Reply<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>("energy_individual_prowle_apply_results_with_params",
            Arg<INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS>("parameters"), Transaction),
        Reply<FINAL_PROWLE_START_RESPONSE>("energy_start_final_prowle",
            Arg<ContentRef<ListingContent>>("listing_ref"), Transaction),
        Reply<FINAL_PROWLE_APPLY_RESULTS_RESPONSE>("energy_final_prowle_apply_results_with_params",
            Arg<FINAL_PROWLE_APPLY_RESULTS_PARAMS>("parameters"), Transaction),
        Reply<OQS_GAME_START_RESPONSE>("oqs_game_start_1_1_4",
            Arg<OQS_ENDPOINT_PARAMETERS>("oqs_parameters"), Transaction),
        Reply<OQS_APPLY_RESULTS_RESPONSE>("oqs_apply_results_1_1_4",
            Arg<OQS_RESULTS_PARAMETERS>("oqs_parameters"), Transaction),

        // Purchases and claims
        Reply<BUY_ENERGY_RESPONSE>("buy_energy", Arg<ContentRef<ListingContent>>("listing_ref"), Transaction),
        Reply<BUY_POWERUP_RESPONSE>("buy_powerup", Arg<BUY_POWERUP_PARAMS>("parameters"), Transaction),
        Reply<PURCHASE_VIRTUAL_LISTING_RESPONSE>("purchase_virtual_listing_tracked",
            Arg<PURCHASE_VIRTUAL_LISTING_TRACKED_PARAMETERS>("purchase_parameters"), Transaction),
        Reply<LOOTBOX_RESPONSE>("open_lootbox", Arg<CASE_TO_OPEN>("open_case"), Transaction),
        Reply<GENERIC_RESPONSE>("energy_claim_reward",
            Arg<ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS>("parameters"), Transaction),
        Reply<PLAYER_STATS_RESPONSE>("get_player_stats", Arg<long>("user_id")),

        // Prowlers
        Reply<ADD_FIRST_PROWLER_CASE_RESPONSE>("add_first_prowler_case", Arg<string>("lootbox_id"), Transaction),
        Reply<PROWLER_UNLOCK_RESPONSE>("prowler_unlock_1_0_2", Arg<string>("prowler_id"), Transaction),
        Reply<PROWLER_RANKUP_RESPONSE>("prowler_rankup_1_0_2",
            Arg<PROWLER_RANKUP_PARAMETERS>("parameters"), Transaction),
        Reply<PROWLER_RED_STAR_PROMOTE_RESPONSE>("prowler_red_star_promote_1_4_0",
            Arg<PROWLER_RED_STAR_PROMOTE_PARAMETERS>("parameters"), Transaction),
        Reply<PROWLER_LEVELUP_RESPONSE>("prowler_levelup_1_0_2",
            Arg<PROWLER_LEVEL_UP_PARAMETERS>("parameters"), Transaction),
        Reply<GENERIC_RESPONSE>("convert_excess_pieces", Arg<VOID_PARAMETER>("not_used"), Transaction),

        // Events, boards, calendars, the pass and mail
        Reply<MILESTONE_CALENDAR_RESPONSE>("milestone_calendar"),
        Reply<MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE>("milestone_claim_score_rewards",
            Arg<string>("event_id"), Transaction),
        Reply<MILESTONE_LEADERBOARD_RESPONSE>("milestone_leaderboard", Arg<string>("board_id"), Transaction),
        Reply<LEADERBOARD_RESPONSE>("get_leaderboards_1_0_2"),
        Reply<DAILY_REWARDS_RESPONSE>("claim_daily_rewards", Arg<int>("local_time_offset_minutes"), Transaction),
        Reply<GENERIC_RESPONSE>("award_daily_rewards", Arg<VOID_PARAMETER>("not_used"), Transaction),
        Reply<GET_BATTLE_PASS_RESPONSE>("get_battle_pass"),
        Reply<BATTLE_PASS_CLAIM_REWARDS_RESPONSE>("claim_battle_pass_rewards",
            Arg<BATTLE_PASS_CLAIM_REWARDS_PARAMETER>("parameter"), Transaction),
        Reply<GENERIC_RESPONSE>("apply_battle_pass_tokens", Arg<VOID_PARAMETER>("unused"), Transaction),
        Reply<MESSAGE_CLAIM_RESPONSE>("claim_mail_rewards", Arg<long>("id"), Transaction),
    ];

    /// <summary>
    /// As they stand in this array, these entries still say Game; they become Developers only in
    /// the copies that byName makes. Code that has to tell them apart must take them from Find or
    /// All. An entry moved from here to the first array would count as one of the game's own, with
    /// nothing else to mark it.
    /// </summary>
    static readonly CloudEndpoint[] ofDevelopers =
    [
        NoReply("cheat_unlock_prowler", Arg<string>("prowler_id")),
        NoReply("cheat_lock_prowler", Arg<string>("prowler_id")),
        NoReply("cheat_set_prowler_rank", Arg<string>("prowler_id"), Arg<int>("rank")),
        NoReply("cheat_add_excess_pieces"),
        NoReply("send_mail_to_self", Arg<bool>("include_rewards")),
        NoReply("cheat_reset_all_calendars"),
        NoReply("cheat_set_all_calendars_unclaimed_today"),
    ];

    /// <summary>
    /// An endpoint whose form has changed keeps its old entry here beside the new name in the first
    /// array. For example, energy_final_prowle_apply_results takes a bare bool, while the name that
    /// ends in "_with_params" takes a record with the number of correct answers too. Both reply
    /// with the same record, so a change to that record reaches both. Changing an old entry to
    /// match the new one would break the games that still send the old form. These entries too say
    /// Game until byName copies them.
    /// </summary>
    static readonly CloudEndpoint[] ofOthers =
    [
        // Asked by earlier versions of the game
        NoReply("player_signed_in", Arg<string>("welcome_mail_subject"), Arg<string>("welcome_mail_body")),
        Reply<string>("store_user_data", Arg<string>("serialised_user_data")),
        Reply<string>("store_user_data_1_1_4", Arg<string>("serialised_user_data")),
        Reply<UPDATE_USER_DATA_RESPONSE>("update_user_data", Arg<string>("device_id"), Arg<string>("json_changes")),
        Reply<CASH_BUILDER_APPLY_RESULTS_RESPONSE>("energy_cash_builder_apply_results",
            Arg<long>("winnings"), Transaction),
        Reply<FINAL_PROWLE_APPLY_RESULTS_RESPONSE>("energy_final_prowle_apply_results", Arg<bool>("won"), Transaction),
        Reply<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>("energy_individual_prowle_apply_results",
            Arg<bool>("won"), Transaction),
        Reply<PROWLER_LEVELUP_RESPONSE>("prowler_levelup", Arg<PROWLER_LEVEL_UP_PARAMETERS>("parameters"), Transaction),
        Reply<PROWLER_RANKUP_RESPONSE>("prowler_rankup", Arg<PROWLER_RANKUP_PARAMETERS>("parameters"), Transaction),
        Reply<PROWLER_UNLOCK_RESPONSE>("prowler_unlock", Arg<string>("prowler_id"), Transaction),
        Reply<PURCHASE_VIRTUAL_LISTING_RESPONSE>("purchase_virtual_listing",
            Arg<PURCHASE_VIRTUAL_LISTING_PARAMETERS>("purchase_params"), Transaction),

        // Other wishes of players
        Reply<MESSAGE_CLAIM_RESPONSE>("claim_announcement_rewards", Arg<string>("id"), Transaction),
        Reply<UPDATE_ENERGY_RESPONSE>("energy_update_energy", Arg<VOID_PARAMETER>("unused"), Transaction),
        NoReply("cheat_get_more_energy"),

        // Asked by the advertising network, to confirm that an advert was watched
        Reply<int>("MediationS2SRedeemCallback",
            Arg<string>("eventId"), Arg<string>("timestamp"), Arg<long>("userId"), Arg<string>("signature")),

        // Leagues for tests
        NoReply("lock_leagues", Arg<long>("player_id")),
        Reply<LEADERBOARD_RESPONSE>("fake_score", Arg<long>("player_score")),
        NoReply("fake_not_played", Arg<long>("player_id")),
        NoReply("fake_player", Arg<long>("player_id"), Arg<int>("tier"), Arg<long>("xp")),
        Reply<string>("fill_dummy_leagues",
            Arg<long>("player_id"), Arg<long>("player_score"), Arg<int>("player_tier"), Arg<int>("league_size")),
        NoReply("create_dummy_players", Arg<int>("num_to_create")),
        Reply<GENERIC_RESPONSE>("create_dummy_users", Arg<int>("num_users")),
        Reply<GENERIC_RESPONSE>("create_dummy_scores"),

        // Checks of the service
        Reply<string>("get_version"),
        Reply<string>("get_ms_version"),
        Reply<string>("exception"),
        Reply<string>("echo", Arg<string>("json")),
        NoReply("test_update_builder"),

        // Administration
        Reply<LEADERBOARD_RESPONSE>("get_global_leaderboards", Arg<long>("user_id")),
        Reply<ADMIN_RESPONSE>("generic_admin_task", Arg<string>("parameters")),
        NoReply("admin_update_global_leaderboards", Arg<Dictionary<string, object?>>("options")),
        Reply<EXPORT_USER_RESPONSE>("export_user", Arg<long>("user_id")),
        Reply<IMPORT_USER_RESPONSE>("import_user", Arg<long>("user_id"), Arg<string>("data_json")),
        Reply<IMPORT_USER_RESPONSE>("add_inventory", Arg<long>("user_id"), Arg<string>("data_json")),
        Reply<IMPORT_USER_RESPONSE>("import_inventory", Arg<long>("user_id"), Arg<string>("data_json")),
        NoReply("debug_reset_user", Arg<long>("player_id")),
        NoReply("admin_copy_user", Arg<long>("from_id"), Arg<long>("to_id")),
        Reply<SET_TCP_RESPONSE>("set_total_collection_power"),
        Reply<SET_TCP_RESPONSE>("set_total_collection_power_for_user", Arg<long>("user_id")),
        Reply<GENERIC_RESPONSE>("get_multi_mail_users"),
        Reply<SET_TCP_RESPONSE>("get_num_empty_tcp_users"),
        Reply<ADMIN_RESPONSE>("set_leaderboard_score",
            Arg<long>("user_id"), Arg<long>("all_time_score"), Arg<long>("tcp")),
        Reply<ADMIN_LEADERBOARD_RESPONSE>("get_leaderboards_for_user", Arg<long>("user_id")),
        Reply<ADMIN_STATS_RESPONSE>("get_stats_for_user", Arg<long>("user_id")),
        Reply<string>("analyse_top_players", Arg<string>("type"), Arg<int>("num_entries")),
        Reply<string>("analyse_top_all_time", Arg<int>("num_entries")),
        Reply<string>("analyse_top_tcp", Arg<int>("num_entries")),
        Reply<string>("analyse_top_100_all_time"),
        Reply<string>("analyse_top_100_tcp"),
        Reply<string>("find_mail", Arg<Dictionary<string, object?>>("options")),
        Reply<string>("fix_from_previous", Arg<Dictionary<string, object?>>("options")),
        Reply<string>("old_check_backup", Arg<long>("user_id"), Arg<string>("backup_name")),
    ];

    /// <summary>
    /// Must come after the three arrays, since joining one that isn't filled yet would throw. The
    /// with expression copies an entry and sets its user, leaving the array's own entry as it was.
    /// Names must be unique across all three arrays: ToDictionary throws on a second one, and as
    /// this runs while the class is being initialised, every use of the table would then fail, not
    /// just that endpoint. Names are compared exactly, with case, so "Echo" doesn't find "echo".
    /// </summary>
    static readonly Dictionary<string, CloudEndpoint> byName =
        ofTheGame
            .Concat(ofDevelopers.Select(endpoint => endpoint with { User = EndpointUser.Developers }))
            .Concat(ofOthers.Select(endpoint => endpoint with { User = EndpointUser.Others }))
            .ToDictionary(endpoint => endpoint.Name);

    /// <summary>
    /// Holds the endpoints of all three kinds, so whoever walks through it must check User where
    /// developers' entries have to be left out. A dictionary promises no order for its values.
    /// </summary>
    public static IReadOnlyCollection<CloudEndpoint> All => byName.Values;

    /// <summary>
    /// Gives null for a name that isn't in the table, and throws when the name itself is null. A
    /// hit may be meant for any user: "cheat_lock_prowler" is found like "on_init", and only its
    /// User tells the caller that it belongs to developers.
    /// </summary>
    public static CloudEndpoint? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>
    /// The type decides how the value is read and also what stands in for a missing one. If on_init
    /// comes with an empty object, user_id is read as 0 and the transaction as null, without an
    /// exception.
    /// </summary>
    static CloudArgument Arg<T>(string name) => new(name, typeof(T));

    /// <summary>
    /// T is kept as the exact type that ReadReply must later be called with. get_utc_time_ticks is
    /// declared with long, so reading its reply as int throws an ArgumentException before the body
    /// is looked at.
    /// </summary>
    static CloudEndpoint Reply<T>(string name, params CloudArgument[] arguments) => new(name, typeof(T), arguments);

    /// <summary>
    /// A null reply type makes WriteReply give an empty text, whatever it is handed. ReadReply
    /// throws for such an endpoint with any type, so a caller must not try to read its body.
    /// </summary>
    static CloudEndpoint NoReply(string name, params CloudArgument[] arguments) => new(name, null, arguments);
}
