namespace Kelvo.Model.Player;

/// <summary>The part of the player's document that any free game would keep: who plays, where, and what was shown.</summary>
public class F2P_USER_DATA
{
    public const long DEFAULT_USER_ID = 0;
    public const string DEFAULT_SAVE_DATA_VERSION = "0.0.0";
    public const int DEFAULT_LOCAL_TIME_UTC_OFFSET_HOURS = GLOBAL.INVALID_INT;
    public const int MAX_NUM_TUTORIALS = 128;

    /// <summary>The owner; DEFAULT_USER_ID while the document belongs to nobody.</summary>
    public long _id = DEFAULT_USER_ID;
    public F2P_PROFILE_DATA profile = new();
    public PLAYER_INFO single_player_info = new();

    public long last_played_game_utc_time_ticks;
    public long install_time_utc_time_ticks;
    public int local_time_utc_offset_hours = DEFAULT_LOCAL_TIME_UTC_OFFSET_HOURS;

    /// <summary>The layout in which the document was last saved.</summary>
    public string save_data_version = DEFAULT_SAVE_DATA_VERSION;

    /// <summary>The program that saved it last, and the device.</summary>
    public string client_version = "";
    public string current_device_id = "";

    /// <summary>Tells developers that the layout has changed since the last save.</summary>
    public int default_user_data_hashcode;

    public bool has_run_out_gold_before;
    public bool has_run_out_cash_before;

    public long current_special_offer_reset_epoch = GLOBAL.INVALID_LONG;
    public string current_special_offer_id = "";
    public bool has_purchased_special_offer;
    public bool has_shown_special_offer_popup;
    public bool has_given_starter_special_offer;

    /// <summary>One flag for each tutorial that has been shown.</summary>
    public bool[] tutorial_shown_array = new bool[MAX_NUM_TUTORIALS];
    public bool first_game_completed;
    public bool tracking_consent = true;

    /// <summary>Has paid for something that money buys. Only known for as long as the game runs.</summary>
    public bool is_spender { get; private set; }

    public bool is_default => _id == DEFAULT_USER_ID;
    public bool has_been_saved => save_data_version != DEFAULT_SAVE_DATA_VERSION;

    public void set_profile_data(string name, string? image_url) => profile.set_data(name, image_url);

    public void set_as_spender() => is_spender = true;

    /// <summary>Counts midnights, not hours: an install late yesterday evening was one day ago this morning.</summary>
    /// <param name="local_now">The present time where the player is.</param>
    public int get_days_since_install(DateTimeOffset local_now)
    {
        var installed = new DateTimeOffset(install_time_utc_time_ticks, TimeSpan.Zero).ToOffset(local_now.Offset);
        return (local_now.Date - installed.Date).Days;
    }

    // Tutorials may be newer than the document, so an index outside the flags is no error.
    public void set_tutorial_shown(int index)
    {
        if (has_tutorial(index))
            tutorial_shown_array[index] = true;
    }

    public bool get_tutorial_shown(int index) => has_tutorial(index) && tutorial_shown_array[index];

    bool has_tutorial(int index) => index >= 0 && index < tutorial_shown_array.Length;

    public void set_first_game_finished() => first_game_completed = true;
}
