/*
 * Plays a round, spoils several kept files and saved values at once, and expects the game to start
 * and play another round.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Play;

public class KeptFileTests
{
    /// <summary>Another version of the game has left them, or a single wrong bit.</summary>
    [Fact]
    public void Files_that_make_no_sense_keep_nobody_from_playing()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: 1);
        SAVE_MANAGER.save_body("reward_claim", new REWARD_CLAIM.KEPT { user_id = game.PlayerId, achievement_id = 12_345 });
        UTILITIES.set_player_prefs("unseen_league_result", "{");
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        // No tip stands before the first, and a list with one count doesn't fit a whole pack of
        // questions.
        app_data.next_loading_tip_index = -1;
        app_data.standard_question_pack.num_times_question_used_array = [1];
        F2P_SAVE_MANAGER.get().save_non_user_data();

        game.CrashAndStartAgain();
        game.GoOnTo("CASH BUILDER");
        game.PlayCashBuilder(rightShare: 1);
    }
}
