/*
 * Fills in the page's price and its highest prizes, each worked out from stage_id, so init has to
 * set that first. init calls all of it once; the stage selection calls update_cost and
 * update_milestone_extra_offer again when an event changes the price or the extra offer.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What a head-to-head costs there, and the most that it can give.</remarks>
public partial class STAGE_PAGE
{
    public Label currency_reward = null!;
    public Label bank_reward = null!;
    public Label prowler_xp_reward = null!;
    public Label case_coin_reward = null!;
    public MILESTONE_EVENT_REWARD milestone_event_reward = null!;

    /// <summary>They make room for what an event gives.</summary>
    public BASE_EDITOR_SCRIPT[] dependant_x_pos = [];

    public Label stage_cost = null!;
    public string STAGE_COST_PREFIX = "<sprite=2> ";
    public string STAGE_COST_SUFFIX = " to Play";

    /// <summary>With the full price as {0}, and what is left of it while an event makes it cheaper as {1}.</summary>
    public string DISCOUNT_PRICE_FORMAT =
        "<voffset=6><color=#808080><size=75%><s><sprite=16\n> {0}  </voffset></color></size></s><sprite=2> {1} to Play";

    public void update_cost()
    {
        var cost = STAGE_DATA.get_cash_needed_to_play_stage(stage_id);
        var divider = MILESTONE_MANAGER.prowle_cost_divider;
        // A divider of 0 or 1 means the plain price, which also keeps the division below from ever
        // meeting zero. The division is between whole numbers and drops the remainder: a cost of
        // 1001 with a divider of 2 is shown as 1001 struck through, then 500.
        stage_cost.Text = divider < 2
            ? STAGE_COST_PREFIX + get_amount_text(cost) + STAGE_COST_SUFFIX
            : string.Format(DISCOUNT_PRICE_FORMAT, get_amount_text(cost), get_amount_text(cost / divider));
    }

    public void update_milestone_extra_offer(bool force_update)
    {
        var events = MILESTONE_MANAGER.get();
        // The repositioning is handed over as a callback as well; force_update additionally runs
        // it right here, after the setup.
        milestone_event_reward.setup_or_hide(
            events.milestone_extra_offer_describe_currency_content, events.milestone_extra_offer_max_amount, reward_positions_force_update);

        if (force_update)
            reward_positions_force_update();
    }

    public void reward_positions_force_update()
    {
        foreach (var dependant in dependant_x_pos)
            dependant.force_update();
    }

    /// <summary>
    /// The cash prize puts the best offer multiplier into the stage's maximum and then rounds it.
    /// Experience and case coins start from the best offer and are scaled by the stage's own
    /// multiplier.
    /// </summary>
    void show_prizes()
    {
        var prowlers = PROWLER_COLLECTION_MANAGER.get();
        var cash = OFFER_LOGIC.get_rounded_offer_value(STAGE_DATA.get_max_cash_reward(stage_id, prowlers.get_max_offer_multiplier()));
        var multiplier = STAGE_DATA.get_reward_multiplier(stage_id);

        currency_reward.Text = get_prize_text(cash);
        bank_reward.Text = BASE_UTILITIES.get_string_with_multiplier_prefix(STAGE_DATA.get_banks_for_stage(stage_id));
        prowler_xp_reward.Text = get_prize_text(OFFER_LOGIC.get_gift_value(prowlers.get_max_prowler_xp_offer(), multiplier));
        case_coin_reward.Text = get_prize_text(OFFER_LOGIC.get_gift_value(prowlers.get_max_case_coins_offer(), multiplier));
    }

    static string get_prize_text(long amount) => BASE_UTILITIES.get_string_with_multiplier_prefix(get_amount_text(amount));

    static string get_amount_text(long amount) => KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(amount);
}
