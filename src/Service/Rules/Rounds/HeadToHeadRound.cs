using Kelvo.Model.Cloud;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>What the service remembers about a player's last head-to-head.</summary>
sealed class HeadToHeadRound
{
    public string Stage { get; set; } = "";
    public int Multiplier { get; set; } = 1;
    public long Stake { get; set; }

    /// <summary>The prowlers on the cards.</summary>
    public List<string> Prowlers { get; set; } = [];

    /// <summary>The game asks until it gets an answer, also after a restart: it is answered again, not paid again.</summary>
    public INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE? Reply { get; set; }
}
