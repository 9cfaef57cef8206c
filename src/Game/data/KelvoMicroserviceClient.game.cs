/*
 * Gives the running game typed calls to its cloud service, from start-up and saving to rounds,
 * purchases, prowlers and events. A method here only packs its parameters, in the order of its
 * signature, into an array for call. That helper takes the method's own name as the endpoint name
 * through CallerMemberName, writes the arguments as text and goes on through repeat to send.
 * Renaming a method or reordering its array therefore changes what the service is asked, though it
 * still compiles. No state is kept between calls; the session is read when the request goes out.
 */
namespace Kelvo.Game;

public partial class KelvoMicroserviceClient
{
    // Starting and saving
    public Task<ON_INIT_RESPONSE> on_init(long user_id, string transaction_guid) => call<ON_INIT_RESPONSE>([user_id, transaction_guid]);
    /// <summary>
    /// Though it is a VOID_PARAMETER, arg keeps its place: the arguments go out as [arg,
    /// transaction_guid], and without it the guid would move from second place to first.
    /// </summary>
    public Task<RESET_FTUX_USER_RESPONSE> reset_ftux_user(VOID_PARAMETER arg, string transaction_guid) =>
        call<RESET_FTUX_USER_RESPONSE>([arg, transaction_guid]);
    /// <summary>
    /// The call without a type drops the body of the reply. An empty reply is no error here, and
    /// the caller learns only that the request has ended or failed.
    /// </summary>
    public Task player_signed_in_1_2_1(string welcome_mail_subject, string welcome_mail_body) => call([welcome_mail_subject, welcome_mail_body]);
    /// <summary>
    /// The caller supplies the guid, as none is made here. A second call with a new guid is a
    /// different request, while repeat sends the earlier text again with the guid that is in it.
    /// </summary>
    public Task<GENERIC_RESPONSE> validate_inventory(VOID_PARAMETER not_used, string transaction_guid) =>
        call<GENERIC_RESPONSE>([not_used, transaction_guid]);
    /// <summary>
    /// Feeds SERVER_CLOCK through F2P_UTILITIES. A body of 0 passes as a reading, while an empty
    /// body or null raises a BackendException with 502.
    /// </summary>
    public Task<long> get_utc_time_ticks() => call<long>([]);
    /// <summary>
    /// KELVO_SAVE_MANAGER stores the serialised document through this, as a single string argument.
    /// The suffix belongs to the endpoint name, so moving to another version takes a method of that
    /// name and a change in the save manager's override.
    /// </summary>
    public Task<string> store_user_data_1_4_0(string serialised_user_data) => call<string>([serialised_user_data]);
    /// <summary>
    /// Both arguments are strings, so the compiler does not notice if they are swapped: device_id
    /// has to come first.
    /// </summary>
    public Task<UPDATE_USER_DATA_RESPONSE> update_user_data_1_4_0(string device_id, string json_changes) =>
        call<UPDATE_USER_DATA_RESPONSE>([device_id, json_changes]);
    /// <summary>
    /// The route is built from the session's CustomerId and RealmId, whichever user_id is asked
    /// for. A null body raises a BackendException instead of coming back as a null document.
    /// </summary>
    public Task<string> get_user_data(long user_id) => call<string>([user_id]);
    /// <summary>
    /// Carries a transaction_guid but has no typed reply, so nothing that the service writes in the
    /// body reaches the caller.
    /// </summary>
    public Task purchase_logs(PURCHASE_LOGS_ENDPOINT_PARAMETERS log_parameters, string transaction_guid) => call([log_parameters, transaction_guid]);

    // Rounds
    public Task<CASH_BUILDER_START_RESPONSE> energy_start_cash_builder(ContentRef<ListingContent> listing_ref, string transaction_guid) =>
        call<CASH_BUILDER_START_RESPONSE>([listing_ref, transaction_guid]);
    /// <summary>
    /// The result goes as one object, where energy_cash_builder_apply_results sends a bare number
    /// of winnings. The two endpoints expect different first arguments, so a change of name alone
    /// does not lead from one to the other.
    /// </summary>
    public Task<CASH_BUILDER_APPLY_RESULTS_RESPONSE> energy_cash_builder_apply_results_with_params(
        CASH_BUILDER_APPLY_RESULTS_PARAMS parameters, string transaction_guid) =>
        call<CASH_BUILDER_APPLY_RESULTS_RESPONSE>([parameters, transaction_guid]);
    public Task<INDIVIDUAL_PROWLE_OFFERS_RESPONSE> energy_individual_prowle_offers(
        ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS prowle_params, string transaction_guid) =>
        call<INDIVIDUAL_PROWLE_OFFERS_RESPONSE>([prowle_params, transaction_guid]);
    public Task<INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE> energy_individual_prowle_change_prowlers(
        CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS change_prowler_params, string transaction_guid) =>
        call<INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE>([change_prowler_params, transaction_guid]);
    public Task<INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE> energy_individual_prowle_offer_chosen(
        INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS parameters, string transaction_guid) =>
        call<INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE>([parameters, transaction_guid]);
    public Task<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE> energy_individual_prowle_apply_results_with_params(
        INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS parameters, string transaction_guid) =>
        call<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>([parameters, transaction_guid]);
    /// <summary>
    /// Does not ask KELVO_UTILITIES.final_prowle_can_be_started; a caller that wants that check
    /// makes it first. A refusal by the service arrives inside the reply, not as a failed task.
    /// </summary>
    public Task<FINAL_PROWLE_START_RESPONSE> energy_start_final_prowle(ContentRef<ListingContent> listing_ref, string transaction_guid) =>
        call<FINAL_PROWLE_START_RESPONSE>([listing_ref, transaction_guid]);
    public Task<FINAL_PROWLE_APPLY_RESULTS_RESPONSE> energy_final_prowle_apply_results_with_params(
        FINAL_PROWLE_APPLY_RESULTS_PARAMS parameters, string transaction_guid) =>
        call<FINAL_PROWLE_APPLY_RESULTS_RESPONSE>([parameters, transaction_guid]);
    public Task<OQS_GAME_START_RESPONSE> oqs_game_start_1_1_4(OQS_ENDPOINT_PARAMETERS oqs_parameters, string transaction_guid) =>
        call<OQS_GAME_START_RESPONSE>([oqs_parameters, transaction_guid]);
    public Task<OQS_APPLY_RESULTS_RESPONSE> oqs_apply_results_1_1_4(OQS_RESULTS_PARAMETERS oqs_parameters, string transaction_guid) =>
        call<OQS_APPLY_RESULTS_RESPONSE>([oqs_parameters, transaction_guid]);

    // Purchases and claims
    public Task<BUY_ENERGY_RESPONSE> buy_energy(ContentRef<ListingContent> listing_ref, string transaction_guid) =>
        call<BUY_ENERGY_RESPONSE>([listing_ref, transaction_guid]);
    public Task<BUY_POWERUP_RESPONSE> buy_powerup(BUY_POWERUP_PARAMS parameters, string transaction_guid) =>
        call<BUY_POWERUP_RESPONSE>([parameters, transaction_guid]);
    /// <summary>
    /// Shares its reply type with purchase_virtual_listing but takes its own parameter type, so
    /// code that reads the reply fits both while code that builds the request does not.
    /// </summary>
    public Task<PURCHASE_VIRTUAL_LISTING_RESPONSE> purchase_virtual_listing_tracked(
        PURCHASE_VIRTUAL_LISTING_TRACKED_PARAMETERS purchase_parameters, string transaction_guid) =>
        call<PURCHASE_VIRTUAL_LISTING_RESPONSE>([purchase_parameters, transaction_guid]);
    public Task<LOOTBOX_RESPONSE> open_lootbox(CASE_TO_OPEN open_case, string transaction_guid) =>
        call<LOOTBOX_RESPONSE>([open_case, transaction_guid]);
    public Task<GENERIC_RESPONSE> energy_claim_reward(ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS parameters, string transaction_guid) =>
        call<GENERIC_RESPONSE>([parameters, transaction_guid]);
    public Task<PLAYER_STATS_RESPONSE> get_player_stats(long user_id) => call<PLAYER_STATS_RESPONSE>([user_id]);

    // Prowlers
    public Task<ADD_FIRST_PROWLER_CASE_RESPONSE> add_first_prowler_case(string lootbox_id, string transaction_guid) =>
        call<ADD_FIRST_PROWLER_CASE_RESPONSE>([lootbox_id, transaction_guid]);
    public Task<PROWLER_UNLOCK_RESPONSE> prowler_unlock_1_0_2(string prowler_id, string transaction_guid) =>
        call<PROWLER_UNLOCK_RESPONSE>([prowler_id, transaction_guid]);
    public Task<PROWLER_RANKUP_RESPONSE> prowler_rankup_1_0_2(PROWLER_RANKUP_PARAMETERS parameters, string transaction_guid) =>
        call<PROWLER_RANKUP_RESPONSE>([parameters, transaction_guid]);
    public Task<PROWLER_RED_STAR_PROMOTE_RESPONSE> prowler_red_star_promote_1_4_0(
        PROWLER_RED_STAR_PROMOTE_PARAMETERS parameters, string transaction_guid) =>
        call<PROWLER_RED_STAR_PROMOTE_RESPONSE>([parameters, transaction_guid]);
    /// <summary>
    /// Differs from prowler_levelup in nothing but the name, and that name picks the endpoint.
    /// Merging the two would silently send one caller's requests elsewhere.
    /// </summary>
    public Task<PROWLER_LEVELUP_RESPONSE> prowler_levelup_1_0_2(PROWLER_LEVEL_UP_PARAMETERS parameters, string transaction_guid) =>
        call<PROWLER_LEVELUP_RESPONSE>([parameters, transaction_guid]);
    public Task<GENERIC_RESPONSE> convert_excess_pieces(VOID_PARAMETER not_used, string transaction_guid) =>
        call<GENERIC_RESPONSE>([not_used, transaction_guid]);

    // Events, boards, calendars, the pass and mail
    public Task<MILESTONE_CALENDAR_RESPONSE> milestone_calendar() => call<MILESTONE_CALENDAR_RESPONSE>([]);
    public Task<MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE> milestone_claim_score_rewards(string event_id, string transaction_guid) =>
        call<MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE>([event_id, transaction_guid]);
    public Task<MILESTONE_LEADERBOARD_RESPONSE> milestone_leaderboard(string board_id, string transaction_guid) =>
        call<MILESTONE_LEADERBOARD_RESPONSE>([board_id, transaction_guid]);
    public Task<LEADERBOARD_RESPONSE> get_leaderboards_1_0_2() => call<LEADERBOARD_RESPONSE>([]);
    /// <summary>
    /// The offset is passed on in minutes as given, without a check of its range: 90 goes out as
    /// 90, not as hours.
    /// </summary>
    public Task<DAILY_REWARDS_RESPONSE> claim_daily_rewards(int local_time_offset_minutes, string transaction_guid) =>
        call<DAILY_REWARDS_RESPONSE>([local_time_offset_minutes, transaction_guid]);
    /// <summary>
    /// Not another form of claim_daily_rewards: it is an endpoint of its own, with a placeholder
    /// where that one has the time offset.
    /// </summary>
    public Task<GENERIC_RESPONSE> award_daily_rewards(VOID_PARAMETER not_used, string transaction_guid) =>
        call<GENERIC_RESPONSE>([not_used, transaction_guid]);
    public Task<GET_BATTLE_PASS_RESPONSE> get_battle_pass() => call<GET_BATTLE_PASS_RESPONSE>([]);
    public Task<BATTLE_PASS_CLAIM_REWARDS_RESPONSE> claim_battle_pass_rewards(
        BATTLE_PASS_CLAIM_REWARDS_PARAMETER parameter, string transaction_guid) =>
        call<BATTLE_PASS_CLAIM_REWARDS_RESPONSE>([parameter, transaction_guid]);
    public Task<GENERIC_RESPONSE> apply_battle_pass_tokens(VOID_PARAMETER unused, string transaction_guid) =>
        call<GENERIC_RESPONSE>([unused, transaction_guid]);
    /// <summary>
    /// Mail is known by a number, whereas claim_announcement_rewards takes a string id. Both give
    /// the same reply type.
    /// </summary>
    public Task<MESSAGE_CLAIM_RESPONSE> claim_mail_rewards(long id, string transaction_guid) => call<MESSAGE_CLAIM_RESPONSE>([id, transaction_guid]);
}
