namespace Kelvo.Game;

/// <remarks>A head-to-head can be played for several times its stake: it costs and brings as many times as much.</remarks>
public partial class ENERGY_COST_BUTTON
{
    const string FIRST_PROWLER_FOR_HIGHER_STAKES = "items.prowlers.Grindel";
    const int PRESSES_OF_TUTORIAL = 3;

    /// <summary>Only head-to-heads have any.</summary>
    public ENERGY_MULTIPLIER_DISPLAY[] energy_multiplier_displays = [];

    /// <summary>Explains the stake for a while after it has been changed.</summary>
    public SIMPLE_TIMER_EVENTS? multiplier_box;

    TUTORIAL_POPUP? energy_multiplier_tutorial;

    /// <summary>The player has not chosen it on this visit.</summary>
    bool is_stake_of_last_time;
    int num_times_multiplier_button_pressed;

    public bool has_energy_multiplier =>
        energy_multiplier_displays.Length > 0 && unlock_content_ref.Id == INDIVIDUAL_PROWLE_CHANGE_PROWLERS_CONTENT_ITEM_ID;

    /// <summary>Higher stakes are for players who know the game and have energy to spare.</summary>
    public static bool can_show_energy_multiplier
    {
        get
        {
            if (TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER))
                return true;

            var knows_energy = TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT71_ENERGY_WELCOME);
            var has_played_for_one = TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT72_PLAYED_X1_ENERGY_MULTIPLIER_GAME);

            if (!TUTORIAL_DATA.knows_leagues || (knows_energy && !has_played_for_one))
                return false;

            var has_come_far = DAILY_GOALS_SCREEN.have_claimed_full_house.value
                || KELVO_SAVE_MANAGER.get().get_subscribed_prowler_pieces(FIRST_PROWLER_FOR_HIGHER_STAKES) > 0;
            return (has_come_far && !BACKEND_MANAGER.existing_user_switching_to_energy()) || (knows_energy && has_played_for_one);
        }
    }

    public void set_energy_multiplier_tutorial(TUTORIAL_POPUP tutorial)
    {
        energy_multiplier_tutorial = tutorial;
        num_times_multiplier_button_pressed = 0;
    }

    public void energy_multiplier_button_pressed()
    {
        if (!has_energy_multiplier)
            return;

        is_stake_of_last_time = false;
        set_energy_multiplier(BACKEND_MANAGER.get().get_next_individual_prowle_energy_multiplier(cost_multiplier));
        SOUND_MANAGER.get().play_sfx(BACKEND_MANAGER.get().is_max_allowed_energy_multiplier(cost_multiplier)
            ? SOUND_STYLE.SFX_ID.UNLOCK_PRE_FIRST_GOLD_NUMBER
            : SOUND_STYLE.SFX_ID.UNLOCK_PRE_LAST_GOLD_NUMBER);
        multiplier_box?.start_timer();
        lead_through_tutorial();
    }

    void show_energy_multiplier()
    {
        if (!has_energy_multiplier)
            return;

        var is_open = can_show_energy_multiplier;
        is_stake_of_last_time = true;
        foreach (var display in energy_multiplier_displays)
            UTILITIES.set_object_visible(display, is_open);

        set_energy_multiplier(is_open
            ? BACKEND_MANAGER.get().get_allowed_individual_prowle_energy_multiplier(F2P_SAVE_MANAGER.get_app_data().get_energy_multiplier())
            : 1);
    }

    // Otherwise the round would look as if it couldn't be played at all.
    void leave_stake_that_is_too_high()
    {
        if (!is_stake_of_last_time || cost_multiplier == 1 || optional_parent_cost_button is not { is_affordable: false })
            return;

        is_stake_of_last_time = false;
        set_energy_multiplier(1);
    }

    void set_energy_multiplier(int multiplier)
    {
        set_cost_multiplier(multiplier);
        optional_parent_cost_button?.set_cost_multiplier(multiplier);

        foreach (var display in energy_multiplier_displays)
            display.set_value(multiplier);
    }

    // The player is to see what the button does before the explanation has gone for good.
    void lead_through_tutorial()
    {
        if (energy_multiplier_tutorial is not { } tutorial)
            return;

        num_times_multiplier_button_pressed++;

        if (num_times_multiplier_button_pressed == 1)
            tutorial.only_hide_popup_dont_dismiss();

        if (num_times_multiplier_button_pressed < PRESSES_OF_TUTORIAL)
            return;

        tutorial.dismiss_popup();
        UTILITIES.hide_object_if_not_null(tutorial.tutorial_arrow);
        energy_multiplier_tutorial = null;
    }
}
