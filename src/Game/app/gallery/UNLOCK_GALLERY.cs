/*
 * Drives two time-or-gold buttons against a gold count that lives only in this component.
 * OnStarted first connects the popup to the skip signal, then fills both buttons and the label.
 * Pressing the final round's button either locks it for another wait or goes through ask, whose
 * callbacks change the gold and may lock the button again with no wait. OnStep raises the shared
 * one-second signal while the gallery runs.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A final round that opens by itself, or at once for gold, and a cash builder that always costs some. The gold is the gallery's own.</summary>
public class UNLOCK_GALLERY : Component
{
    const int GOLD = 250;
    const int PRICE = 50;
    const int MOST_PURCHASES = 3;
    const int SECONDS_TO_WAIT = 90;

    public UNLOCK_TIME_COST_BUTTON cash_builder = null!;
    public UNLOCK_TIME_COST_BUTTON final_prowle = null!;
    public SKIP_WITH_GOLD_POPUP popup = null!;
    public Label gold_label = null!;

    static readonly ListingContent listing = new() { price = new() { symbol = CURRENCIES.GOLD_ID, amount = PRICE } };

    int gold = GOLD;
    int purchases_remaining = MOST_PURCHASES;
    float second = GLOBAL.ONE_SECOND;

    /// <summary>Once it has been played, it has to be waited for again.</summary>
    public void final_prowle_pressed()
    {
        if (final_prowle.is_ready)
            lock_final_prowle(SECONDS_TO_WAIT);
        else
            ask();
    }

    protected override void OnStarted()
    {
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_skip_with_gold_popup.listen(this, popup.show_popup);
        cash_builder.show(listing, get_view(cash_builder, int.MaxValue, cost_multiplier: 1));
        lock_final_prowle(SECONDS_TO_WAIT);
        show_gold();
    }

    protected override void OnStep()
    {
        if (!UTILITIES.timer_done(ref second))
            return;

        second = GLOBAL.ONE_SECOND;
        ONE_SECOND_TIMER.one_second_timer_triggered.raise?.Invoke();
    }

    /// <summary>
    /// The epoch and the multiplier travel as text, because an item's properties are strings. The
    /// item is filed under the button's own content id, so each button needs its own view.
    /// </summary>
    static InventoryView get_view(UNLOCK_TIME_COST_BUTTON button, long unlock_epoch, int cost_multiplier) => new()
    {
        Currencies = new Dictionary<string, long> { [CURRENCIES.JACKPOT_ID] = 1, [CURRENCIES.HEADSTARTS_ID] = 1 },
        Items = new Dictionary<string, IReadOnlyList<InventoryItem>>
        {
            [button.unlock_content_ref.Id] =
            [
                new(0, 0, new Dictionary<string, string>
                {
                    [UNLOCK_TIME_COST_BUTTON.UNLOCK_EPOCH_KEY] = $"{unlock_epoch}",
                    [UNLOCK_TIME_COST_BUTTON.COST_MULTIPLIER_KEY] = $"{cost_multiplier}",
                }),
            ],
        },
    };

    /// <summary>
    /// With 0 seconds the epoch is the present one, which is how a paid skip ends the wait.
    /// </summary>
    void lock_final_prowle(int seconds) =>
        final_prowle.show(listing, get_view(final_prowle, UTILITIES.get_real_world_epoch() + seconds, cost_multiplier: 2));

    void ask()
    {
        // The 2 matches the cost_multiplier in lock_final_prowle; change both together. Two skips
        // take 250 gold to 150 and then 50, so the third is unaffordable although
        // purchases_remaining is still 1.
        const int Price = 2 * PRICE;
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_skip_with_gold_popup.raise?.Invoke(
            new("Can’t wait?", $"It opens by itself in {final_prowle.time_left}.", $"<sprite=0> {Price}", purchases_remaining, gold >= Price),
            ok_callback: () =>
            {
                gold -= Price;
                purchases_remaining--;
                show_gold();
                lock_final_prowle(seconds: 0);
            },
            cancel_callback: null,
            unaffordable_callback: () =>
            {
                // This only adds gold, here 50 + 250 = 300. The round stays locked until the
                // button is pressed again and the skip accepted.
                gold += GOLD;
                show_gold();
            });
    }

    void show_gold() => gold_label.Text = UTILITIES.to_string(gold);
}
