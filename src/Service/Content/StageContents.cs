using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>One row of stages.json.</summary>
/// <param name="ProwlerXpForSale">About one level of a prowler in the middle of the stage. The shop sells it by this measure.</param>
record StageRow(
    string City,
    string Country,
    int UnlockLevel,
    long Cost,
    long XpAwarded,
    float RewardMultiplier,
    int ProwlerXpForSale = 0,
    bool Disabled = false);

/// <summary>The stages. All that is won on a stage is measured by what a round costs there.</summary>
static class StageContents
{
    const int RightAnswersThatPayForARound = 5;

    public static IEnumerable<STAGE_CONTENT> Make(Dictionary<string, StageRow> stages) => stages.Select(stage =>
    {
        var (letter, row) = stage;
        return new STAGE_CONTENT
        {
            Id = Ids.Stage(letter),
            stage_id = letter,
            city = row.City,
            country = row.Country,
            unlock_level = row.UnlockLevel,
            cost = row.Cost,
            base_offer = row.Cost,
            cash_builder_per_q = row.Cost / RightAnswersThatPayForARound,
            xp_awarded = row.XpAwarded,
            xp_to_level_up = LevelContents.XpNeeded(row.UnlockLevel),
            reward_multiplier = row.RewardMultiplier,
            stage_listing_ref = new(row.Disabled ? "" : Ids.Listing("stage_" + letter)),
            disabled = row.Disabled,
        };
    });
}
