namespace Kelvo.Benchmarks;

/// <summary>What a player has done in all.</summary>
sealed class Tally
{
    public int RoundsMissed { get; set; }
    public int Cases { get; set; }
    public int MilestoneSteps { get; set; }
    public List<bool> HeadToHeads { get; } = [];
    public List<bool> Finals { get; } = [];
}
