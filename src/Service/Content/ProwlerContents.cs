/*
 * Makes three linked objects for each row of prowlers.json: the prowler, its pieces and its red
 * star. Pieces and star point back to the prowler, and the prowler points to its pieces. These
 * references hold because both sides build the id with the same Ids method from the same name.
 * MakeProwler joins the row with fixed values that are equal for every prowler, and ByStars
 * numbers the two reward tables.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>One row of prowlers.json.</summary>
record ProwlerRow(
    ProwlerRegion Region,
    int MinStars,
    PROWLER_CONTENT.DAY_OF_WEEK OqsActiveDay,
    QUESTIONS_STYLE.SUBJECTS[] Subjects,
    ProwlerStrengths Strengths);

/// <summary>
/// A row holds one value, so MakeProwler marks at most one of the three region fields and leaves
/// the others empty.
/// </summary>
enum ProwlerRegion
{
    uk,
    usa,
    australia,
}

/// <summary>How strong a prowler is in each category: 1 to 3, and 20 in all.</summary>
record ProwlerStrengths(
    int Science, int Sport, int Music, int General, int FilmTv, int ArtLit, int PopCulture, int Geography, int History, int People);

/// <summary>The prowlers, each with its pieces and its red star.</summary>
static class ProwlerContents
{
    /// <summary>
    /// The position decides the number that ByStars gives: 100 goes with 1 and 300 with 7, so
    /// inserting a value shifts all after it.
    /// </summary>
    static readonly int[] shootoutRewards = [100, 125, 150, 175, 200, 250, 300];
    static readonly int[] shootoutRedStarRewards = [350, 400, 450, 500, 550, 600, 700];

    public static IEnumerable<ContentObject> Make(Dictionary<string, ProwlerRow> prowlers)
    {
        foreach (var (name, row) in prowlers)
        {
            yield return MakeProwler(name, row);
            yield return new PROWLER_PIECE_CONTENT
            {
                Id = Ids.Pieces(name),
                default_visual = name + "PiecesVisual",
                prowler = new(Ids.Prowler(name)),
            };
            // Ids.RedStar lower-cases the name in the id, while the visual keeps its case.
            yield return new RED_STAR_CONTENT
            {
                Id = Ids.RedStar(name),
                default_visual = name + "RedStarVisual",
                prowler = new(Ids.Prowler(name)),
                value = 1,
            };
        }
    }

    /// <summary>
    /// Copies the strengths as they stand, so the row itself must keep to their range and total.
    /// </summary>
    static PROWLER_CONTENT MakeProwler(string name, ProwlerRow row) => new()
    {
        Id = Ids.Prowler(name),
        nickname = name,
        prowler_pieces = new(Ids.Pieces(name)),
        image_prefix = name.ToLowerInvariant(),
        uk = MarkIf(row.Region == ProwlerRegion.uk),
        usa = MarkIf(row.Region == ProwlerRegion.usa),
        australia = MarkIf(row.Region == ProwlerRegion.australia),
        min_stars = row.MinStars,

        science = row.Strengths.Science,
        sport = row.Strengths.Sport,
        music = row.Strengths.Music,
        general = row.Strengths.General,
        film_tv = row.Strengths.FilmTv,
        art_lit = row.Strengths.ArtLit,
        pop_culture = row.Strengths.PopCulture,
        geography = row.Strengths.Geography,
        history = row.Strengths.History,
        people = row.Strengths.People,
        subjects = row.Subjects,

        starting_offer = 6000,
        headstarts = 1,
        xp = 300,

        oqs_active_day = row.OqsActiveDay,
        oqs_base_reward = new(CURRENCIES.COUNTRY_CASE_ID),
        oqs_red_stars_reward = new(CURRENCIES.RED_STAR_CASE_ID),
        oqs_rewards = ByStars(shootoutRewards),
        oqs_red_star_rewards = ByStars(shootoutRedStarRewards),
    };

    static string MarkIf(bool here) => here ? PROWLER_CONTENT.REGION_MARK : "";

    /// <summary>
    /// Counts from 1, not from the index 0: the red star table gives (1, 350) to (7, 700).
    /// </summary>
    static PROWLER_CONTENT.OQS_REWARDS[] ByStars(int[] rewards) =>
        [.. rewards.Select((reward, index) => new PROWLER_CONTENT.OQS_REWARDS(index + 1, reward))];
}
