using Kelvo.Model.Content;
using Kelvo.Model.Player;

namespace Kelvo.Benchmarks;

/// <summary>What the game writes down as somebody plays: for the player's profile, and for the pages of the prowlers.</summary>
sealed class WrittenRecords
{
    int answers;

    static USER_DATA Document => CountedGoals.Document;

    /// <summary>Questions come from one subject after the other.</summary>
    public void CountAnswers(int right, int wrong)
    {
        CountedGoals.Count(ACHIEVEMENT_ID.ACH4_ANSWER_QUESTIONS_CORRECTLY, right);
        for (var i = 0; i < right + wrong; i++)
            Document.count_answer(answers++ % QUESTIONS_STYLE.NUM_QUESTION_CATEGORIES, is_right: i < right);
    }

    /// <param name="most">Won in one round of that kind.</param>
    public static void CountWinnings(long winnings, ref long most)
    {
        CountedGoals.Count(ACHIEVEMENT_ID.ACH6_WIN_TOTAL_CASH, winnings);
        most = Math.Max(most, winnings);
    }

    /// <summary>It begins when the prowler is unlocked.</summary>
    public static PROWLER_GAME_STATS Against(string prowler, DateTimeOffset now) => Document.get_prowler_game_stats(prowler, now.DateTime);
}
