namespace Kelvo.Model.Cloud;

/// <summary>Asks for the reward of a goal or a level. The service pays by its own content, whatever stands here.</summary>
public record ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS(string spend, string reward_id, long current_gold);

/// <summary>The answer to a claim of mail; here the code is called "result".</summary>
public record MESSAGE_CLAIM_RESPONSE
{
    public enum RESPONSE_CODE
    {
        SUCCESS,
        MESSAGE_NOT_FOUND,
        ALREADY_CLAIMED,
        MESSAGE_DELETED,
    }

    public RESPONSE_CODE result;
}
