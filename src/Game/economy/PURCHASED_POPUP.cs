/*
 * Shows a popup and, shortly after it has appeared, fills it with one slot for each reward.
 * Purchases and shootout results arrive through two delegates, and each way in first chooses
 * between the body text and the prize header. Showing the popup clears the old slots and keeps the
 * options in passed_options. The end of the appear animation starts a timer, and OnStep creates
 * the slots from those options when it is done.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Shows what the player has got: for a purchase, for a claim, or as the prize of a shootout.</summary>
public class PURCHASED_POPUP : GENERIC_POPUP
{
    const float PAUSE_BEFORE_SHOW_REWARDS = 0.3f;
    const string SHOW_SLOT_ANIM = "Appear";

    public Node reward_content = null!;

    /// <summary>What one reward looks like. It comes with its animation.</summary>
    public Node reward_slot_prefab = null!;
    public DYNAMIC_LAYOUT_GRID dynamic_layout_grid = null!;

    /// <summary>Stands in place of the text when there is a prize.</summary>
    public Node reward_header = null!;

    GENERIC_POPUP_PARAMS? passed_options;
    /// <summary>
    /// Runs only between the end of the appear animation and the moment the rewards are shown.
    /// </summary>
    float pause_before_show_rewards = UTILITIES.TIMER_OFF;

    /// <param name="options"><see cref="PURCHASE_LISTING_BUTTON.PURCHASE_POPUP_PARAMS"/></param>
    public void show_or_hide_purchased_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback = null, Action? cancel_callback = null, GENERIC_POPUP_CANCEL_CHECK_ACTION? check = null)
    {
        show_header(is_prize: false);
        show_or_hide(options, ok_callback, cancel_callback, check);
    }

    /// <param name="options"><see cref="ONE_QUESTION_SHOOTOUT.RESULTS_POPUP_PARAMS"/>; it needs no text.</param>
    public void show_or_hide_game_results_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback = null, Action? cancel_callback = null, GENERIC_POPUP_CANCEL_CHECK_ACTION? check = null)
    {
        show_header(is_prize: true);

        // No options means that the popup is to close.
        if (options == null)
            dismiss();
        else
            show_popup_with_callback(options, ok_callback, cancel_callback, check);
    }

    public override void show_popup_with_callback(
        GENERIC_POPUP_PARAMS options,
        Action? new_ok_callback = null,
        Action? new_cancel_callback = null,
        GENERIC_POPUP_CANCEL_CHECK_ACTION? new_generic_popup_cancel_check_action = null)
    {
        // Slots of the previous showing stay until here, because show_rewards only adds to the
        // container.
        reward_content.destroy_children();
        passed_options = options;
        // Stops a pause left over from an earlier showing. It would otherwise add the new rewards
        // before the popup has appeared, and the next pause would add them a second time.
        pause_before_show_rewards = UTILITIES.TIMER_OFF;
        base.show_popup_with_callback(options, new_ok_callback, new_cancel_callback, new_generic_popup_cancel_check_action);
    }

    public override void appear_anim_finished() => pause_before_show_rewards = PAUSE_BEFORE_SHOW_REWARDS;

    protected override void OnCreated()
    {
        base.OnCreated();
        PURCHASE_LISTING_BUTTON.show_gold_purchase_thank_you_popup_delegate.listen_always(this, show_or_hide_purchased_popup);
        ONE_QUESTION_SHOOTOUT.one_question_shootout_show_results_delegate.listen_always(this, show_or_hide_game_results_popup);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (UTILITIES.timer_done(ref pause_before_show_rewards))
            show_rewards();
    }

    void show_header(bool is_prize)
    {
        reward_header.SetActive(is_prize);
        UTILITIES.set_object_visible(body_text!, !is_prize);
    }

    void show_rewards()
    {
        // The type of the options decides what is listed. The pattern also fails if the listing or
        // its offer is null; with options of neither kind no slot is added, but the layout and the
        // sound still follow.
        if (passed_options is PURCHASE_LISTING_BUTTON.PURCHASE_POPUP_PARAMS { purchased_listing.offer: { } offer } purchase)
        {
            // Only currencies take the purchase's cash scale. An offer with two currencies and one
            // item gives three slots, and an item listed twice gets two slots of 1 rather than one
            // of 2.
            foreach (var currency in offer.obtainCurrency)
                add_slot(purchase.custom_cash_scale_factor).setup_with_ref(currency.symbol, amount: currency.amount);
            foreach (var item in offer.obtainItems)
                add_slot().setup_with_ref(item.contentId, amount: 1);
        }
        else if (passed_options is ONE_QUESTION_SHOOTOUT.RESULTS_POPUP_PARAMS prize)
        {
            add_slot().setup_with_ref(prize.reward_currency, amount: prize.reward_amount);
        }

        dynamic_layout_grid.apply_layout_to_fit();

        // They find their places in full size.
        foreach (var slot in reward_content.Children)
            slot.Get<Animator>()?.Play(SHOW_SLOT_ANIM);

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.REWARD_CASH);
    }

    /// <summary>
    /// Returns the slot still empty: the caller has to call setup_with_ref on it. A scale factor is
    /// set before that call, and null leaves the prefab's own scale untouched.
    /// </summary>
    DESCRIBE add_slot(float? cash_scale_factor = null)
    {
        var describe = UTILITIES.create_instance(reward_slot_prefab, reward_content).GetBelow<DESCRIBE>()!;

        if (cash_scale_factor is { } factor)
            describe.set_custom_cash_scale_factor(factor);

        return describe;
    }
}
