namespace Kelvo.Game;

/// <summary>The pace of the cash builder.</summary>
public class CASH_BUILDER_SO : GAMEPLAY_QUESTIONS_SCREEN_SO
{
    public int cash_builder_num_seconds;

    /// <summary>The pot counts up for so long, longer for more cash.</summary>
    public float min_cash_countup_seconds;
    public float max_cash_countup_seconds;

    /// <summary>How hard the questions are, one after the other; then it starts again.</summary>
    public int[] difficulty_sequence = [];
}
