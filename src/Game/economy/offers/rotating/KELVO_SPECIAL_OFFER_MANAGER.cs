namespace Kelvo.Game;

/// <summary>In the gallery nobody has a stage, or a purse that a reward could go into.</summary>
public class KELVO_SPECIAL_OFFER_MANAGER : SPECIAL_OFFER_MANAGER
{
    protected override int get_stage_index_for_level() => 0;

    protected override Task<SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE> special_offer_redeem(string content_key, int max_unlocked_stage) =>
        Task.FromResult(SPECIAL_OFFER_REWARD_REDEEM_RESPONSE_CODE.SUCCESS);
}
