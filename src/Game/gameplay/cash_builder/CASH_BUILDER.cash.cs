/*
 * Keeps the round's pot in a counting number that writes itself into the label through
 * show_cash_won. init_cash_counting_number has to run before the first increase, since it connects
 * the two and sets the pot to 0.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The pot and what goes with an answer.</remarks>
public partial class CASH_BUILDER
{
    const string CASH_ADDED_ANIM = "Swell";

    public Label cash_won_label = null!;
    public COUNTING_NUMBER cash_won_counting_number = null!;
    public Animator? cash_won_animator;

    void init_cash_counting_number()
    {
        cash_won_counting_number.set_update_label_function(show_cash_won);
        cash_won_counting_number.init_with(0);
    }

    void show_cash_won(long value, bool finished)
    {
        cash_won_label.Text = KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(
            value, F2P_UTILITIES.SMALL_IN_GAME_CURRENCY_SPRITE_SYMBOL_WITH_TRAILING_SPACE);

        // Values on the way don't swell the label, nor does a pot that ends at 0.
        if (finished && value > 0)
            cash_won_animator?.Play(CASH_ADDED_ANIM);
    }

    // Onto the target, not onto what is shown: quick answers add up while the pot still counts.
    [Cheat]
    void increase_cash_won()
    {
        if (CHEAT_MANAGER.cheats_enabled && QUESTION_MANAGER.cheat_all_questions.value)
            return;

        // With 1,000 for each answer and a pot counting towards 2,000, the next answer aims at
        // 3,000, even if the label only shows 1,400.
        cash_won_counting_number.start_counting_to(
            cash_won_counting_number.get_value() + STAGE_DATA.get_cash_builder_per_q_for_player_level(KELVO_SAVE_MANAGER.get().player_level),
            UTILITIES.get_random_in_range(cash_builder_so.min_cash_countup_seconds, cash_builder_so.max_cash_countup_seconds));
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CB_CASH_POT);
    }
}
