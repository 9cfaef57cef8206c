/*
 * Leads a claim from the button to the closing of the popup. The button locks the popup and raises
 * claim_rewards; MAIL does the work and answers through claim_completed. Success sets
 * rewards_are_to_fly, which makes hide announce each tile, and leaves a finished_callback for what
 * comes next.
 */
namespace Kelvo.Game;

/// <remarks>The player first sees that everything is theirs, and then, as they close the letter, where it goes.</remarks>
public partial class MAIL_ITEM_POPUP
{
    const float SECONDS_TO_CLOSE_UP = 0.3f;

    bool rewards_are_to_fly;
    int level_before_claiming;
    HELD_REWARDS? held_rewards;

    public static readonly SIGNAL<Action<int, int>> show_player_level_up_popup = new();

    public void claim_button_pressed()
    {
        var claimed = mail_message!;
        close_button.Interactable = claim_button.Interactable = false;
        // Must be read before the request goes out, as show_what_follows compares it with the
        // level afterwards.
        level_before_claiming = KELVO_SAVE_MANAGER.get().player_level;

        // Kept so that a failed claim can dispose of it.
        held_rewards = WALLET.hold_back(this, claimed.rewards.currencies.Select(currency => currency.symbol));
        claim_rewards.raise?.Invoke(claimed, succeeded => claim_completed(claimed, succeeded));
    }

    public override void hide()
    {
        base.hide();

        if (!rewards_are_to_fly)
            return;

        // Cleared before the tiles are announced, so that another hide does not announce them
        // twice.
        rewards_are_to_fly = false;
        foreach (var tile in tiles)
            REWARD_SLOT.reward_claimed.raise?.Invoke(tile.describe);
    }

    void claim_completed(IMAIL_MESSAGE claimed, bool succeeded)
    {
        if (succeeded)
        {
            // These steps come before the check below, because the claim counts whichever message
            // is open now. Marking waits until here, since show leaves a message with an unclaimed
            // gift unread.
            log_rewards_event(claimed);
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.MAIL_REWARDS_CLAIM);
            mark_mail_as_read.raise?.Invoke(claimed);
        }

        // It may have expired meanwhile, and another one may be open.
        if (mail_message != claimed || !is_popup_active)
            return;

        close_button.Interactable = claim_button.Interactable = true;

        if (!succeeded)
        {
            held_rewards?.Dispose();
            return;
        }

        rewards_are_to_fly = true;
        show_rewards_as_claimed();
        // The claim button is gone, so the panel shrinks by its height: from 430 to 350 if the
        // button takes 80.
        StartRoutine(UTILITIES.ease_float_smoother_step(panel.Height, panel.Height - height_of_claim_button, SECONDS_TO_CLOSE_UP, null, set_height));
        finished_callback = () => show_what_follows(claimed);
    }

    void show_what_follows(IMAIL_MESSAGE claimed)
    {
        // A new level goes first; the pieces are looked at only when there is none.
        if (KELVO_SAVE_MANAGER.get().player_level is var level && level > level_before_claiming)
            show_player_level_up_popup.raise?.Invoke(level, level_before_claiming);
        else
            STORE_MANAGER.prowler_ready_popup_check_for_pieces(
                claimed.rewards.currencies.Select(currency => currency.symbol).Where(id => id.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal)));
    }
}
