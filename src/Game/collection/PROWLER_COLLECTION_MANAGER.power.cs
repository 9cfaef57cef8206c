/*
 * Answers what a prowler of a given level, stars and red stars is worth, as power, as offer
 * multipliers or as cash. set_prowler_power_data stores the two tables and passes them on to
 * OFFER_GENERATOR, which does the calculating. Questions about a prowler go through get_offers,
 * which first brings the three numbers into the range of the tables. The maximum rewards are read
 * straight from the offers table.
 */
namespace Kelvo.Game;

/// <remarks>How much prowlers offer, and their power, which follows from it.</remarks>
public partial class PROWLER_COLLECTION_MANAGER
{
    PROWLER_OFFERS_CONTENT? prowler_offers_content;

    public void set_prowler_power_data(PROWLER_LEVELS_AND_STARS_CONTENT levels_and_stars_content, PROWLER_OFFERS_CONTENT offers_content)
    {
        prowler_levels_and_stars_content = levels_and_stars_content;
        prowler_offers_content = offers_content;
        // The generator gets the same tables that get_offers takes its limits from, so both agree
        // on how many levels and star ranks there are.
        OFFER_GENERATOR.init(offers_content, levels_and_stars_content);
    }

    /// <summary>Of equally strong ones the first that the player got; none without any.</summary>
    public COLLECTED_PROWLER? get_highest_powered_prowler() =>
        collected_prowlers.MaxBy(prowler => get_prowler_power_value(prowler.level, prowler.stars, prowler.red_stars));

    public int get_prowler_power_value(int level, int star_rank, int red_star_rank) =>
        get_offers(level, star_rank, red_star_rank, OFFER_GENERATOR.get().get_prowler_power_value);

    public float get_average_high_offer_multiplier(int level, int star_rank, int red_star_rank) =>
        get_offers(level, star_rank, red_star_rank, OFFER_GENERATOR.get().get_average_high_offer_multiplier);

    public float get_average_middle_offer_multiplier(int level, int star_rank, int red_star_rank) =>
        get_offers(level, star_rank, red_star_rank, OFFER_GENERATOR.get().get_average_middle_offer_multiplier);

    public float get_average_low_offer_multiplier(int level, int star_rank, int red_star_rank) =>
        get_offers(level, star_rank, red_star_rank, OFFER_GENERATOR.get().get_average_low_offer_multiplier);

    /// <summary>In cash, at the highest stage that is open to the player.</summary>
    public (long high, long middle, long low) get_average_offers(int level, int star_rank, int red_star_rank)
    {
        var base_offer = STAGE_DATA.get_base_offer_for_stage(STAGE_DATA.get_stage_for_level(KELVO_SAVE_MANAGER.get().player_level));
        // The casts cut off the fraction: a multiplier of 1.5 on a base offer of 1001 gives 1501.
        return (
            (long)(get_average_high_offer_multiplier(level, star_rank, red_star_rank) * base_offer),
            (long)(get_average_middle_offer_multiplier(level, star_rank, red_star_rank) * base_offer),
            (long)(get_average_low_offer_multiplier(level, star_rank, red_star_rank) * base_offer));
    }

    /// <summary>The best offer that the player could be made, in multiples of the stage's base offer.</summary>
    public float get_max_offer_multiplier()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(
            prowler_levels_and_stars_content, "Error: prowler_levels_and_stars_content is invalid in get_max_offer_multiplier");

        // The multipliers of level and stars are multiplied before the red stars boost the
        // product: 2 for the level and 1.5 for the stars pass 3 to the boost. Without the table or
        // without a prowler the result is 1, the plain base offer.
        return prowler_levels_and_stars_content is { } content && get_highest_powered_prowler() is { } best
            ? get_offers(best.level, best.stars, best.red_stars, (level, stars, red_stars) => OFFER_GENERATOR.get().apply_red_star_boost(
                content.get_level(level).max_offer_multiplier * content.get_star_rank(stars).max_high_offer_multiplier, red_stars))
            : 1;
    }

    public int get_max_prowler_xp_offer()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(prowler_offers_content, "Error: prowler_offers_content is invalid in get_max_prowler_xp_offer");
        return prowler_offers_content?.energy_prowler_xp_amount[PROWLER_OFFERS_CONTENT.MAX_REWARD_INDEX] ?? 0;
    }

    public int get_max_case_coins_offer()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(prowler_offers_content, "Error: prowler_offers_content is invalid in get_max_case_coins_offer");
        return prowler_offers_content?.energy_case_coins_amount[PROWLER_OFFERS_CONTENT.MAX_REWARD_INDEX] ?? 0;
    }

    // An item with a damaged level or rank counts as one at the table's end.
    T get_offers<T>(int level, int star_rank, int red_star_rank, Func<int, int, int, T> ask)
    {
        // With 50 levels in the table, level 0 counts as 1 and level 70 as 50. The inner Math.Max
        // matters while the table is empty: an upper limit of 0 below the lower limit of 1 would
        // make Math.Clamp throw. Red stars are not clamped here, only set to 0 while the game has
        // none.
        var content = get_star_ranks();
        return ask(
            Math.Clamp(level, 1, Math.Max(1, content.levels.Count)),
            Math.Clamp(star_rank, 1, Math.Max(1, content.star_ranks.Count)),
            zero_red_stars_if_inactive(red_star_rank));
    }
}
