/*
 * Keeps values in static shared slots, so starting or resetting a round leaves them as they are.
 * The instance properties only pass through to these slots: a limit set through one round's record
 * is read by the next one too. A new record takes its count of push-backs left from the
 * head-to-head limit, so that limit has to be set before the record is made.
 */
namespace Kelvo.Game;

/// <remarks>What outlives a round: how often helps may be bought, and the last claim of the daily rewards.</remarks>
public partial class GAMEPLAY_DATA
{
    // They come with the prices and are 0 until those have been read.
    static readonly SHARED<int> head_to_head_limit = new();
    static readonly SHARED<int> final_limit = new();
    static readonly SHARED<int> cash_builder_daily_limit = new();
    static readonly SHARED<int> final_daily_limit = new();

    public static readonly SHARED<DAILY_REWARDS_RESPONSE?> daily_rewards_response = new();
    public static readonly SHARED<DateOnly> last_daily_rewards_claim_date = new();

    public int individual_prowle_max_pushbacks => head_to_head_limit.value;

    public int final_prowle_max_pushbacks => final_limit.value;

    public int cash_builder_max_daily_purchases
    {
        get => cash_builder_daily_limit.value;
        set => cash_builder_daily_limit.value = value;
    }

    public int final_prowle_max_daily_purchases
    {
        get => final_daily_limit.value;
        set => final_daily_limit.value = value;
    }

    /// <summary>
    /// Other game types are ignored here, just as get_max_pushbacks_for_game answers 0 for them.
    /// </summary>
    public void set_max_pushbacks(int new_max, GAME_TYPE game_type)
    {
        if (game_type == GAME_TYPE.FINAL_PROWLE)
            final_limit.value = new_max;
        else if (game_type == GAME_TYPE.THE_PROWLE)
            head_to_head_limit.value = new_max;
    }

    /// <summary>
    /// Goes by the round that has just ended, not by current_game_type, and gives 0 while
    /// last_game_type is NONE.
    /// </summary>
    public int get_max_pushbacks() => get_max_pushbacks_for_game(last_game_type);

    public int get_max_pushbacks_for_game(GAME_TYPE game_type) => game_type switch
    {
        GAME_TYPE.FINAL_PROWLE => final_prowle_max_pushbacks,
        GAME_TYPE.THE_PROWLE => individual_prowle_max_pushbacks,
        _ => 0,
    };
}
