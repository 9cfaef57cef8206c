namespace Kelvo.Game;

/// <summary>
/// What this installation remembers by itself, apart from the player's document: settings, the account last used here,
/// and where a round was interrupted. The local file holds exactly these members, in this order.
/// </summary>
public partial class APP_DATA
{
    public const int DEFAULT_TTS_SPEED = 50;
    public const long UNINITIALISED = -1;
    public const int NO_AGE_SET = 0;

    public bool sfx_disabled;
    public bool music_disabled;

    /// <summary>Questions are read aloud.</summary>
    public bool tts_speech_enabled;
    public string tts_voice_name = "";
    public int tts_speech_speed = DEFAULT_TTS_SPEED;
    public bool tts_speech_speak_answers;

    /// <summary>Shorter pauses in the rounds.</summary>
    public bool prowle_fast_mode_enabled;

    // The account as it was last known here.
    public bool player_signed_in;
    public long user_id = UNINITIALISED;
    public string user_realm = "";
    public long player_xp = UNINITIALISED;

    /// <summary>The listing of the stage that was chosen for the next head-to-head.</summary>
    public string stage_listing_ref_id = "";

    // Rounds that the player has paid for and not yet entered.
    public INDIVIDUAL_PROWLE_STATE individual_prowle_state;
    public bool cash_builder_started;

    /// <summary>It has not been decided either, and can be played once more.</summary>
    public bool final_prowle_started;

    public string apple_user_id = "";
    [SECRET] public string apple_id_token = "";
    public USER_INFO google_user_info = new();

    public int player_age = NO_AGE_SET;
    public bool helpshift_push_notification_popup_shown;

    /// <summary>The order in which questions come, and the version of the question bank that it was made for.</summary>
    public QUESTION_PACK_DATA standard_question_pack = new();
    public string? standard_question_pack_version;

    public string? last_reviewed_version;
    [SECRET] public string gc_token = "";

    public bool has_consent_data;
    public bool gdpr_consent;
    public bool do_not_sell_consent = true;
    public bool is_child_directed_consent;

    public int next_loading_tip_index;

    // These three begin anew with each start of the program.
    public long events_last_update_epoch;
    public bool content_events_updated;
    public bool events_update_forced;

    /// <summary>The events that the player has seen.</summary>
    public List<EVENTS_DATA> events_data = [];

    /// <summary>The stake last chosen for head-to-heads; see <see cref="get_energy_multiplier"/>.</summary>
    public int energy_multiplier;

    public enum INDIVIDUAL_PROWLE_STATE
    {
        NOT_STARTED,
        NOT_LOADED,
        PROWLER_SELECTION,

        /// <summary>There is no way back into it, nor into a shootout.</summary>
        PLAYING,
        PLAYING_SHOOTOUT,

        /// <summary>A final round that was cut short once before.</summary>
        PLAYING_FINAL_AGAIN,
        PLAYING_CASH_BUILDER,
    }

    /// <summary>A sign-in with an outside service.</summary>
    public class USER_INFO
    {
        public string user_id = "";
        [SECRET] public string id_token = "";
    }

    public class EVENTS_DATA
    {
        public string event_entry_id = "";
        public long event_start_epoch;
        public long event_end_epoch;
        public bool active_event;
        public bool preview_event;
        public bool active_event_seen;
        public bool preview_event_seen;
    }
}
