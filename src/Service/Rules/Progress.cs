using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules;

/// <summary>How far a player has come, and what that opens.</summary>
sealed class Progress(GameContent content)
{
    readonly STAGE_TABLE stages = new(content.Every<STAGE_CONTENT>(), content.The<XP_LEVELS_CONTENT>());

    public int LevelOf(Account player) => stages.get_player_level_from_player_xp(player.Wallet[CURRENCIES.PLAYER_XP_ID]);

    public STAGE_CONTENT HighestStageOf(Account player) => HighestStageAt(LevelOf(player));

    public STAGE_CONTENT HighestStageAt(int level) => stages.find_stage_content(stages.get_stage_for_level(level))!;

    /// <summary>From 0.</summary>
    public int StageIndexOf(Account player) => stages.get_highest_unlocked_stage_index(LevelOf(player));

    /// <summary>The open stage that this listing starts a round on, or none.</summary>
    public STAGE_CONTENT? StageSoldBy(string listing) => stages.find_stage_content_for_listing_id(listing);

    /// <summary>Cash in rewards is written for the first stage. This is how many times more it is worth to the player.</summary>
    public long CashFactorOf(Account player) => CashFactorAt(LevelOf(player));

    public long CashFactorAt(int level) => (long)stages.get_stage_cash_scale_factor_from_level(level);
}
