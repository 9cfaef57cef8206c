using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>What the service remembers about a player's final rounds.</summary>
sealed class Finals
{
    const int Hardest = (int)PROWLER_QUESTION_ODDS_CONTENT.DIFF_INDEX.XHARD;

    /// <summary>One was started and not settled. It can still be played when the player has left in the middle.</summary>
    public bool Running { get; set; }

    public int Played { get; set; }

    public DateTime? FirstStarted { get; set; }

    /// <summary>The row of the question odds for the next one: the first ever is the easiest.</summary>
    public int Difficulty { get; set; }

    public int WinsInARow { get; set; }

    /// <summary>The game asks until it gets an answer, also after a restart: it is answered again, not paid again.</summary>
    public FINAL_PROWLE_APPLY_RESULTS_RESPONSE? Reply { get; set; }

    /// <summary>Every second win in a row makes the next one harder, every loss easier, so that most are won by everybody.</summary>
    public void Adjust(bool won)
    {
        Played++;
        if (Played == 1)
        {
            Difficulty = (int)PROWLER_QUESTION_ODDS_CONTENT.DIFF_INDEX.EASY;
            return;
        }

        WinsInARow = won ? WinsInARow + 1 : 0;
        var step = !won ? -1 : WinsInARow % 2 == 0 ? 1 : 0;
        Difficulty = Math.Clamp(Difficulty + step, 0, Hardest);
    }
}
