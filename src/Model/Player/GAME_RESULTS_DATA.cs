namespace Kelvo.Model.Player;

/// <summary>How the player has done in one mode of the game, for the difficulty that follows it.</summary>
public class GAME_RESULTS_DATA
{
    public const int DEFAULT_NUM_RECENT_HISTORY_SAMPLES = 20;
    const float STREAK_WEIGHT_EXPONENT = 2.66f;

    /// <summary>True for each game won, false for each lost.</summary>
    public HISTORY<bool> recent_win_history = new(DEFAULT_NUM_RECENT_HISTORY_SAMPLES);
    public int all_time_num_games_played;
    public int all_time_num_games_won;
    public int num_games_played_since_last_adjustment;
    public float current_difficulty_level;

    public void add_game_result(bool won)
    {
        all_time_num_games_played++;
        if (won)
            all_time_num_games_won++;
        recent_win_history.add_item(won);
        num_games_played_since_last_adjustment++;
    }

    public float get_all_time_average_win_rate_fraction() =>
        all_time_num_games_played == 0 ? 0 : (float)all_time_num_games_won / all_time_num_games_played;

    /// <summary>The share of games won lately. The current streak outweighs everything before it.</summary>
    public float get_recent_average_win_rate_fraction()
    {
        var streak = get_current_winning_or_losing_streak_length();
        if (streak == 0)
            return 0;

        var streak_weight = (int)Math.Pow(streak, STREAK_WEIGHT_EXPONENT);
        var total = streak * streak_weight + recent_win_history.num_items - streak;
        var wins = recent_win_history.data.SkipLast(streak).Count(won => won);
        if (player_won_last_game())
            wins += streak * streak_weight;

        return (float)wins / total;
    }

    /// <summary>How many games in a row went like the last one.</summary>
    public int get_current_winning_or_losing_streak_length()
    {
        var last_result = player_won_last_game();
        return Enumerable.Reverse(recent_win_history.data).TakeWhile(won => won == last_result).Count();
    }

    public bool player_won_last_game() => recent_win_history.data.LastOrDefault();

    public void set_num_samples_in_recent_history(int num_samples) => recent_win_history.set_capacity(num_samples);
}
