namespace Kelvo.Game;

/// <remarks>How often helps may be bought. The limits come with the prices and are 0 until those have been read.</remarks>
public partial class GAMEPLAY_DATA
{
    public int individual_prowle_max_pushbacks;
    public int final_prowle_max_pushbacks;
    public int cash_builder_max_daily_purchases;
    public int final_prowle_max_daily_purchases;

    /// <summary>How many push-backs are left in this head-to-head.</summary>
    public int individual_prowle_current_max_pushbacks;

    public void set_max_pushbacks(int new_max, GAME_TYPE game_type)
    {
        if (game_type == GAME_TYPE.FINAL_PROWLE)
            final_prowle_max_pushbacks = new_max;
        else if (game_type == GAME_TYPE.THE_PROWLE)
            individual_prowle_max_pushbacks = new_max;
    }

    public int get_max_pushbacks() => get_max_pushbacks_for_game(last_game_type);

    public int get_max_pushbacks_for_game(GAME_TYPE game_type) => game_type switch
    {
        GAME_TYPE.FINAL_PROWLE => final_prowle_max_pushbacks,
        GAME_TYPE.THE_PROWLE => individual_prowle_max_pushbacks,
        _ => 0,
    };
}
