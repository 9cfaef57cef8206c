/*
 * Fills one row of the league list with a tier's emblem, name and first-place prizes, and with the
 * player's picture, which each row gets whether or not the player is in it. LEAGUE_REWARDS_POPUP
 * creates a row for each tier and calls init on it; if the tier has changed, it later plays the
 * leaving on the old row and the arrival on the new one.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>One league, and what its winner gets.</summary>
public class LEAGUE_REWARD_LIST_ENTRY : Component
{
    const string HIGHLIGHTED_ANIM = "Highlighted";
    const string LEAVE_ANIM = "Leave";
    const string ARRIVE_ANIM = "Arrive";

    public LEAGUE_EMBLEM emblem = null!;
    public Label tier_label = null!;
    public Label gold_value = null!;
    public DESCRIBE prize = null!;

    /// <summary>Distinguishes the highest league.</summary>
    public Node flare = null!;
    public PICTURE_CONTROLLER picture_controller = null!;
    public Animator animator = null!;

    public void init(int tier, bool has_player)
    {
        var league = LEAGUE_DATA.get_info(tier);
        emblem.show_league(tier);
        tier_label.Text = LEADERBOARD_STYLE.get_league_string(tier);
        gold_value.Text = string.Format(LEADERBOARD_STYLE.PRIZE_AMOUNT_FORMAT, league.gold_for_first);
        prize.setup_with_ref(CURRENCIES.get_currency_ref(league.coin_type_for_first), amount: league.coins_for_first);
        flare.SetActive(tier == LEADERBOARD_STYLE.tier_strings.Length - 1);
        picture_controller.set_picture_with_url(F2P_SAVE_MANAGER.get().user_data.single_player_info.profile_picture_url);

        // The popup passes true for the tier the player comes from, so after a move from 2 to 3
        // row 2 is lit until player_leaves.
        if (has_player)
            animator.Play(HIGHLIGHTED_ANIM);
    }

    public void player_leaves() => animator.Play(LEAVE_ANIM);

    public void player_arrives() => animator.Play(ARRIVE_ANIM);
}
