namespace Kelvo.Service.Rules.Rounds;

/// <summary>The game asks the questions, so it says how many answers were right.</summary>
static class RightAnswers
{
    // Nobody reads and answers more than one question a second.
    const int Most = 60;

    /// <summary>As many of them as there can have been.</summary>
    public static int Believe(int reported) => Math.Clamp(reported, 0, Most);
}
