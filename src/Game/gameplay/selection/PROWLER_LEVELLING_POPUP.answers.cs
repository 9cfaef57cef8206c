/*
 * Takes the player's answer to the offer. Closing and going back pass through leave, which locks
 * the buttons, hides the popup and then runs the way given. Levelling up locks them too, but hides
 * the popup only once levels.buy() has returned true.
 */
namespace Kelvo.Game;

/// <remarks>Until the service has answered, the round doesn't go on: what is paid for must count in it.</remarks>
public partial class PROWLER_LEVELLING_POPUP
{
    public BASE_BUTTON levelup_button = null!;
    public BASE_BUTTON close_button = null!;
    public BASE_BUTTON back_button = null!;

    /// <summary>The player is still thinking about it.</summary>
    public bool is_waiting_for_answer => is_in_front && back_button.Interactable;

    public void levelup_button_pressed()
    {
        if (!levels.is_affordable)
        {
            levels.offer_more(on_done: show_cost);
            return;
        }

        allow_answers(false);
        World.MainThread.Forget(levelup_prowler());
    }

    public void close_button_pressed() => leave(() => prowler_levelling_popup_close_delegate.raise?.Invoke());

    public void back_button_pressed() => leave(choose_again);

    void leave(Action way)
    {
        // One button stands for all three here, since allow_answers sets them together. A second
        // press, or one during a purchase, ends here.
        if (!back_button.Interactable)
            return;

        allow_answers(false);
        hide();
        way();
    }

    void allow_answers(bool allowed) => back_button.Interactable = close_button.Interactable = levelup_button.Interactable = allowed;

    async Task levelup_prowler()
    {
        var is_levelled_up = false;

        try
        {
            is_levelled_up = await levels.buy();
        }
        finally
        {
            // This also runs when buy throws, so the player can answer again.
            if (!is_levelled_up)
                allow_answers(true);
        }

        if (!is_levelled_up)
            return;

        hide();
        prowler_levelling_popup_level_up_delegate.raise?.Invoke(levels.prowler, levels.old_level, current_offer, new_offer);
    }
}
