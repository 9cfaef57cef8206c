/*
 * Shows a reward in one of two describes: prowler pieces and lootboxes in their own, everything
 * else in the default one. Typed rewards are resolved to their content and go through show, which
 * fills the right describe and hides the other. Claiming and flashing then find the describe in
 * use by asking which node is active. Rewards known by id alone go straight to the default
 * describe, without touching visibility.
 */
namespace Kelvo.Game;

/// <summary>The reward tile of the game. Prowler pieces and cases have a look of their own.</summary>
public class REWARD_SLOT_KELVO : REWARD_SLOT
{
    const string ITEM_PREFIX = "items";

    public DESCRIBE default_describe = null!;
    public DESCRIBE prowler_piece_describe = null!;

    public override void clear_slot()
    {
        base.clear_slot();
        show(null, null);
    }

    /// <summary>
    /// The cast picks the private overload that currencies and items share.
    /// </summary>
    public override void init_with_reward(ACHIEVEMENT_REWARD_CONTENT.CURRENCY? reward) => init_with_reward((ACHIEVEMENT_REWARD_CONTENT.I_REWARD?)reward);

    public override void init_with_reward(ACHIEVEMENT_REWARD_CONTENT.ITEM? reward) => init_with_reward((ACHIEVEMENT_REWARD_CONTENT.I_REWARD?)reward);

    /// <summary>For rewards of which only the id is known. Which of the two looks is seen stays as it is.</summary>
    public void init_with_reward(string reward_id, ulong reward_quantity)
    {
        // Capped before the cast, as a quantity above long.MaxValue could otherwise turn negative.
        var amount = (long)Math.Min(reward_quantity, long.MaxValue);

        // The kind is read from the id: a prefix of exactly "items", case included, means an item,
        // and anything else is taken as a currency.
        if (reward_id.StartsWith(ITEM_PREFIX, StringComparison.Ordinal))
            default_describe.setup_with_ref(new ContentRef<ItemContent>(reward_id), amount: amount);
        else
            default_describe.setup_with_ref(new ContentRef<CurrencyContent>(reward_id), amount: amount);
    }

    public void show_empty_box()
    {
        // Clearing hides both describes, so the default one has to be shown again afterwards, now
        // without content.
        clear_slot();
        UTILITIES.show_object(default_describe);
    }

    public void set_custom_cash_scale_factor(float factor) => default_describe.set_custom_cash_scale_factor(factor);

    public override void show_claimed() =>
        reward_claimed.raise?.Invoke(default_describe.Node.ActiveSelf ? default_describe : prowler_piece_describe);

    public override void set_reward_visible(bool visible)
    {
        // With neither describe active, as after clear_slot, nothing happens.
        if (default_describe.Node.ActiveSelf)
            default_describe.set_visual_visible(visible);
        else if (prowler_piece_describe.Node.ActiveSelf)
            prowler_piece_describe.set_visual_visible(visible);
    }

    void init_with_reward(ACHIEVEMENT_REWARD_CONTENT.I_REWARD? reward)
    {
        var content = reward?.get_content_object() as IDESCRIBABLE_CONTENT;

        // A null reward goes on to show and empties the tile. A reward whose content fails the
        // check is reported, and the tile keeps what it had.
        if (reward == null || GLOBAL.PTR_IS_VALID_ELSE_ASSERT(content, $"{reward.content_id} can't be shown"))
            show(content, reward);
    }

    void show(IDESCRIBABLE_CONTENT? content, ACHIEVEMENT_REWARD_CONTENT.I_REWARD? reward)
    {
        // Null content counts as having no look of its own, so the default describe is set up with
        // null and amount 0, and both are then hidden.
        var has_own_look = content is PROWLER_PIECE_CONTENT or LOOTBOX_CONTENT;
        init_setup_components(content);
        (has_own_look ? prowler_piece_describe : default_describe).setup(content, amount: reward?.quantity ?? 0);
        UTILITIES.set_object_visible(prowler_piece_describe, has_own_look);
        UTILITIES.set_object_visible(default_describe, content != null && !has_own_look);
    }
}
