namespace Kelvo.Game;

/// <remarks>The way from a press to its outcome. Each press ends in one of the callbacks.</remarks>
public partial class PURCHASE_LISTING_BUTTON
{
    const double DOUBLE_PRESS_SECONDS = 0.4;
    const int UNAFFORDABLE_RESET_BUTTON_DELAY_IN_MS = 500;

    /// <summary>The owner switches the button on and off itself.</summary>
    public bool dont_change_enabled;

    protected Action? purchase_started_callback;
    protected Action? succeeded_callback;
    protected Action? unaffordable_callback;
    protected Action? failed_callback;

    /// <summary>Who presses twice wants one thing, however fast the first one comes.</summary>
    double next_purchase_time;
    double last_press_time;

    public delegate void PURCHASE_LISTING_BUTTON_CONFIRM_DELEGATE(
        ContentRef<ListingContent> listing, ContentRef<CurrencyContent> currency, long cost, Action onConfirm, Action onCancel);

    /// <summary>The player has too little; whoever listens offers more.</summary>
    public static readonly SIGNAL<SHOP_MORE_POPUP.SHOW_POPUP_DELEGATE> show_shop_more_popup = new();

    /// <summary>Lets the owner ask the player before anything is paid.</summary>
    public PURCHASE_LISTING_BUTTON_CONFIRM_DELEGATE? confirm_purchase { get; set; }

    /// <summary>Lets the owner keep the button off, whatever else would switch it on.</summary>
    public Func<bool>? may_be_pressed { get; set; }

    /// <summary>Between a press and what has come of it no other press counts, and nobody else switches the button on.</summary>
    bool is_press_in_progress;

    public void init_callbacks(Action? succeeded, Action? unaffordable, Action? failed, Action? purchase_started)
    {
        succeeded_callback = succeeded;
        unaffordable_callback = unaffordable;
        failed_callback = failed;
        purchase_started_callback = purchase_started;
    }

    public void init_callbacks(
        Action? succeeded,
        Action? unaffordable,
        Action? failed,
        Action? gold_purchase_thank_you_closed = null,
        bool dont_change_enabled = false)
    {
        init_callbacks(succeeded, unaffordable, failed, purchase_started: null);
        gold_purchase_thank_you_closed_callback = gold_purchase_thank_you_closed;
        this.dont_change_enabled = dont_change_enabled;
    }

    /// <summary>A press that was meant for what lay there before buys nothing.</summary>
    public void wait_until_seen(double seconds) => next_purchase_time = World.Clock.Seconds + seconds;

    public void clear_callbacks() => succeeded_callback = unaffordable_callback = failed_callback = null;

    public void set_button_enabled(bool enabled)
    {
        if (!enabled || !is_press_in_progress)
            switch_button(enabled);
    }

    public void purchase_button_pressed()
    {
        if (get_gold_confirmation() is { } question)
            show_or_hide_popup.raise?.Invoke(question);
        else
            start_purchase();
    }

    /// <summary>What a press does, up to the outcome or to the popup that leads on.</summary>
    protected virtual async Task handle_purchase_button_pressed()
    {
        allow_press(false);

        if (!await is_purchase_confirmed())
            end_press(failed_callback);
        else if (player_currency < cost)
            await offer_more(show_shop_more_popup.raise, failed_callback);
        else
            await process_payment();
    }

    /// <summary>Switches the button, unless its owner does that.</summary>
    protected virtual void allow_press(bool allowed)
    {
        if (!dont_change_enabled)
            switch_button(allowed);
    }

    /// <summary>Ends a press that led to nothing.</summary>
    protected void end_press(Action? callback)
    {
        is_press_in_progress = false;
        allow_press(true);
        callback?.Invoke();
    }

    /// <param name="show_popup">Without it the owner is told, after a moment in which the player sees the press.</param>
    protected async Task offer_more(SHOP_MORE_POPUP.SHOW_POPUP_DELEGATE? show_popup, Action? on_done)
    {
        if (show_popup != null)
        {
            show_popup(new(currency_ref), listing_ref.Id, cost - player_currency, () => end_press(on_done));
            return;
        }

        await World.Clock.Delay(UNAFFORDABLE_RESET_BUTTON_DELAY_IN_MS);
        end_press(unaffordable_callback);
    }

    void switch_button(bool enabled)
    {
        if (button == null || (enabled && may_be_pressed?.Invoke() == false))
            return;

        if (enabled && !button.Interactable)
            button.reset_anim_state();

        button.Interactable = enabled;
    }

    void start_purchase()
    {
        if (!is_press_in_progress && World.Clock.Seconds >= next_purchase_time)
            World.MainThread.Forget(purchase());
    }

    async Task purchase()
    {
        is_press_in_progress = true;
        last_press_time = World.Clock.Seconds;

        try
        {
            await handle_purchase_button_pressed();
        }
        catch
        {
            end_press(failed_callback);
            throw;
        }
        finally
        {
            is_press_in_progress = false;
        }
    }

    /// <summary>Also when its owner has nothing to ask.</summary>
    protected Task<bool> is_purchase_confirmed()
    {
        if (confirm_purchase == null)
            return Task.FromResult(true);

        var answer = new TaskCompletionSource<bool>();
        confirm_purchase(listing_ref, new(currency_ref), cost, () => answer.TrySetResult(true), () => answer.TrySetResult(false));
        return answer.Task;
    }
}
