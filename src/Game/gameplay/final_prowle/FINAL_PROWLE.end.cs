/*
 * Settles the final round. end_round stops the clock, reads the winner from the bar, hands the
 * result to send_results and starts the matching show for the win or the loss. send_results sends
 * the outcome without waiting and counts the round locally in the meantime, so achievements and
 * statistics don't depend on the reply. show_jackpot serves both endings and also the opening of
 * the round.
 */
using Kelvo.Engine.Text;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The prowler has caught the player, or its time is up. That is seen until the service knows of it.</remarks>
public partial class FINAL_PROWLE
{
    const string TEAM_WIN_ANIM_NAME = "TeamWin";
    const string PROWLER_WIN_ANIM_NAME = "ProwlerWin";
    const float SECONDS_TO_SEE_LAST_ANSWER = 0.8f;

    void end_round()
    {
        // Set before anything else: update_body sees it and leaves the clock alone, so the clock
        // can't end the round a second time.
        is_over = true;
        clockwork.set_state(STATE.FINISHED);

        // Nobody leaves a round that has been decided.
        post_time_expired_event();
        fade_pause_button(GLOBAL.NO_ALPHA);
        var player_won = !prowler_has_won();
        send_results(player_won);

        if (player_won)
            celebrate();
        else
            let_prowler_gloat();
    }

    void celebrate()
    {
        stage.player_light.flare();
        stage.prowler_light.go_out();
        prowler.set_lose_action();
        prowler.play_bg_animation(BG.get_animation_name(BG.ANIMATION.FINAL_PROWLE_TEAM_WIN));
        player.set_happy_action(should_disable_auto_idle: true);
        final_prowle_bar.show_team_win_anim();
        show_jackpot(final_prowle_so.player_won_localised_string, TEAM_WIN_ANIM_NAME);
        background?.play_anim(BG.ANIMATION.OVERLAY_FINAL_PROWLE_WIN);
        SOUND_MANAGER.get().play_music(MUSIC_ID.PLAYER_WINS_THEME);
    }

    void let_prowler_gloat()
    {
        stage.player_light.go_out();
        prowler.set_win_action();
        // The name has to be in place before show_jackpot uses the text, 0.8 seconds later.
        final_prowle_so.prowler_won_localised_string.Arguments = [prowler.nickname];
        player.set_sad_action(should_disable_auto_idle: true);
        final_prowle_bar.show_prowler_win_anim();
        // Delayed because show_jackpot hides the question, and with it the last answer.
        clockwork.do_later(SECONDS_TO_SEE_LAST_ANSWER, () => show_jackpot(final_prowle_so.prowler_won_localised_string, PROWLER_WIN_ANIM_NAME));
        SOUND_MANAGER.get().play_music(MUSIC_ID.PROWLER_WINS_THEME);
    }

    void show_jackpot(LocalisedText title, string anim)
    {
        // At the start of the round no question is up yet, so there may be nothing to hide.
        if (gameplay_question_answers_group.is_question_shown)
            hide_question();

        set_title(title, BASE_UTILITIES.get_string_with_thousand_separators(GAMEPLAY_DATA.get().total_cash));
        animator.Play(anim);
    }

    void send_results(bool player_won)
    {
        var round = GAMEPLAY_DATA.get();
        GAMEPLAY_DATA.player_won.value = player_won;
        round.game_finished = true;
        round.num_correct_answers = total_correct_answers;

        const string ENDPOINT_NAME = nameof(KelvoMicroserviceClient.energy_final_prowle_apply_results_with_params);
        var seconds = player_won ? final_prowle_so.delay_before_finishing_player_won : final_prowle_so.delay_before_finishing_prowler_won;
        // In a test round the result comes from cheats.settle_test_round instead of the service,
        // but keep and the delay are passed on just the same. Forget lets this method go on to
        // count_round without waiting.
        World.MainThread.Forget(KELVO_CHEAT_MANAGER.active is { test_final_prowle: true } cheats
            ? finish_with(Task.FromResult<FINAL_PROWLE_APPLY_RESULTS_RESPONSE?>(cheats.settle_test_round(player_won)), ENDPOINT_NAME, keep, seconds)
            : send_result<FINAL_PROWLE_APPLY_RESULTS_RESPONSE>(
                ENDPOINT_NAME, new FINAL_PROWLE_APPLY_RESULTS_PARAMS(player_won, total_correct_answers), keep, seconds));
        count_round(player_won);
        // After count_round, so that the rates include this round.
        show_win_rates();

        // Stores the reply first and then compares its code, so a reply with another code is kept
        // too and the end report can read it.
        bool keep(FINAL_PROWLE_APPLY_RESULTS_RESPONSE reply) =>
            (round.final_prowle_apply_results_response = reply).code == FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS;
    }

    // At once: who closes the game while the prowler gloats has played all the same.
    static void count_round(bool player_won)
    {
        var achievements = ACHIEVEMENT_MANAGER.get();

        if (player_won)
        {
            achievements.get_achievement(ACHIEVEMENT_ID.DAILY7_VICTORIOUS_CHAMPION).increment_progress();
            achievements.get_achievement(ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES).increment_progress();
        }
        else
        {
            GAMEPLAY_DATA.get().get_prowler_stats().wins_the_final_prowle++;
        }

        user_data.get_final_prowle_game_results_data().add_game_result(player_won);
        F2P_UTILITIES.update_days_played_achievements();
        GAMEPLAY_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
    }
}
