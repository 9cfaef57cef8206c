/*
 * Checks where DIFFICULTY_ADJUSTER puts the level after a row of results, in which W is a win and
 * any other letter a loss.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Model.Player;

namespace Kelvo.Tests.Gameplay;

public class DifficultyTests
{
    /// <summary>
    /// Without results, 0 still becomes 2. One win lifts 2 to 3 but leaves 3 alone, and one loss
    /// leaves 1 at 1.
    /// </summary>
    [Theory]
    [InlineData("", 0, 2)]
    [InlineData("W", 2, 3)]
    [InlineData("W", 3, 3)]
    [InlineData("L", 1, 1)]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWLL", 2, 1)]
    [InlineData("WWWLWWWLWWWLWWWLWWWWWWWL", 2, 2)]
    public void The_level_follows_how_often_the_player_wins(string results, float level, float newLevel)
    {
        var data = new GAME_RESULTS_DATA { current_difficulty_level = level };
        data.set_num_samples_in_recent_history(40);
        foreach (var result in results)
            data.add_game_result(won: result == 'W');

        DIFFICULTY_ADJUSTER.adjust(data, new DIFFICULTY_ADJUSTMENT_CONTENT());
        Assert.Equal(newLevel, data.current_difficulty_level);

        // No result has been added since, so the level must not move again.
        DIFFICULTY_ADJUSTER.adjust(data, new DIFFICULTY_ADJUSTMENT_CONTENT());
        Assert.Equal(newLevel, data.current_difficulty_level);
    }
}
