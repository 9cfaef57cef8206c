using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>cases.json.</summary>
record CaseTable(Dictionary<string, CaseRow> Cases, Dictionary<string, RewardGroupRow> RewardGroups);

/// <param name="Look">Its own templates begin with this: the ones that draw the case, its coins and its opening.</param>
/// <param name="Groups">What is drawn on the left, in the middle and on the right.</param>
/// <param name="Coins">Its price in coins of its own; 0: it has no coins and can't be bought.</param>
/// <param name="Gold">Its price in gold; 0: gold doesn't buy it.</param>
record CaseRow(string Look, string[] Groups, int Coins = 0, int Gold = 0);

/// <summary>All entries give the same thing, each prowler's pieces or red stars, or what the entry itself says.</summary>
/// <param name="GivesPiecesOf">Prowlers, and how often each turns up compared with the others.</param>
record RewardGroupRow(
    string Visual,
    List<RewardRow> Entries,
    string? Gives = null,
    Dictionary<string, int>? GivesPiecesOf = null,
    bool GivesRedStars = false);

record RewardRow(long Amount, int Frequency, RARITY Rarity, string? Gives = null);

/// <summary>The cases, the coins that buy them and the groups that their rewards are drawn from.</summary>
static class CaseContents
{
    public static IEnumerable<ContentObject> Make(CaseTable table, IReadOnlyCollection<string> prowlers)
    {
        foreach (var (name, row) in table.Cases)
        {
            if (row.Groups.Length != LOOTBOX_CONTENT.RIGHT + 1)
                throw new ContentException($"cases.json, {name}: \"groups\" must name three of them, for the left, the middle and the right card");

            yield return new LOOTBOX_CONTENT
            {
                Id = Ids.Case(name),
                default_visual = row.Look + "CaseVisual",
                case_prefab = row.Look + "Case",
                rewards = [.. row.Groups.Select(group => new ContentRef<LOOTBOX_REWARD_GROUP_CONTENT>(Ids.RewardGroup(group)))],
                show_info_button = row.Coins > 0,
            };

            if (row.Coins > 0)
            {
                // Only coins that leagues give have a type.
                Enum.TryParse<CASE_COIN_TYPE>(name, ignoreCase: true, out var type);
                yield return new CASE_COIN_CONTENT { Id = Ids.Coins(name), default_visual = row.Look + "CoinVisual", type = type };
            }
        }

        foreach (var (name, row) in table.RewardGroups)
        {
            yield return new LOOTBOX_REWARD_GROUP_CONTENT
            {
                Id = Ids.RewardGroup(name),
                default_visual = row.Visual,
                format = LOOTBOX_REWARD_GROUP_CONTENT.INFO_FORMATS.ROWS,
                display_range = true,
                rewards = [.. row.Entries.SelectMany(entry => MakeRewards(row, entry, prowlers))],
            };
        }
    }

    static IEnumerable<REWARD> MakeRewards(RewardGroupRow group, RewardRow entry, IReadOnlyCollection<string> prowlers)
    {
        if (group.GivesPiecesOf is { } weights)
            return weights.Select(each => Reward(entry, Ids.Pieces(each.Key), each.Value));

        if (group.GivesRedStars)
            return prowlers.Select(name => Reward(entry, weight: 1) with { item_reward = new(Ids.RedStar(name)) });

        var currency = entry.Gives ?? group.Gives ?? throw new ContentException("cases.json: a reward doesn't say what it gives");
        return [Reward(entry, Ids.Currency(currency))];
    }

    static REWARD Reward(RewardRow entry, string currency = "", int weight = 1) => new()
    {
        currency_reward = new(currency),
        amount = entry.Amount,
        frequency = entry.Frequency * weight,
        rarity = entry.Rarity,
    };
}
