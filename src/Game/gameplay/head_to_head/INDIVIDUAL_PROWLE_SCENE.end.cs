namespace Kelvo.Game;

/// <remarks>What a round leaves behind in the player's document.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    /// <summary>The player has taken an offer.</summary>
    bool has_started;

    /// <summary>As soon as it is decided: who closes the game while the ladder celebrates has played all the same.</summary>
    public static void count_round(bool player_won)
    {
        var offer_type = GAMEPLAY_DATA.get().current_offer_type;
        F2P_SAVE_MANAGER.get().user_data.get_individual_prowle_game_results_data(offer_type).add_game_result(player_won);

        if (player_won)
            ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES).increment_progress();
        else if (!GAMEPLAY_DATA.get().is_shootout)
            GAMEPLAY_DATA.get().get_prowler_stats().wins_the_prowle++;

        F2P_UTILITIES.update_days_played_achievements();
    }

    void round_started()
    {
        has_started = true;
        pushback_opertunities = pushbacks_used = 0;
        individual_prowle.obj.set_start_log_values();
    }

    void end_round()
    {
        var round = GAMEPLAY_DATA.get();
        KELVO_QUESTION_MANAGER.get().on_finished_prowle();

        if (round.is_shootout)
            ONE_QUESTION_SHOOTOUT.set_should_show_results(round.oqs_apply_results_response);

        round.game_finished = true;
        fade_to_black();
    }

    void leave_round() =>
        set_gameplay_finished(INTERSTITIAL_AD_SCENE.get_next_scene(player_won: !GAMEPLAY_DATA.get().is_shootout && GAMEPLAY_DATA.player_won.value));

    // Who leaves has lost, too.
    protected override void log_end_of_round(bool has_quit)
    {
        if (GAMEPLAY_DATA.get().is_shootout)
        {
            log_end_of_shootout(has_quit);
            return;
        }

        base.log_end_of_round(has_quit);

        if (has_started && has_quit)
            GAMEPLAY_DATA.get().get_prowler_stats().wins_the_prowle++;
    }
}
