using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Starts a round and shows how much energy that takes. Cash builders and final rounds become dearer with each start, until
/// the service forgets how many there were; head-to-heads cost what the player stakes.
/// </summary>
public partial class ENERGY_COST_BUTTON : PURCHASE_LISTING_MICROSERVICE_BUTTON
{
    public const string CASH_BUILDER_CONTENT_ITEM_ID = "items.cash_builder.cash_builder";
    public const string FINAL_PROWLE_CONTENT_ITEM_ID = "items.final_prowle.final_prowle";
    public const string INDIVIDUAL_PROWLE_CHANGE_PROWLERS_CONTENT_ITEM_ID = "items.change_prowlers.change_prowlers";

    const string ENERGY_COST_RESET_EPOCH_KEY = "energy_cost_reset_epoch";
    const string ENERGY_TIMES_BOUGHT_BEFORE_RESET_KEY = "energy_times_bought_before_reset";
    const string PROWLER_ID_KEY = "prowler_id";

    /// <summary>The item in which the service keeps how often the round was started.</summary>
    public ContentRef<ItemContent> unlock_content_ref;

    /// <summary>Gone as long as the round can't be started.</summary>
    public Node? hideable_energy_cost_root;

    /// <summary>Says in its place what is missing.</summary>
    public Node? not_ready_root;

    /// <summary>Says when a round that has become dearer costs its first price again.</summary>
    public Label? relief_label;

    /// <summary>{0}: the first price, {1}: the time until then.</summary>
    public LocalisedText? relief_ls;

    uint unlock_epoch;
    int num_times_bought_before_unlock;

    public delegate void READY_STATE_CHANGED();

    public static readonly SIGNAL<READY_STATE_CHANGED> ready_state_changed = new() { may_go_unheard = true };

    public bool is_ready => game_can_be_started;

    public bool game_can_be_started =>
        unlock_content_ref.Id != FINAL_PROWLE_CONTENT_ITEM_ID || KELVO_UTILITIES.final_prowle_can_be_started();

    /// <summary>Until there is enough for a start; 0 when there is.</summary>
    public int seconds_to_energy => BACKEND_MANAGER.get().seconds_to_energy(cost);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!BACKEND_MANAGER.is_valid)
            return;

        ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_price);
        show_energy_multiplier();
        ready_state_changed.raise?.Invoke();
    }

    protected override void on_backend_inventory_change(InventoryView view)
    {
        base.on_backend_inventory_change(view);

        var item = view.Items.GetValueOrDefault(unlock_content_ref.Id)?.FirstOrDefault();
        GLOBAL.ASSERT_MESSAGE(item != null, $"unlock content item not found for listing ref:{listing_ref}");

        if (item != null && unlock_content_ref.Id != INDIVIDUAL_PROWLE_CHANGE_PROWLERS_CONTENT_ITEM_ID)
            read_number_of_starts(item);

        hideable_energy_cost_root?.SetActive(game_can_be_started);
        not_ready_root?.SetActive(!game_can_be_started);
        update_price();
    }

    protected override long get_full_price() => get_price_after(get_num_starts());

    long get_price_after(int num_starts) => unlock_content_ref.Id switch
    {
        CASH_BUILDER_CONTENT_ITEM_ID => BACKEND_MANAGER.get().get_cash_builder_energy_cost(num_starts, base_cost),
        FINAL_PROWLE_CONTENT_ITEM_ID when KELVO_CHEAT_MANAGER.active is { test_final_prowle: true } => 0,
        FINAL_PROWLE_CONTENT_ITEM_ID => BACKEND_MANAGER.get().get_final_prowle_energy_cost(num_starts, base_cost),
        _ => base.get_full_price(),
    };

    void update_price()
    {
        update_known_price();
        leave_stake_that_is_too_high();

        if (relief_label == null || relief_ls == null)
            return;

        var first_price = get_price_after(num_starts: 0);
        relief_ls.Arguments = [CURRENCIES.get_currency_picture(CURRENCIES.ENERGY_ID) + first_price, UTILITIES.get_friendly_time_left_label(unlock_epoch - BASE_UTILITIES.get_current_epoch())];
        relief_label.Text = relief_ls.Text;
        UTILITIES.set_object_visible(relief_label, game_can_be_started && get_full_price() > first_price);
    }

    void read_number_of_starts(InventoryItem item)
    {
        unlock_epoch = KELVO_UTILITIES.get_uint_from_property(item, ENERGY_COST_RESET_EPOCH_KEY, 0);
        num_times_bought_before_unlock = KELVO_UTILITIES.get_int_from_property(item, ENERGY_TIMES_BOUGHT_BEFORE_RESET_KEY, 0);

        if (unlock_content_ref.Id == CASH_BUILDER_CONTENT_ITEM_ID)
        {
            REMINDER_MANAGER.cash_builder_unlock_epoch.value = unlock_epoch;
        }
        else
        {
            REMINDER_MANAGER.final_prowle_unlock_epoch.value = unlock_epoch;
            REMINDER_MANAGER.final_prowle_prowler_id.value = item.Properties.GetValueOrDefault(PROWLER_ID_KEY, "");
        }
    }

    // The service forgets them at the same moment, but tells so only when something else happens.
    int get_num_starts() => BASE_UTILITIES.get_current_epoch() < unlock_epoch ? num_times_bought_before_unlock : 0;
}
