/*
 * Works out the one next step for the shown prowler, draws it on the button and carries it out on
 * a press. action and cost are derived anew from the item at each read, show_main_button displays
 * them, and rank_button_clicked sends the player to find pieces, offers more cash or starts
 * advance. advance locks the page and awaits one of three service calls, each of which counts and
 * announces the step only after a SUCCESS reply. If that fails, show_how_things_stand opens the
 * page again.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The main button. What it does is paid once: until the service has answered, nothing else can be pressed.</remarks>
public partial class PROWLER_DETAIL
{
    const string READY_ANIM = "Gold";
    const string NOT_READY_ANIM = "Blue";

    public BASE_BUTTON prowler_detail_rank_button = null!;
    public INDICATOR rank_up_indicator = null!;

    // One face has only a text, the other one also a price.
    public Node rank_buttom_text_object = null!;
    public Label rank_button_text = null!;
    public Node rank_button_cost_group = null!;
    public Label rank_button_cost_label = null!;
    public Label rank_button_cost_value = null!;

    /// <summary>Says what follows a press that has no price: where there are pieces, or what a promotion does.</summary>
    public Label rank_button_note = null!;
    public LocalisedText promotion_ls = null!;
    public LocalisedText pieces_in_cases_ls = null!;
    public LocalisedText pieces_in_goals_ls = null!;

    /// <summary>In the order of <see cref="ACTION"/>.</summary>
    public LocalisedText[] action_ls = [];

    /// <summary>From the press until the celebration has covered the page. Meanwhile the page stays as it was.</summary>
    bool is_advancing;

    public delegate void PROWLER_DETAIL_UNLOCK_BUTTON_DELEGATE(string prowler_id, int old_red_stars, int new_red_stars);

    /// <summary>
    /// Serves both rank-ups and promotions. A rank-up from 3 stars gives old_stars 3 and new_stars
    /// 4; a promotion gives the same number twice, and only the red stars tell the difference.
    /// </summary>
    public delegate void PROWLER_DETAIL_RANK_BUTTON_DELEGATE(
        string prowler_id, int level, int old_stars, int new_stars, int old_red_stars, int new_red_stars);

    public static readonly SIGNAL<PROWLER_DETAIL_UNLOCK_BUTTON_DELEGATE> prowler_detail_unlock_button_delegate = new();
    public static readonly SIGNAL<PROWLER_DETAIL_RANK_BUTTON_DELEGATE> prowler_detail_rank_button_delegate = new();
    public static readonly SIGNAL<Action<MENUS_SCENE.STATE>> prowler_detail_find_pieces_button_delegate = new();
    public static readonly SIGNAL<Action<string>> prowler_detail_unlock_check_oqs_daily_goal_delegate = new() { may_go_unheard = true };
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_generic_popup = new();

    /// <summary>
    /// The numeric value picks the text in action_ls, so a member that is added or moved needs the
    /// same change in that array.
    /// </summary>
    enum ACTION
    {
        FIND_PIECES,
        UNLOCK,
        RANK_UP,
        PROMOTE,
    }

    /// <summary>
    /// The first match wins, so the order ranks the steps: a prowler that can be both promoted and
    /// ranked up is promoted first. FIND_PIECES is what remains when no flag is set.
    /// </summary>
    ACTION action => item switch
    {
        { can_unlock: true } => ACTION.UNLOCK,
        { can_promote: true } => ACTION.PROMOTE,
        { can_rank_up: true } => ACTION.RANK_UP,
        _ => ACTION.FIND_PIECES,
    };

    /// <summary>
    /// A rank-up from 3 stars is priced as the step from 3 to 4. For an unlock,
    /// prowler_stars_current is the content's min_stars, as nothing is owned yet. Steps that take
    /// no cash cost 0, which also keeps a promotion from ending in the offer of more cash.
    /// </summary>
    long cost => action switch
    {
        ACTION.UNLOCK => PROWLER_COLLECTION_MANAGER.get().get_missing_prowler_cash_cost(item.prowler_stars_current),
        ACTION.RANK_UP => PROWLER_COLLECTION_MANAGER.get().get_prowler_cash_cost(item.prowler_stars_current, item.prowler_stars_current + 1),
        _ => 0,
    };

    /// <summary>
    /// The search for pieces is settled first because it needs neither cash nor the service; it
    /// leads to the shop when the item has no look. Cash is checked before is_advancing, so only
    /// the call to the service is held back by a step already under way.
    /// </summary>
    public void rank_button_clicked()
    {
        PROWLER_LESSONS.dismiss(lesson_of_main_button);

        if (action == ACTION.FIND_PIECES)
            prowler_detail_find_pieces_button_delegate.raise?.Invoke(item.look?.prowle_collection_go_button_state ?? MENUS_SCENE.STATE.SHOP);
        else if (KELVO_SAVE_MANAGER.get().player_cash < cost)
            offer_more_cash();
        else if (!is_advancing)
            World.MainThread.Forget(advance());
    }

    void show_main_button()
    {
        var text = action_ls[(int)action].Text;
        var has_price = action is ACTION.UNLOCK or ACTION.RANK_UP;
        prowler_detail_rank_button.MustBeMeant = has_price;
        UTILITIES.set_object_visible(rank_button_cost_group, has_price);
        UTILITIES.set_object_visible(rank_buttom_text_object, !has_price);
        rank_button_note.Text = get_note().Text;
        // Both faces get the same text; has_price has decided above which of them is seen.
        rank_button_text.Text = rank_button_cost_label.Text = text;
        rank_button_cost_value.Text = KELVO_UTILITIES.get_number_with_commas_and_suffix_if_100k_or_more(cost);
        // The look follows the action alone and not the cash, so a step that the player can't pay
        // for yet is "Gold" too.
        UTILITIES.play_anim(prowler_detail_rank_button.Node.Get<Animator>()!, action == ACTION.FIND_PIECES ? NOT_READY_ANIM : READY_ANIM);
        rank_up_indicator.setup(action == ACTION.FIND_PIECES ? 0 : 1);
    }

    LocalisedText get_note() => action == ACTION.PROMOTE ? promotion_ls
        : DAILY_GOALS_SCREEN.get_goal_with_pieces_of(shown_prowler) == null ? pieces_in_cases_ls
        : pieces_in_goals_ls;

    /// <summary>
    /// Reached only when the cash is below the cost, so the amount asked for is above zero: with
    /// 300 in hand and a cost of 1000 it is 700.
    /// </summary>
    void offer_more_cash()
    {
        var player_cash = KELVO_SAVE_MANAGER.get().player_cash;
        var wish = item.prowler_found ? "RankUpProwler" : "UnlockProwler";
        MENUS_SCENE.send_insufficient_funds_event("cash", wish, player_cash, cost);
        KELVO_SHOP_MORE_POPUP.show_popup(new(CURRENCIES.CASH_ID), wish, cost - player_cash, done: null);
    }

    async Task advance()
    {
        // Set before the first await, so that a second press finds it and can't pay again. A
        // success leaves it set.
        is_advancing = true;
        parent_scene?.disable_all_interaction();
        var succeeded = false;

        try
        {
            // action and cost are read here, before the wait, and the price goes along as an
            // argument. What is reported afterwards is thus the price at the time of the press.
            succeeded = await (action switch
            {
                ACTION.UNLOCK => add_prowler_to_inventory(item, cost),
                ACTION.RANK_UP => rank_up_prowler(item, cost),
                _ => red_star_promotion_prowler(item),
            });
        }
        finally
        {
            // Being in the finally block, this covers an exception as well as a refusal; without
            // it a failed call would leave the page locked. The exception itself still travels on
            // to whoever started the task.
            if (!succeeded)
                show_how_things_stand();
        }
    }

    void show_how_things_stand()
    {
        is_advancing = false;
        get_prowler_details();
        BACKEND.api.Inventory.Refresh();
        parent_scene?.enable_all_interaction();
    }

    /// <summary>
    /// Returns true only once the unlock is recorded and announced. The signals come last, so their
    /// listeners find the new record in the player's stats.
    /// </summary>
    static async Task<bool> add_prowler_to_inventory(PROWLER_ITEM item, long cost)
    {
        const string ENDPOINT = nameof(KelvoMicroserviceClient.prowler_unlock_1_0_2);
        var reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().prowler_unlock_1_0_2, item.id, ENDPOINT);

        if (reply.code != PROWLER_UNLOCK_RESPONSE_CODE.SUCCESS)
            return report_refusal("Unlock", reply.code);

        send_prowler_unlocked_event(item, cost);
        add_prowler_to_prowler_stats(item.id);
        PROWLER_COLLECTION_MANAGER.get().remove_prowler_unlock_popup_check(item.id);
        count_spent_cash(cost);
        prowler_detail_unlock_button_delegate.raise?.Invoke(item.id, reply.old_red_stars, reply.new_red_stars);
        prowler_detail_unlock_check_oqs_daily_goal_delegate.raise?.Invoke(item.id);
        return true;
    }

    static async Task<bool> rank_up_prowler(PROWLER_ITEM item, long cost)
    {
        const string ENDPOINT = nameof(KelvoMicroserviceClient.prowler_rankup_1_0_2);
        // Taken before the call, so that the reports and the signal give the values from which the
        // prowler started, whatever the item holds after the wait.
        var (stars, red_stars) = (item.prowler_stars_current, item.prowler_red_stars_current);
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().prowler_rankup_1_0_2, new PROWLER_RANKUP_PARAMETERS(item.id, stars), ENDPOINT);

        if (reply.code != PROWLER_RANKUP_RESPONSE_CODE.SUCCESS)
            return report_refusal("Rankup", reply.code);

        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH8_RANK_UP_PROWLERS).increment_progress();
        count_spent_cash(cost);
        // The power is worked out for the new state, with one more star and the red stars from the
        // reply, since the item still describes the old one.
        send_prowler_upgrade_event(
            item.id, "rank", stars, stars + 1, cost, xp_cost: 0,
            PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(item.prowler_level, stars + 1, reply.new_red_stars));
        prowler_detail_rank_button_delegate.raise?.Invoke(item.id, item.prowler_level, stars, stars + 1, red_stars, reply.new_red_stars);
        return true;
    }

    static async Task<bool> red_star_promotion_prowler(PROWLER_ITEM item)
    {
        const string ENDPOINT = nameof(KelvoMicroserviceClient.prowler_red_star_promote_1_4_0);
        var stars = item.prowler_stars_current;
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().prowler_red_star_promote_1_4_0, new PROWLER_RED_STAR_PROMOTE_PARAMETERS(item.id), ENDPOINT);

        if (reply.code != PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE.SUCCESS)
            return report_refusal("Red Star Promote", reply.code);

        // The stars are passed as both old and new because a promotion changes only the red ones.
        prowler_detail_rank_button_delegate.raise?.Invoke(
            item.id, item.prowler_level, stars, stars, item.prowler_red_stars_current, reply.new_red_stars);
        return true;
    }

    /// <summary>
    /// The result is false every time, so that a caller can log and leave in one statement; advance
    /// takes it as the sign to open the page again.
    /// </summary>
    static bool report_refusal(string what, Enum code)
    {
        GLOBAL.DEBUG_ERROR($"ERROR applying Prowler {what} in microservice:{code}");
        return false;
    }

    /// <summary>
    /// Only moves the achievement forward; the player's cash isn't changed here.
    /// </summary>
    static void count_spent_cash(long cost) => ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH7_SPEND_CASH).add_progress(cost);
}
