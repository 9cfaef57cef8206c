using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The pace of the final round, and what is said in it.</summary>
public class FINAL_PROWLE_SO : GAMEPLAY_QUESTIONS_SCREEN_SO
{
    public int max_num_players;
    public int final_prowle_num_seconds;

    // The players' turn.
    public LocalisedText player_plays_for_localised_string = null!;
    public float delay_before_showing_headstart_offer;
    public float delay_before_adding_next_blue_steps_for_headstarts;
    public string hide_titles_anim_name = "";

    /// <summary>After a wrong answer, so that knowledge is worth as much as in the cash builder.</summary>
    public float delay_for_lesson;

    public LocalisedText prowler_final_1_headstart_offer_localised_string = null!;
    public LocalisedText tutorial_free_headstart_offer_localised_string = null!;

    // The prowler's turn.
    public float delay_before_moving_on_to_prowler_turn;
    public float delay_before_prowler_turn_intro_title;
    public float delay_before_prowler_turn_intro_finished;
    public float delay_before_starting_prowler_turn;
    public string show_prowler_turn_intro_title_anim_name = "";
    public string hide_prowler_turn_intro_title_anim_name = "";

    public LocalisedText prowler_needs_localised_string = null!;

    /// <summary>Behind the number of steps: "1 step", "5 steps".</summary>
    public string prowler_needs_step_suffix = "";
    public string prowler_needs_steps_suffix = "";

    /// <summary>With the number and one of the two.</summary>
    public LocalisedText steps_behind_localised_string = null!;
    public string prowler_pass_answer_string = "";
    public float prowler_answer_suspense_num_seconds;
    public float prowler_delay_per_character;
    public float hard_mode_delay_per_character_factor;
    public float delay_for_incorrect_prowler_answer;

    /// <summary>In so many last seconds it takes a step within so many seconds.</summary>
    public int prowler_last_sprint_num_seconds;
    public int prowler_last_sprint_seconds_per_step;

    // The player may push it back.
    public float delay_before_showing_pushback_offer_popup;
    public float rebound_to_player_times_up_num_seconds;
    public float delay_after_rebound_to_player_times_up;
    public LocalisedText prowler_final_1_pushback_offer_localised_string = null!;

    /// <summary>Instead, while it has no step to lose.</summary>
    public LocalisedText step_ahead_offer_localised_string = null!;

    // Over the jackpot.
    public LocalisedText player_won_localised_string = null!;

    /// <summary>{0}: who keeps it.</summary>
    public LocalisedText prowler_won_localised_string = null!;

    public float delay_before_finishing_prowler_won;
    public float delay_before_finishing_player_won;
}
