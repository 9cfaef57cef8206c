namespace Kelvo.Game;

public delegate void INDIVIDUAL_PROWLE_HIDDEN_DELEGATE();

/// <summary>The questions of a head-to-head: the player and an opponent answer the same one.</summary>
public abstract partial class INDIVIDUAL_PROWLE : GAMEPLAY_QUESTIONS_SCREEN
{
    /// <summary>The screen has gone, and the ladder can be seen.</summary>
    public static readonly SIGNAL<INDIVIDUAL_PROWLE_HIDDEN_DELEGATE> individual_prowle_hidden_delegate = new();

    public PROWLER prowler = null!;

    public int get_total_correct_answers() => total_correct_answers;

    /// <summary>The player has taken an offer, which decides how hard the questions are.</summary>
    public void set_offer_type(INDIVIDUAL_PROWLE_OFFER_TYPE offer_type)
    {
        DIFFICULTY_ADJUSTER.adjust_individual_prowle(offer_type);
        prowler.reset_question_difficulty_sequence();
    }

    protected override void OnDisabled()
    {
        individual_prowle_hidden_delegate.raise?.Invoke();
        base.OnDisabled();
    }
}
