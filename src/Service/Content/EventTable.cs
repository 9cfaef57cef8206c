using Kelvo.Model.Rules;

namespace Kelvo.Service.Content;

/// <summary>events.json.</summary>
/// <param name="Effects">For a whole day something is cheaper or worth more.</param>
/// <param name="MilestonesInTurn">Each runs for a week, then the next.</param>
/// <param name="MilestoneRewards">What all of them give for their steps, up to the last but one.</param>
/// <param name="MilestoneStepsByStage">The highest step that counts, by the highest stage of the player.</param>
record EventTable(
    Dictionary<string, EffectRow> Effects,
    Dictionary<string, MilestoneRow> MilestonesInTurn,
    Dictionary<string, int>[] MilestoneRewards,
    int[] MilestoneStepsByStage,
    RushRow RedStarRush);

/// <param name="Key">Begins the keys of its texts.</param>
record EffectRow(string Key, DayOfWeek Weekday, int Value, MILESTONE_DATA.RULE_JSON Rule);

record MilestoneRow(string Key, int[] Steps, MILESTONE_DATA.RULE_JSON Rule, Dictionary<string, int> LastReward);

/// <summary>A milestone of a few days, for players with red stars.</summary>
/// <param name="Beside">It comes in the weeks of this milestone.</param>
record RushRow(
    string Key, string Beside, DayOfWeek FirstWeekday, int FromPlayerXp, int[] Steps, MILESTONE_DATA.RULE_JSON Rule, Dictionary<string, int>[] Rewards);
