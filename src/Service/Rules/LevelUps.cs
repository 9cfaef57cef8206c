using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Prowlers;

namespace Kelvo.Service.Rules;

/// <summary>Pays for each level that a player gains, whatever the XP came from.</summary>
sealed class LevelUps(GameContent content, Progress progress, Rewards rewards, RedStars redStars)
{
    readonly XP_LEVELS_CONTENT levels = content.The<XP_LEVELS_CONTENT>();
    readonly int redStarLevel = content.The<CONFIG_CONTENT>().red_star_unlock_level;

    public void Pay(Account player)
    {
        var paid = player.Records.Get<PaidLevels>();
        for (var reached = progress.LevelOf(player); paid.Level < reached; paid.Level++)
        {
            foreach (var reward in levels.level_up_rewards)
                rewards.Give(player, reward.currency_reward.Id, reward.currency_amount, progress.CashFactorAt(paid.Level));

            if (paid.Level + 1 == redStarLevel)
                redStars.Introduce(player);
        }
    }

    /// <summary>The level up to which a player has been paid.</summary>
    sealed class PaidLevels
    {
        public int Level { get; set; } = 1;
    }
}
