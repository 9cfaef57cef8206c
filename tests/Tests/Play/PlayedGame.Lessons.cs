using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    const string CashBuilder = "CASH BUILDER";

    /// <summary>All steps of the tutorial that have come so far.</summary>
    public HashSet<TUTORIAL_ID> Lessons { get; } = [];

    /// <summary>Those in which somebody speaks.</summary>
    public IEnumerable<TUTORIAL_ID> SpokenLessons => Lessons.Where(id => TUTORIAL_DATA.get_info(id).body_ls_id != "");

    /// <summary>Those that say nothing, while only one thing on the whole screen can be pressed.</summary>
    public HashSet<TUTORIAL_ID> ForcedLessons { get; } = [];

    /// <summary>Plays whatever home offers, until the game has run for so long.</summary>
    public void PlayRounds(double minutes, double rightShare)
    {
        while (World.Clock.FrameNumber < minutes * 60 * Clock.StepsPerSecond)
        {
            GoOnTo(CashBuilder);
            var rounds = eyes.Pressables.Where(pressable => pressable.Says(CashBuilder) || pressable.Says(HeadToHead) || pressable.Says(Final)).ToArray();
            Press(rounds[player.Next(rounds.Length)]);
            WaitUntil(() => !CanPress(CashBuilder), "the round");
            GoOnUntil(() => SpendNothing() || TakePart(rightShare) || CanPress(CashBuilder), "the end of the round", seconds: 600);
        }
    }

    void WatchLessons()
    {
        var lessons = eyes.Lessons.ToArray();
        Lessons.UnionWith(lessons);
        if (lessons.Length > 0 && eyes.Pressables.Take(2).Count() == 1)
            ForcedLessons.UnionWith(lessons.Except(SpokenLessons));
    }

    /// <returns>Never: the round goes on.</returns>
    bool SpendNothing()
    {
        if (eyes.Pressables.FirstOrDefault(choice => choice.Says("to Play") || choice.Says("Play on")) is { } choice)
            Press(choice);
        return false;
    }
}
