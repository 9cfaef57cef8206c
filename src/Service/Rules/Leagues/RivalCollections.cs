/*
 * Works out the prowlers of a rival from its id, its level and the content alone, so none of it
 * has to be stored. Of turns the level into a power to aim at, picks prowlers by chance and lets
 * Raise search the growth at which each reaches its share. All draws come from one random source
 * in a fixed order, so a draw that is added or moved changes what rivals own.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Prowlers;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>The prowlers of rivals: more and stronger ones with each level, and always the same for the same rival.</summary>
sealed class RivalCollections(GameContent content, Collection collection)
{
    const int LeastPower = 100;
    /// <summary>
    /// At the highest level this makes 100 * 10^3.1, about 126,000, before zeal.
    /// </summary>
    const double Decades = 3.1;
    const int PowerPerProwler = 100;
    const int GrowthSteps = 50;

    // Some collect with more zeal than others who have come as far.
    const double LeastZeal = 0.6;
    const double Zeals = 0.8;

    readonly PROWLER_CONTENT[] prowlers = [.. content.Every<PROWLER_CONTENT>()];
    readonly int redStarLevel = content.The<CONFIG_CONTENT>().red_star_unlock_level;

    public int PowerOf(IEnumerable<PROWLER_INFO> owned) => owned.Sum(PowerOf);

    public List<PROWLER_INFO> Of(long rival, int level)
    {
        var random = new RepeatableRandom(rival, level);
        var zeal = LeastZeal + Zeals * random.NextDouble();
        var power = LeastPower * Math.Pow(10, Decades * level / Rivals.HighestLevel) * zeal;
        // One prowler for each full 100 of power, so 950 gives 9, until the rival has them all;
        // more power then only makes them stronger. Clamp throws when the content has no prowler.
        var count = Math.Clamp((int)power / PowerPerProwler, 1, prowlers.Length);
        return
        [
            .. prowlers.OrderBy(_ => random.NextDouble()).Take(count)
                .Select(prowler => Raise(prowler, power / count * (0.85 + 0.3 * random.NextDouble()), level)),
        ];
    }

    /// <summary>Until it has the power, but not above the rival's own level.</summary>
    PROWLER_INFO Raise(PROWLER_CONTENT prowler, double power, int highestLevel)
    {
        // Halves the range to find the lowest step that reaches the power, which needs a power
        // that does not fall from step to step. When none reaches it, the last step, 50, is left.
        var (weakest, strongest) = (0, GrowthSteps);
        while (weakest < strongest)
        {
            var middle = (weakest + strongest) / 2;
            if (PowerOf(Grow(prowler, middle, highestLevel)) < power)
                weakest = middle + 1;
            else
                strongest = middle;
        }
        return Grow(prowler, weakest, highestLevel);
    }

    PROWLER_INFO Grow(PROWLER_CONTENT prowler, int step, int highestLevel)
    {
        // Red stars start only past the middle: with a highest level of 21, step 25 gives level 11
        // and no red stars yet.
        var grown = (double)step / GrowthSteps;
        return new()
        {
            id = prowler.Id,
            image_prefix = prowler.image_prefix,
            piece_ref = prowler.prowler_pieces.Id,
            level = 1 + (int)(grown * (highestLevel - 1)),
            stars = Math.Max(prowler.min_stars, (int)(grown * PROWLER_CONTENT.PROWLER_MAX_STARS)),
            red_stars = highestLevel < redStarLevel ? 0 : (int)(Math.Max(0, 2 * grown - 1) * PROWLER_CONTENT.PROWLER_MAX_STARS),
        };
    }

    int PowerOf(PROWLER_INFO prowler) => collection.PowerAt(prowler.level, prowler.stars, prowler.red_stars);
}
