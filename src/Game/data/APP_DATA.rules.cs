namespace Kelvo.Game;

public partial class APP_DATA
{
    public const string DONT_WANT_TO_REVIEW_APP_STRING = "DONT_WANT_TO_REVIEW_APP";

    const int FIRST_ADULT_AGE = 16;
    const int SMALLEST_CHOSEN_MULTIPLIER = 2;

    public bool has_user_id => user_id > 0;

    /// <summary>The player has not told an age yet.</summary>
    public bool is_default => !has_player_age();

    public bool has_player_age() => player_age != NO_AGE_SET;

    public bool get_player_is_16_or_over() => player_age >= FIRST_ADULT_AGE;

    public int get_energy_multiplier() => energy_multiplier < SMALLEST_CHOSEN_MULTIPLIER ? 1 : energy_multiplier;

    public void set_energy_multiplier(int value) => energy_multiplier = value;

    public bool can_show_push_notifications_popup() => !helpshift_push_notification_popup_shown;

    public void set_push_notifications_popup_shown() => helpshift_push_notification_popup_shown = true;

    // Each installation asks once, whatever the answer.

    public bool should_ask_to_review_application() => string.IsNullOrEmpty(last_reviewed_version);

    public void set_application_reviewed() => last_reviewed_version = UTILITIES.get_application_version();

    public void set_dont_want_to_review() => last_reviewed_version = DONT_WANT_TO_REVIEW_APP_STRING + UTILITIES.get_application_version();

    public string get_platform_user_id() => google_user_info.user_id;

    public string get_platform_id_token() => google_user_info.id_token;

    public void reset_platform_user_info() => google_user_info = new USER_INFO();

    public bool has_started_round =>
        cash_builder_started || final_prowle_started || individual_prowle_state != INDIVIDUAL_PROWLE_STATE.NOT_STARTED;

    /// <summary>Who leaves it now has lost. Of a final round that is loading, it doesn't say so yet.</summary>
    public bool is_round_at_stake => final_prowle_started || individual_prowle_state >= INDIVIDUAL_PROWLE_STATE.PLAYING;

    /// <summary>Forgets the rounds that were paid for and never entered.</summary>
    public void reset_game_states()
    {
        individual_prowle_state = INDIVIDUAL_PROWLE_STATE.NOT_STARTED;
        cash_builder_started = false;
        final_prowle_started = false;
    }

    /// <summary>Forgets what the last player had paid for, chosen and seen. The settings belong to the computer.</summary>
    public void reset_for_next_player()
    {
        reset_game_states();
        stage_listing_ref_id = "";
        energy_multiplier = 0;
        events_data = [];
    }

    public void reset_for_deleted_account()
    {
        player_age = NO_AGE_SET;
        reset_platform_user_info();
        player_signed_in = false;
        standard_question_pack = new QUESTION_PACK_DATA();
        standard_question_pack_version = "";
    }

    /// <summary>Forgets what counts only while the program runs.</summary>
    public void start_run()
    {
        events_last_update_epoch = 0;
        content_events_updated = false;
        events_update_forced = false;
    }
}
