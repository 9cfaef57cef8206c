namespace Kelvo.Game;

/// <param name="powerup_text">What the prowler says to it.</param>
public delegate void LADDER_SHOW_BUY_POWERUP_POPUP(
    Action powerup_bought_callback, Action powerup_refused_callback, string powerup_text, int num_pushbacks_bought);

public delegate void LADDER_INC_PUSHBACK_OPERTUNITIES_DELEGATE();

public delegate void LADDER_INC_PUSHBACK_DELEGATE();

/// <remarks>When the prowler is right behind a player who has just failed, it can be pushed back.</remarks>
public partial class LADDER
{
    const string LEANING_ANIM_NAME = "Leaning";

    int num_pushbacks_bought;

    /// <summary>In the player's first round push-backs are free, and there is no end to them.</summary>
    bool first_prowle;

    public static readonly SIGNAL<LADDER_SHOW_BUY_POWERUP_POPUP> ladder_show_buy_powerup_popup = new();

    public static readonly SIGNAL<LADDER_INC_PUSHBACK_OPERTUNITIES_DELEGATE> ladder_inc_pushback_opertunities_delegate = new();

    public static readonly SIGNAL<LADDER_INC_PUSHBACK_DELEGATE> ladder_inc_pushback_delegate = new();

    bool can_push_back =>
        prowler_is_about_to_win()
        && !player_answer
        && num_pushbacks_bought < GAMEPLAY_DATA.get().get_max_pushbacks_for_game(GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE);

    public void set_first_prowle() => first_prowle = true;

    void show_pushback_popup()
    {
        clockwork.set_state(STATE.WAITING_FOR_PUSHBACK_OFFER_RESPONSE);
        show_skip_button(false);
        SOUND_MANAGER.get().duck_music();

        // What follows the answer is worth seeing, whatever was skipped before.
        is_skipping = false;

        // It comes to the front, to look over the offer.
        UTILITIES.hide_object(prowler);
        ladder_inc_pushback_opertunities_delegate.raise?.Invoke();
        ladder_show_buy_powerup_popup.raise?.Invoke(
            pushback_offer_taken,
            pushback_offer_refused,
            F2P_UTILITIES.get_random_localized_string(ladder_so.prowler_h2h_1_pushback_offer_localised_string),
            num_pushbacks_bought);
    }

    void pushback_offer_refused()
    {
        end_offer();
        UTILITIES.play_anim(animator, LEANING_ANIM_NAME);
        make_a_pause_before_finishing();
    }

    void pushback_offer_taken()
    {
        end_offer();
        ladder_inc_pushback_delegate.raise?.Invoke();
        board.push_prowler_back();
        prowler.set_sad_action();
        player.set_happy_action(should_disable_auto_idle: true);

        if (!first_prowle)
        {
            num_pushbacks_bought++;
            ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH13_PUSH_BACK_PROWLER).increment_progress();
        }

        make_a_pause_before_finishing();
    }

    void end_offer()
    {
        SOUND_MANAGER.get().unduck_music();
        UTILITIES.show_object(prowler);
        prowler.set_idle_action(instantly: true);
        show_skip_button(true);
    }
}
