using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The player is home or caught. That is seen until the service knows of it.</remarks>
public partial class LADDER
{
    const float DELAY_BEFORE_FINISHING_WHEN_OVER = 3;
    const float DELAY_BETWEEN_STEPS_WIN_CASCADE = 0.05f;
    const string CAUGHT_ANIM_NAME = "Caught";
    const string HOME_ANIM_NAME = "Home";

    /// <summary>Until the chord in the music on which home lights up.</summary>
    const float SECONDS_TO_CHORD = 1.75f;

    /// <summary>For developers who want to see how it is to win.</summary>
    public static readonly SHARED<bool> cheat_force_contestant_won = new();

    void end_round()
    {
        show_skip_button(false);
        clockwork.set_state(STATE.WAITING_FOR_SERVICE);

        // Nobody leaves a round that has been decided.
        post_time_expired_event();
        var player_won = !prowler_has_won();

        if (player_won)
        {
            GAMEPLAY_DATA.player_won.value = true;
            SOUND_MANAGER.get().play_music(MUSIC_ID.PLAYER_WINS_THEME);
            clockwork.do_later(SECONDS_TO_CHORD, celebrate);
            run_over_steps([.. ladder_steps.Skip(1).Reverse()], DELAY_BETWEEN_STEPS_WIN_CASCADE, step => step.show_dark(), step => step.show_hidden());
        }
        else
        {
            prowler.set_win_action();
            prowler_on_step.set_win_action();
            board.contestant_runner.be_caught();
            player.set_sad_action(should_disable_auto_idle: true);
            UTILITIES.play_anim(animator, CAUGHT_ANIM_NAME);
            run_over_steps(ladder_steps, DELAY_BETWEEN_STEPS_CASCADE, step => step.show_red(), step => step.show_dark_red());

            if (oqs_game)
                clockwork.do_later(SECONDS_BEFORE_OQS_LOST, () => oqs_lost.show(prowler.nickname));
        }

        GAMEPLAY_DATA.get().num_correct_answers = get_total_correct_answers();

        if (oqs_game)
            send_and_wait_for_oqs_results(player_won, DELAY_BEFORE_FINISHING_WHEN_OVER);
        else
            send_and_wait_for_results(player_won, DELAY_BEFORE_FINISHING_WHEN_OVER);

        // The result is written down by now: it counts, whatever happens.
        INDIVIDUAL_PROWLE_SCENE.count_round(player_won);
        INDIVIDUAL_PROWLE_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
    }

    void celebrate()
    {
        UTILITIES.play_anim(animator, HOME_ANIM_NAME);
        player.set_happy_action(should_disable_auto_idle: true);
        prowler.set_lose_action();
        prowler_on_step.set_lose_action();
        board.prowler_runner.be_beaten();
    }

    /// <summary>Two waves run over the rungs, one after the other, until the visit ends.</summary>
    void run_over_steps(LADDER_STEP[] steps, float delay_between_steps, Action<LADDER_STEP> first, Action<LADDER_STEP> second)
    {
        var second_wave = (steps.Length + 1) * delay_between_steps;

        for (var i = 0; i < steps.Length; i++)
        {
            var step = steps[i];
            clockwork.do_later(i * delay_between_steps, () => first(step));
            clockwork.do_later(i * delay_between_steps + second_wave, () => second(step));
        }

        clockwork.do_later(2 * second_wave, () => run_over_steps(steps, delay_between_steps, first, second));
    }
}
