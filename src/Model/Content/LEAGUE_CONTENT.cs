namespace Kelvo.Model.Content;

/// <summary>One tier of the leagues: who moves up or down at the end of a week, and what each rank earns.</summary>
public class LEAGUE_CONTENT : ContentObject
{
    public int promotion_gold;
    public int stay_gold;
    public int demotion_gold;

    public int coins_for_first;
    public CASE_COIN_TYPE coin_type_for_first;
    public int coins_for_second;
    public CASE_COIN_TYPE coin_type_for_second;
    public int coins_for_third;
    public CASE_COIN_TYPE coin_type_for_third;
    public int coins_for_top5;
    public CASE_COIN_TYPE coin_type_for_top5;
    public int coins_for_top10;
    public CASE_COIN_TYPE coin_type_for_top10;

    public int percentage_that_promote;
    public int percentage_that_demote;

    /// <summary>The smallest leagues in which anybody moves.</summary>
    public int min_players_for_promotion;
    public int min_players_for_demotion;

    /// <summary>Nobody moves up from the highest tier, so there the winner earns what staying earns.</summary>
    public int gold_for_first => promotion_gold > 0 ? promotion_gold : stay_gold;
}
