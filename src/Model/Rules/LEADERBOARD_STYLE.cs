/*
 * Turns a zero-based tier index or a rank into display text and animation names. One private table
 * holds a row per tier, and the three public arrays are its columns, so an index means the same
 * tier in each of them. League names are built from a row's name and badge layer, while rank
 * endings come from number rules alone.
 */
using System.Collections.Immutable;

namespace Kelvo.Model.Rules;

/// <summary>How tiers and ranks are called and shown.</summary>
public static class LEADERBOARD_STYLE
{
    public const int LEADERBOARD_MAX_SIZE = 100;
    public const int LEADERBOARD_MIN_SIZE = 1;
    public const string CURRENT_LEAGUE_MESSAGE = "{0} League";
    public const string PROMOTION_MESSAGE = "Top {0} promote and get  <sprite=0>  {1}";
    public const string DEMOTION_MESSAGE = "Bottom {0} demote and get  <sprite=0>  {1}";
    public const string MIDDLE_MESSAGE = "Get {0}  <sprite=0>";
    public const string GEM_ON_ANIM = "Glint";
    public const string GEM_OFF_ANIM = "NoGlint";
    public const string PRIZE_AMOUNT_FORMAT = "×{0}";
    public const string SCORE_FORMAT = "0.##";

    const int NUM_TOP_RANKS = 10;
    /// <summary>
    /// Ranks 94 to 100 end in "th", so on a board of at most 100 players the last digit matters
    /// only up to 93.
    /// </summary>
    const int LAST_RANK_WITH_SUFFIX_OF_ITS_OWN = 93;

    // The badge of a tier is one state of one layer of its animation.
    static readonly ImmutableArray<(string name, string badge_layer, string badge_state)> tiers =
    [
        ("NOVICE", "Novice", "Level2"),
        ("SAPPHIRE I", "Sapphire", "Level1"),
        ("SAPPHIRE II", "Sapphire", "Level2"),
        ("SAPPHIRE III", "Sapphire", "Level3"),
        ("EMERALD I", "Emerald", "Level1"),
        ("EMERALD II", "Emerald", "Level2"),
        ("EMERALD III", "Emerald", "Level3"),
        ("RUBY I", "Ruby", "Level1"),
        ("RUBY II", "Ruby", "Level2"),
        ("RUBY III", "Ruby", "Level3"),
        ("DIAMOND I", "Diamond", "Level1"),
        ("DIAMOND II", "Diamond", "Level2"),
        ("DIAMOND III", "Diamond", "Level3"),
        ("LEGENDARY", "Legendary", "Level2"),
    ];

    /// <summary>
    /// Static fields are initialised in textual order, so this array and the two after it must stay
    /// below tiers, which they read.
    /// </summary>
    public static readonly ImmutableArray<string> tier_strings = [.. tiers.Select(tier => tier.name)];
    public static readonly ImmutableArray<string> tier_anim_base_layer_strings = [.. tiers.Select(tier => tier.badge_layer)];
    public static readonly ImmutableArray<string> tier_anim_level_strings = [.. tiers.Select(tier => tier.badge_state)];

    /// <summary>Empty for a tier that does not exist.</summary>
    public static string get_league_string(int tier_index) => tier_strings.ElementAtOrDefault(tier_index) ?? "";

    /// <summary>As it stands in a sentence: "Emerald II".</summary>
    public static string get_league_name(int tier_index)
    {
        // Needs an index within the table; unlike get_league_string, it throws for others.
        var (name, gem, _) = tiers[tier_index];
        // Swaps the capitals of the first word for the layer's spelling: "EMERALD II" loses 7
        // characters, which leaves " II", and becomes "Emerald II". The layer must be as long as
        // the word it replaces.
        return gem + name[gem.Length..];
    }

    public static bool is_top_ten(int rank) => rank <= NUM_TOP_RANKS;

    /// <summary>The ending of "1st", "22nd" and so on.</summary>
    public static string get_number_suffix_for_rank(int rank) => rank switch
    {
        < 1 or 11 or 12 or 13 or > LAST_RANK_WITH_SUFFIX_OF_ITS_OWN => "th",
        _ => (rank % 10) switch
        {
            1 => "st",
            2 => "nd",
            3 => "rd",
            _ => "th",
        },
    };
}
