/*
 * Adds to the common results screen what is special to a cash builder: its reply, its record, the
 * number of right answers and two lessons. The base class leads through the states and calls the
 * overrides here. The lesson about cash comes after the awards and holds the buttons back until it
 * is finished; the one about going on follows once they are there.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What a cash builder has brought.</summary>
public class CASH_BUILDER_RESULTS_MENU : RESULTS_MENU
{
    public TUTORIAL_POPUP tut2a_cash = null!;
    public TUTORIAL_POPUP tut2b_continue = null!;

    /// <summary>Says what the cash was earned with.</summary>
    public Label answers_label = null!;
    public LocalisedText one_answer = null!;
    public LocalisedText several_answers = null!;

    protected override REPLY read_reply()
    {
        var response = GAMEPLAY_DATA.get().cash_builder_apply_results_response;
        return new(
            response.code == CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE.SUCCESS,
            response.code,
            response.winnings,
            response.player_xp,
            response.expected_won_xp,
            response.leaderboard_response)
        {
            player_xp_multiplier = response.player_xp_multiplier,
        };
    }

    protected override void init_winnings(USER_DATA user_data)
    {
        base.init_winnings(user_data);
        // The record only ever rises; lower winnings leave it as it was.
        user_data.cash_builder_max_win = Math.Max(user_data.cash_builder_max_win, winnings);
        var num_answers = GAMEPLAY_DATA.get().num_correct_answers;
        several_answers.Arguments = [num_answers];
        answers_label.Text = (num_answers == 1 ? one_answer : several_answers).Text;
        UTILITIES.show_object(answers_label);
    }

    // The first time, cash is enough to take in.
    protected override bool should_show_player_xp() =>
        TUTORIAL_DATA.have_seen_tutorial(tut2a_cash.tutorial_id) || KELVO_SAVE_MANAGER.get().has_played_minimum_individual_prowles(1);

    /// <summary>
    /// The bar stays locked while the second lesson is still to come, whether or not the rewards
    /// are shown.
    /// </summary>
    protected override bool is_top_bar_interactive(bool rewards_are_shown) => !TUTORIAL_DATA.can_show_tutorial(tut2b_continue.tutorial_id);

    protected override void awards_finished()
    {
        tut2a_cash.add_extra_highlight_canvas(top_bar!.cash_tutorial_canvas.obj);

        // When the lesson is shown, its callback brings the buttons; otherwise the base class goes
        // on at once. Doing both would move on before the lesson ends.
        if (!show_lesson(tut2a_cash, () => set_results_state(RESULTS_STATE.SHOW_BUTTONS)))
            base.awards_finished();
    }

    protected override void show_buttons()
    {
        base.show_buttons();
        show_lesson(tut2b_continue, finished_callback: null);
    }
}
