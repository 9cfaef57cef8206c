namespace Kelvo.Model.Cloud;

/// <summary>The only codes in which 0 is not the success.</summary>
public enum PLAYER_STATS_RESPONSE_CODE
{
    UNKNOWN,
    SUCCESS,
}

public record PLAYER_STATS_RESPONSE
{
    public PLAYER_STATS_RESPONSE_CODE code;
    public PLAYER_STATS player_stats = new();
}

/// <summary>What a player's profile shows.</summary>
public record PLAYER_STATS
{
    public long player_id;
    public int player_level;
    public int tier;
    public int total_prowler_power;
    public int total_prowlers_owned;
    public int prowlers_at_max_stars;
    public long total_cash_won;
    public long biggest_cash_builder_won;
    public long biggest_individual_prowle_won;
    public long biggest_final_prowle_won;
    public List<PROWLER_INFO> prowler_collection_list = [];

    /// <summary>One figure for each question category.</summary>
    public int[] player_categories = [];
    public int total_collection_power;
}

/// <summary>One owned prowler, as others see it.</summary>
public record PROWLER_INFO
{
    public string id = "";
    public string image_prefix = "";
    public string piece_ref = "";
    public int pieces;
    public int stars;
    public int red_stars;
    public int level;
}
