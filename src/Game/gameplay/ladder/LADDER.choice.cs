using static Kelvo.Game.SOUND_STYLE;
using static Kelvo.Model.Cloud.INDIVIDUAL_PROWLE_OFFER_TYPE;

namespace Kelvo.Game;

/// <remarks>Where the player starts, and what that means for the round.</remarks>
public partial class LADDER
{
    /// <summary>Stands before the offers of a prowler that was levelled up for this round.</summary>
    public const string MAX_LEVELLING_OFFER_PREFIX = "MAX_";

    const float DELAY_BETWEEN_STEPS_CASCADE = 0.1f;
    const float DELAY_BEFORE_PLAYING_PROWLE_IS_ON_MUSIC = 0.5f;

    void offer_selected(LADDER_STEP step)
    {
        if (clockwork.current_state != STATE.WAITING_FOR_OFFER_SELECTED)
            return;

        tut12_decision_time.dismiss_popup();
        choose_box.disappear();
        enable_offer_buttons(false);
        var type = get_offer_type(step.get_cash_value());

        if (type == HIGH)
            F2P_SAVE_MANAGER.get().user_data.min_high_offer = 0;

        SOUND_MANAGER.get().play_sfx(type switch
        {
            HIGH => SFX_ID.LADDER_HIGH_OFFER_SELECTED,
            MEDIUM => SFX_ID.LADDER_LOW_OFFER_SELECTED,
            _ => SFX_ID.LADDER_MIDDLE_OFFER_SELECTED,
        });
        start_on(Array.IndexOf(ladder_steps, step), type);
        clockwork.set_state(STATE.WAITING_FOR_SERVICE);
        send_and_wait_for_offer_chosen(GAMEPLAY_DATA.get().current_prowler_id, get_offer_key(type));
    }

    /// <summary>Of two offers that are worth the same, the more daring one counts.</summary>
    INDIVIDUAL_PROWLE_OFFER_TYPE get_offer_type(long cash_value) =>
        cash_value == high_offer ? HIGH
        : cash_value == GAMEPLAY_DATA.get().active_cash ? MEDIUM
        : LOW;

    static string get_offer_key(INDIVIDUAL_PROWLE_OFFER_TYPE type)
    {
        var key = type switch { HIGH => "high_offer", MEDIUM => "starting_offer", _ => "low_offer" };
        return INDIVIDUAL_PROWLE_SCENE.levelled_up_prowler.value ? MAX_LEVELLING_OFFER_PREFIX + key : key;
    }

    void start_on(int step_index, INDIVIDUAL_PROWLE_OFFER_TYPE type)
    {
        var round = GAMEPLAY_DATA.get();
        (round.active_cash, round.current_offer_type) = (ladder_steps[step_index].get_cash_value(), type);
        individual_prowle?.set_offer_type(type);
        log_individual_prowle_round_start();
        board.put_contestant_on(step_index);

        // The first one is the prowler's, in a shootout all of them before the player.
        for (var i = oqs_game ? step_index : 1; i < ladder_steps.Length; i++)
            show_in_cascade(ladder_steps[i], i.CompareTo(step_index), i * DELAY_BETWEEN_STEPS_CASCADE);
    }

    void show_in_cascade(LADDER_STEP step, int side_of_player, float delay) => clockwork.do_later(delay, side_of_player switch
    {
        < 0 => step.show_light,
        0 => step.show_current,
        _ => step.show_dark,
    });

    /// <summary>The service knows where the player has started: the prowle is on.</summary>
    void offer_chosen()
    {
        make_a_pause_before_finishing();
        clockwork.do_later(DELAY_BEFORE_PLAYING_PROWLE_IS_ON_MUSIC, play_prowle_is_on_music);
    }

    static void play_prowle_is_on_music() => SOUND_MANAGER.get().play_music(MUSIC_ID.PROWLE_IS_ON_THEME);
}
