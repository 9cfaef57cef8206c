/*
 * Handles presses in the pass menu, above all claims. The claim button and the slots both end in
 * claim_rewards, which locks the scene, asks the cloud service, reports the reply and shows the
 * rewards, in a popup for a claim of everything or on the slot for a single one. show_what_follows
 * then picks the lesson and popup that come next. Popups are requested through static signals, so
 * the menu doesn't open them itself.
 */
using Kelvo.Engine.Text;
using static Kelvo.Model.Cloud.BATTLE_PASS_CLAIM_REWARDS_PARAMETER;

namespace Kelvo.Game;

public delegate void BATTLE_PASS_MENU_SHOW_TUTORIAL_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>What can be pressed, and what comes of it.</remarks>
public partial class BATTLE_PASS_MENU
{
    const string ENERGY_SOURCE = "TravelPass";
    const int MILLISECONDS_TO_SEE_REWARD = 900;

    public LocalisedText claimed_rewards_popup_title_ls = null!;
    public LocalisedText claimed_rewards_popup_body_ls = null!;
    public LocalisedText claimed_rewards_popup_ok_button_ls = null!;
    public LocalisedText battle_pass_info_popup_header_ls = null!;
    public LocalisedText battle_pass_info_popup_body_ls = null!;
    public TUTORIAL_POPUP tut76_battlepass_claim = null!;
    public TUTORIAL_POPUP tut77_battlepass_premium = null!;

    /// <summary>
    /// Set at the start of a claim and compared in show_what_follows once the rewards have been
    /// shown.
    /// </summary>
    int player_level_before_claiming_rewards;

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_claimed_rewards_popup_delegate = new();

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_generic_popup_delegate = new();

    public static readonly SIGNAL<BATTLE_PASS_MENU_SHOW_TUTORIAL_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public delegate void SHOW_PLAYER_LEVEL_UP_POPUP(int new_level, int old_level);

    /// <summary>What has been claimed has brought a new level.</summary>
    public static readonly SIGNAL<SHOW_PLAYER_LEVEL_UP_POPUP> show_player_level_up_popup = new();

    /// <summary>
    /// The claim lesson waits until the menu can be used again, and appears only if the indicator
    /// counts something to claim.
    /// </summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (free_claim_button_indicator.get_count() > 0)
            show_lesson(tut76_battlepass_claim);
    }

    public void on_info_button_pressed() => show_or_hide_generic_popup_delegate.raise?.Invoke(new()
    {
        title = $"{battle_pass_info_popup_header_ls}",
        body = $"{battle_pass_info_popup_body_ls}",
        has_x_button = true,
    });

    /// <summary>
    /// Also reached by pressing a premium slot without the premium pass.
    /// </summary>
    public void on_get_premium_button_pressed()
    {
        tut77_battlepass_premium.hide_popup_immediately();
        premium_battle_pass_popup?.show();
    }

    public void on_claim_button_pressed() => World.MainThread.Forget(claim_rewards(new() { pass_type = PASS_TYPE.ALL }));

    /// <summary>
    /// Levels count from 1 and reward indexes from 0, so a press on level 3 claims index 2. The
    /// cast to PASS_TYPE relies on both enums using the same numbers.
    /// </summary>
    void on_slot_button_pressed(int level, BATTLE_PASS_ENTRY.SLOT_TYPE slot_type)
    {
        if (slot_type == BATTLE_PASS_ENTRY.SLOT_TYPE.PREMIUM && !BATTLE_PASS_MANAGER.get().has_premium_pass)
            on_get_premium_button_pressed();
        else
            World.MainThread.Forget(claim_rewards(new() { reward_index = level - 1, pass_type = (PASS_TYPE)slot_type }));
    }

    /// <summary>
    /// An exception from the call leaves this method after the scene is unlocked, so nothing is
    /// reported or shown.
    /// </summary>
    async Task claim_rewards(BATTLE_PASS_CLAIM_REWARDS_PARAMETER parameter)
    {
        tut76_battlepass_claim.hide_popup_immediately();
        BACKEND_MANAGER.energy_analytics_source.value = ENERGY_SOURCE;
        // Must be read before the call, since the rewards may raise the level while the reply is
        // on its way.
        player_level_before_claiming_rewards = KELVO_SAVE_MANAGER.get().player_level;
        parent_scene?.disable_all_interaction();
        // Held until the method ends, so through the popup or the delay as well; an early return
        // or an exception also releases it.
        using var held = WALLET.hold_back(this);
        BATTLE_PASS_CLAIM_REWARDS_RESPONSE reply;

        try
        {
            // The wallet has the rewards before the answer comes.
            reply = await BATTLE_PASS_MANAGER.keep_pass_during(
                () => RETRY_ENDPOINT.call(new KelvoMicroserviceClient().claim_battle_pass_rewards, parameter));
        }
        finally
        {
            // In a finally block so that a failed claim doesn't leave the scene locked. It runs
            // before the popup or the delay, not after.
            parent_scene?.enable_all_interaction();
        }

        if (parameter.pass_type == PASS_TYPE.ALL)
        {
            // Sent even when nothing was paid, then with a rewardCount of 0.
            BATTLE_PASS_ANALYTICS.send_claim_all_rewards_event(reply);

            // Another claim was faster, or the season has ended.
            if (reply.rewards.Count == 0)
                return;

            await show_claimed_rewards(reply);
        }
        else
        {
            if (reply.rewards.Count > 0)
            {
                SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.BATTLE_PASS_REWARDS_CLAIM);
                // Index 0 must be the entry of level 1, so the entries have to stay in level
                // order.
                entries.ElementAt(parameter.reward_index).get_slot((BATTLE_PASS_ENTRY.SLOT_TYPE)parameter.pass_type).show_claimed();
            }

            // An empty reply is reported too, with an empty type and amount 0, and unlike a claim
            // of everything it still goes on to show_what_follows.
            BATTLE_PASS_ANALYTICS.send_claim_reward_event(reply);
            await World.Clock.Delay(MILLISECONDS_TO_SEE_REWARD);
        }

        show_what_follows(reply);
    }

    /// <summary>
    /// The task ends when the popup is closed, so whatever follows the claim waits for the player.
    /// </summary>
    Task show_claimed_rewards(BATTLE_PASS_CLAIM_REWARDS_RESPONSE reply) =>
        GENERIC_POPUP.show_until_closed(
            show_claimed_rewards_popup_delegate,
            new PURCHASE_LISTING_BUTTON.PURCHASE_POPUP_PARAMS
            {
                title = $"{claimed_rewards_popup_title_ls}",
                body = $"{claimed_rewards_popup_body_ls}",
                ok_text = $"{claimed_rewards_popup_ok_button_ls}",
                has_x_button = true,
                purchased_listing = PURCHASE_LISTING_BUTTON.get_listing_of_rewards(reply.rewards.Select(reward => (reward.id, reward.amount))),

                // They say what was really paid.
                custom_cash_scale_factor = 1,
            });

    /// <summary>
    /// Without the premium pass its lesson is asked for first, whatever was claimed.
    /// </summary>
    void show_what_follows(BATTLE_PASS_CLAIM_REWARDS_RESPONSE reply)
    {
        if (!BATTLE_PASS_MANAGER.get().has_premium_pass)
            show_lesson(tut77_battlepass_premium);

        // A new level takes precedence: going from 7 to 8 raises the signal with (8, 7) and skips
        // the check for prowler pieces. That check gets only the claimed ids that start with the
        // pieces prefix.
        if (KELVO_SAVE_MANAGER.get().player_level is var level && level > player_level_before_claiming_rewards)
            show_player_level_up_popup.raise?.Invoke(level, player_level_before_claiming_rewards);
        else
            STORE_MANAGER.prowler_ready_popup_check_for_pieces(
                reply.rewards.Select(reward => reward.id).Where(id => id.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal)));
    }

    /// <summary>
    /// Does nothing unless TUTORIAL_DATA allows the lesson now. No callbacks are passed, so the
    /// menu isn't told when it ends.
    /// </summary>
    static void show_lesson(TUTORIAL_POPUP lesson)
    {
        if (TUTORIAL_DATA.can_show_tutorial(lesson.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(lesson, null, null, GLOBAL.INVALID_INT);
    }
}
