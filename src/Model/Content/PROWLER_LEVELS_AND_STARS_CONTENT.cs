/*
 * Answers what it costs to unlock a prowler or raise its stars, by adding up the ranks passed
 * through. The unlock and rank-up methods only choose the first and last rank;
 * get_prowler_pieces_required and get_prowler_cash_cost do the sums, with both ends included.
 */
namespace Kelvo.Model.Content;

/// <summary>What a prowler's levels and stars cost and how they raise its offers. Both lists are counted from 1.</summary>
public class PROWLER_LEVELS_AND_STARS_CONTENT : ContentObject
{
    public class LEVEL
    {
        public int trophies_required;
        public int cash_required;
        public float min_middle_offer_multiplier;
        public float max_middle_offer_multiplier;
        public float max_offer_multiplier;
    }

    public class STAR_RANK
    {
        public int pieces_required;
        public int cash_required;
        public float special_offer_chance;
        public float max_high_offer_multiplier;
        public float max_middle_high_ratio;
    }

    public List<LEVEL> levels = [];
    public List<STAR_RANK> star_ranks = [];

    /// <summary>
    /// Level 1 is entry 0; a level of 0 or beyond the list throws.
    /// </summary>
    public LEVEL get_level(int level) => levels[level - 1];
    public STAR_RANK get_star_rank(int star_rank) => star_ranks[star_rank - 1];
    public int get_max_star_rank() => star_ranks.Count;

    public int get_prowler_unlock_pieces(int prowler_min_stars) => get_prowler_pieces_required(1, prowler_min_stars);
    public int get_prowler_unlock_cost(int prowler_min_stars) => get_prowler_cash_cost(1, prowler_min_stars);

    /// <summary>
    /// The stars already held are not paid again: from 2 to 4 stars adds ranks 3 and 4. Equal start
    /// and end give 0.
    /// </summary>
    public int get_prowler_rank_up_pieces(int prowler_start_stars, int prowler_end_stars) =>
        get_prowler_pieces_required(prowler_start_stars + 1, prowler_end_stars);

    public int get_prowler_rank_up_cost(int prowler_start_stars, int prowler_end_stars) =>
        get_prowler_cash_cost(prowler_start_stars + 1, prowler_end_stars);

    /// <summary>
    /// Ranks 3 to 4 become the range 2..4, entries 2 and 3, as a range leaves out its end. Ranks
    /// past the end of the list are left out without an error, but a first rank below 1 throws.
    /// </summary>
    public int get_prowler_pieces_required(int first_rank, int last_rank) =>
        star_ranks.Take((first_rank - 1)..last_rank).Sum(rank => rank.pieces_required);

    public int get_prowler_cash_cost(int first_rank, int last_rank) =>
        star_ranks.Take((first_rank - 1)..last_rank).Sum(rank => rank.cash_required);
}
