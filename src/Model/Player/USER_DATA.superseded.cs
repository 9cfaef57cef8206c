namespace Kelvo.Model.Player;

// Nothing reads these any more. They stay because stored documents have them and every member belongs to their form.
public partial class USER_DATA
{
    public string current_player_name = "NAME_NOT_SET";
    public QUESTION_PACK_DATA standard_question_pack = new();
    public long daily_goals_last_claimed_timed_reward;
    public string last_special_offer_id = "";
    public DateTime special_offer_first_available;
    public DateTime no_ads_offer_last_seen;
    public int previous_league_placing = GLOBAL.INVALID_INT;
    public int old_rank = GLOBAL.INVALID_INT;
    public int old_tier = GLOBAL.INVALID_INT;
    public bool played_last_league;
}
