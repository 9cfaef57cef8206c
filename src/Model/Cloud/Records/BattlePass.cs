/*
 * Carries the data of get_battle_pass, which takes no arguments, and of claim_battle_pass_rewards,
 * which sends the parameter record and gets back ids with amounts.
 */
namespace Kelvo.Model.Cloud;

public enum GET_BATTLE_PASS_RESPONSE_CODE
{
    SUCCESS,
    NOT_RUNNING,
}

public record GET_BATTLE_PASS_RESPONSE
{
    public GET_BATTLE_PASS_RESPONSE_CODE code;
    public string free_pass_event_id = "";
    public string premium_pass_event_id = "";
    public int player_level_at_start;
}

public record BATTLE_PASS_CLAIM_REWARDS_PARAMETER
{
    public enum PASS_TYPE
    {
        FREE,
        PREMIUM,
        ALL,
    }

    public int reward_index;
    public PASS_TYPE pass_type;
}

public record BATTLE_PASS_CLAIM_REWARDS_RESPONSE
{
    public enum RESPONSE_CODE
    {
        SUCCESS,
        NOT_RUNNING,
    }

    public record REWARD(string id, long amount);

    /// <summary>
    /// Starts as SUCCESS, the first member, so a failure has to be set explicitly.
    /// </summary>
    public RESPONSE_CODE code;
    public List<REWARD> rewards = [];
    public string epoch_key = "";
}
