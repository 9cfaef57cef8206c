namespace Kelvo.Model.Content;

/// <summary>How the three offers of a head-to-head are drawn, and what is given besides.</summary>
public class PROWLER_OFFERS_CONTENT : ContentObject
{
    public const int num_reward_entries = 7;
    public const int energy_num_reward_entries = 8;
    public const int MAX_REWARD_INDEX = 0;

    public class PARAMETERS
    {
        public const int STAGE1_MAX_PROWLER_XP = 2000;
        public const int STAGE1_MAX_CASE_COINS = 1000;
        public const int MAX_HEADSTARTS = 3;

        /// <summary>The order of the offers here. INDIVIDUAL_PROWLE_OFFER_TYPE runs the other way.</summary>
        public enum OFFER_TYPE
        {
            HIGH,
            MEDIUM,
            LOW,
        }

        public enum TYPE
        {
            LOW_JACKPOT,
            HIGH_JACKPOT,
        }

        public record OFFER_PARAMETERS(float low, float high, float special);

        public record CONDITION(int min_jackpot_cost_multiplier, float chance);

        public List<OFFER_PARAMETERS> offers = [];
        public List<CONDITION> conditions = [];
        public TYPE type;

        public OFFER_PARAMETERS get_offer_parameters(OFFER_TYPE offer_type) => offers[(int)offer_type];
        public int get_max_prowler_xp_offer() => STAGE1_MAX_PROWLER_XP;
        public int get_max_case_coins_offer() => STAGE1_MAX_CASE_COINS;
    }

    public List<PARAMETERS> parameters = [];

    /// <summary>How many of the special offers are the highest possible.</summary>
    public float special_max_offer_chance;

    public float[] reward_odds = new float[num_reward_entries];
    public int[] prowler_xp_amount = new int[num_reward_entries];
    public int[] case_coins_amount = new int[num_reward_entries];

    public float[] energy_reward_odds = new float[energy_num_reward_entries];
    public int[] energy_prowler_xp_amount = new int[energy_num_reward_entries];
    public int[] energy_case_coins_amount = new int[energy_num_reward_entries];

    /// <summary>What each red-star rank adds to an offer, in per cent.</summary>
    public int[] red_star_rank_offer_boost = new int[num_reward_entries];

    public PARAMETERS get_parameters(int index) => parameters[index];
}
