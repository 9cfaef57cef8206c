namespace Kelvo.Game;

/// <summary>This game's save manager: it talks to the cloud service and mirrors the player's wallet.</summary>
public partial class KELVO_SAVE_MANAGER : F2P_SAVE_MANAGER
{
    readonly KelvoMicroserviceClient ms_client = new();

    public new static KELVO_SAVE_MANAGER get() => (KELVO_SAVE_MANAGER)F2P_SAVE_MANAGER.get();

    /// <summary>Makes the save manager and loads the device record, unless there is one.</summary>
    public static void init() => init<KELVO_SAVE_MANAGER>();

    /// <summary>False until the document has been loaded.</summary>
    public bool has_played_minimum_final_prowles(int minimum) =>
        has_loaded_user_data && user_data.final_prowle_game_results_data.all_time_num_games_played >= minimum;

    /// <summary>False until the document has been loaded.</summary>
    public bool has_played_minimum_individual_prowles(int minimum) =>
        has_loaded_user_data
        && Enum.GetValues<INDIVIDUAL_PROWLE_OFFER_TYPE>()
            .Sum(offer_type => user_data.get_individual_prowle_game_results_data(offer_type).all_time_num_games_played) >= minimum;

    protected override Task<string> store_user_data(string serialised_user_data) => ms_client.store_user_data_1_4_0(serialised_user_data);

    protected override Task<UPDATE_USER_DATA_RESPONSE> update_user_data(string device_id, string json_data) =>
        ms_client.update_user_data_1_4_0(device_id, json_data);

    protected override Task<string> get_user_data(long user_id) => ms_client.get_user_data(user_id);

    protected override void prepare_to_save_user_data()
    {
        if (have_subscribed_values)
            user_data.single_player_info.recover_account_level = player_level;

        base.prepare_to_save_user_data();
    }
}
