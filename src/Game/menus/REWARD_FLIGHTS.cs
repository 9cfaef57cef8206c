using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>What is claimed or bought flies to its counter, or to the tab of the screen where it is spent.</summary>
public sealed class REWARD_FLIGHTS(MENUS_SCENE menus)
{
    /// <summary>Lists them, and lets each of them fly as soon as the player has read that.</summary>
    public void show_claimed_rewards(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback, Action? cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check)
    {
        var list = menus.purchased_popup.obj;
        list.show_or_hide_purchased_popup(options, () => fly(ok_callback), () => fly(cancel_callback), check);

        void fly(Action? callback)
        {
            foreach (var reward in list.reward_content.GetAllBelow<DESCRIBE>())
                show_claimed_reward(reward);

            callback?.Invoke();
        }
    }

    public void show_claimed_reward(DESCRIBE reward)
    {
        if (reward.describable_content is { } content)
            fly_to_counter(reward.visual_parent!, content.Id);
    }

    /// <param name="start">Shows what it is.</param>
    public void fly_to_counter(Node start, string currency_id)
    {
        if (find_counter(currency_id) is not { } counter)
            return;

        var flight = UTILITIES.create_instance(menus.reward_flight, menus.top_bar.obj.Node);

        // A tile that flashes hides what it shows.
        var picture = start.GetAllBelow<Image>(alsoInactive: true).Last().Picture;

        foreach (var image in flight.GetAllBelow<Image>(alsoInactive: true))
            image.Picture = picture;

        flight.Placement.ScenePosition = start.Placement.SceneCentre;
        UTILITIES.set_award_path(flight.Placement, UTILITIES.get_world_position(counter), counter.SceneScale.X);

        var (reward, held) = (flight.Get<RESULTS_REWARD>()!, WALLET.carry(currency_id));

        // Where its screen has gone, it is there at once.
        reward.UntilDisabled(end);
        reward.add_reward(land, end);

        void land()
        {
            if (held != null)
                WALLET.let_go([held]);
        }

        void end()
        {
            land();
            flight.Destroy();
        }
    }

    /// <returns>None for what is only seen in rounds.</returns>
    Placement? find_counter(string currency_id) => currency_id switch
    {
        CURRENCIES.CASH_ID => menus.top_bar.obj.cash_icon_transform.obj,
        CURRENCIES.GOLD_ID => menus.top_bar.obj.gold_icon_transform.obj,
        CURRENCIES.ENERGY_ID => menus.top_bar.obj.energy_icon_transform.obj,
        CURRENCIES.PLAYER_XP_ID => menus.top_bar.obj.xp_icon_transform.obj,
        CURRENCIES.PROWLER_XP_ID when MENUS_SCENE.current_state == MENUS_SCENE.STATE.SHOP => menus.shop_menu.obj.prowler_xp_icon.Placement,
        CURRENCIES.PROWLER_XP_ID when MENUS_SCENE.current_state == MENUS_SCENE.STATE.PROWLER_LEVELLING => menus.prowler_levelling.obj.xp_icon.Placement,
        CURRENCIES.PROWLER_XP_ID => find_tab_icon(MENUS_SCENE.STATE.PROWLER_COLLECTION),
        _ when currency_id.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal) => find_tab_icon(MENUS_SCENE.STATE.PROWLER_COLLECTION),
        _ when currency_id.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.Ordinal) => find_tab_icon(MENUS_SCENE.STATE.SHOP),
        _ => null,
    };

    Placement? find_tab_icon(MENUS_SCENE.STATE tab) => menus.bottom_bar.obj.find_button(tab)?.Node.Find("icon")?.Placement;
}
