using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Starts a round that opens by itself after a while, and costs something before. The service says when, and how much. In
/// this game rounds cost energy at any time, so the button stands in the gallery only.
/// </summary>
public class UNLOCK_TIME_COST_BUTTON : PURCHASE_LISTING_MICROSERVICE_BUTTON
{
    public const string UNLOCK_EPOCH_KEY = "unlock_epoch";
    public const string COST_MULTIPLIER_KEY = "cost_multiplier";

    const int SECONDS_FOR_THE_IMPATIENT = 10;

    /// <summary>The item in which the service keeps when the round opens.</summary>
    public ContentRef<ItemContent> unlock_content_ref;
    public Label time_label = null!;

    /// <summary>The time and the price, as long as they count.</summary>
    public Node time_cost_go = null!;
    public Node ready_go = null!;

    readonly UNLOCK_TIMER timer = new();

    public static readonly SIGNAL<ENERGY_COST_BUTTON.READY_STATE_CHANGED> ready_state_changed = new() { may_go_unheard = true };

    public bool is_ready => ready_go.ActiveSelf;

    /// <summary>A final round needs something to play for.</summary>
    public bool game_can_be_started { get; private set; }

    public string time_left => UTILITIES.get_friendly_time_left_label(timer.get_seconds_to_unlock());

    /// <summary>For a place that has a listing and an inventory of its own.</summary>
    public void show(ListingContent listing, InventoryView view)
    {
        listing_content = listing;
        read_unlock(view);
    }

    [Cheat(hide_on_press: true)]
    public void set_time_left() => timer.force_set_epoch_to_unlock(UTILITIES.get_real_world_epoch() + SECONDS_FOR_THE_IMPATIENT);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ready_go.SetActive(false);
        time_cost_go.SetActive(false);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_deadline);
        ready_state_changed.raise?.Invoke();
    }

    protected override void on_backend_inventory_change(InventoryView view)
    {
        base.on_backend_inventory_change(view);
        read_unlock(view);
    }

    protected override long get_full_price() => timer.has_timed_out ? 0 : base.get_full_price();

    void read_unlock(InventoryView view)
    {
        var item = view.Items.GetValueOrDefault(unlock_content_ref.Id)?.FirstOrDefault(is_complete);
        GLOBAL.ASSERT_MESSAGE(item != null, $"unlock content item not found for listing ref:{listing_ref}");

        if (item == null)
            return;

        cost_multiplier = KELVO_UTILITIES.get_int_from_property(item, COST_MULTIPLIER_KEY, 1);

        if (unlock_content_ref.Id == ENERGY_COST_BUTTON.FINAL_PROWLE_CONTENT_ITEM_ID)
        {
            timer.force_set_epoch_to_unlock(KELVO_UTILITIES.get_uint_from_property(item, UNLOCK_EPOCH_KEY, 0));
            game_can_be_started = has(view, CURRENCIES.JACKPOT_ID) && has(view, CURRENCIES.HEADSTARTS_ID);
        }
        else
        {
            // No waiting opens a cash builder.
            timer.reset();
            game_can_be_started = true;
        }

        update_deadline();
    }

    static bool is_complete(InventoryItem item) =>
        KELVO_UTILITIES.get_value_from_item_key(item, UNLOCK_EPOCH_KEY, out uint _)
        && KELVO_UTILITIES.get_value_from_item_key(item, COST_MULTIPLIER_KEY, out int _);

    static bool has(InventoryView view, string currency) => view.Currencies.GetValueOrDefault(currency) > 0;

    void update_deadline()
    {
        var was_ready = is_ready;
        ready_go.SetActive(game_can_be_started && timer.has_timed_out);
        time_cost_go.SetActive(game_can_be_started && !timer.has_timed_out);
        time_label.Text = timer.has_valid_epoch_to_unlock ? time_left : "";
        update_known_price();

        if (is_ready != was_ready)
            ready_state_changed.raise?.Invoke();
    }
}
