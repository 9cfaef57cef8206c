/*
 * Drives the questions to a new player as a small state machine. Code sets next_state, and OnStep
 * calls enter once it differs from current_state. The first state comes from set_first_state, and
 * the path ends in the menus or at the sign-in screen. A known player enters no state, because
 * initialisation_finished calls on_personalised_ads_state_resolved directly.
 */
namespace Kelvo.Game;

/// <remarks>What a new player is asked, one thing after the other.</remarks>
public partial class INTRO_SCENE
{
    const int DEFAULT_AGE = 16;

    public USER_PERMISSION_POPUPS_SO user_permission_popups_so = null!;

    /// <summary>
    /// Both states begin as INVALID, so nothing is entered until this is set. Setting the current
    /// state again has no effect.
    /// </summary>
    STATE next_state;

    public enum STATE
    {
        INVALID,
        TERMS_POPUP,
        INIT_ADS,
        SIGN_IN,
    }

    public STATE current_state { get; private set; }

    void enter(STATE state)
    {
        current_state = state;
        F2P_ANALYTICS_MANAGER.current_screen.value = $"{nameof(INTRO_SCENE)}:{state}";

        switch (state)
        {
            case STATE.TERMS_POPUP:
                show_extra_popups_for_age();
                break;
            case STATE.INIT_ADS:
                on_personalised_ads_state_resolved();
                break;
            case STATE.SIGN_IN:
                get_sign_in();
                break;
        }
    }

    void show_extra_popups_for_age()
    {
        if (app_data.get_player_is_16_or_over())
        {
            show_terms_popup();
            return;
        }

        // Marks the question as settled without giving consent, so the block in
        // on_personalised_ads_state_resolved is skipped later.
        app_data.has_consent_data = true;
        next_state = STATE.INIT_ADS;
    }

    void show_terms_popup() => generic_popup_slide.obj.show_popup_with_callback(
        new()
        {
            title = $"{user_permission_popups_so.your_data_title_ls}",
            body = $"{user_permission_popups_so.your_data_body_ls}",
            ok_text = $"{user_permission_popups_so.your_data_ok_text_ls}",
            callbacks_on_disappear = true,
        },
        on_personalised_ads_state_resolved);

    /// <summary>Who is old enough and has read about it agrees.</summary>
    void on_personalised_ads_state_resolved()
    {
        // A player whose answer is already stored keeps it. The flags are written only the first
        // time.
        if (!app_data.has_consent_data && app_data.get_player_is_16_or_over())
        {
            app_data.gdpr_consent = true;
            app_data.do_not_sell_consent = false;
            app_data.has_consent_data = true;
        }

        // Saved before the ads start, also when nothing has changed above.
        F2P_SAVE_MANAGER.get().save_non_user_data();
        AD_MANAGER.init();
        set_state_signin_or_load_menus();
    }

    void set_state_signin_or_load_menus()
    {
        if (account_past_ftux() || app_data.player_signed_in)
            load_menus_scene();
        else
            next_state = STATE.SIGN_IN;
    }

    void get_sign_in()
    {
        UTILITIES.show_object(sign_in_screen.obj);
        sign_in_screen.obj.play_music_theme();
        name_guest();
    }
}
