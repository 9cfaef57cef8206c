namespace Kelvo.Game;

/// <remarks>Energy comes back with time. The backend tells the amount at some moment, and the game counts on from there.</remarks>
public partial class BACKEND_MANAGER
{
    const int LAST_MULTIPLIER_INDEX_BEFORE_TUTORIAL = 2;

    long cached_energy_currency;
    uint cached_energy_epoch;
    long last_estimated_energy_currency;
    bool has_energy_of_backend;

    // Empty until they are loaded.
    RECHARGE_CONTENT recharge = new();
    CASH_BUILDER_CONTENT cash_builder = new();
    RESULTS_CONTENT individual_prowle = new();
    FINAL_PROWLE_CONTENT final_prowle = new();

    /// <summary>What gives the player energy next. Whoever has the backend give some says so before.</summary>
    public static readonly SHARED<string> energy_analytics_source = new(() => "");

    /// <summary>How often energy can be bought, and had for watching adverts, until its price is reset.</summary>
    public int max_buy_refills => recharge.max_currency_refills;
    public int max_ad_refills => recharge.max_rewarded_ads_refills;

    public int get_energy_currency_cap() => recharge.recharge_cap;

    public long get_estimated_energy() =>
        cached_energy_currency
        + CURRENCIES.get_energy_gained_by_time(recharge.recharge_rate, recharge.recharge_cap, cached_energy_currency, get_seconds_since_energy_update());

    public int seconds_to_next_energy_recharge() =>
        recharge.recharge_rate < 1 ? 0 : (int)(recharge.recharge_rate - get_seconds_since_energy_update() % recharge.recharge_rate);

    /// <summary>0 when there is as much already.</summary>
    public int seconds_to_energy(long amount)
    {
        var missing = amount - get_estimated_energy();
        return missing < 1 ? 0 : seconds_to_next_energy_recharge() + (int)(missing - 1) * recharge.recharge_rate;
    }

    // The backend's clock may be ahead of this one.
    uint get_seconds_since_energy_update() => (uint)Math.Max(0, (long)BASE_UTILITIES.get_current_epoch() - cached_energy_epoch);

    void take_energy(InventoryView view)
    {
        if (!view.Currencies.TryGetValue(CURRENCIES.ENERGY_ID, out var amount))
            return;

        var properties = view.CurrencyProperties.GetValueOrDefault(CURRENCIES.ENERGY_ID) ?? [];
        var epoch = KELVO_UTILITIES.get_uint_from_currency_property(properties, RECHARGE_CONTENT.LAST_UPDATED_EPOCH_KEY, default_value: 0);

        if (has_energy_of_backend)
            log_energy_gained(amount, epoch);

        (cached_energy_currency, cached_energy_epoch) = (amount, epoch);
        last_estimated_energy_currency = get_estimated_energy();
        has_energy_of_backend = true;
    }

    void log_energy_gained(long amount, uint epoch)
    {
        var given = energy_analytics_source.value == "" ? 0 : Math.Max(0, amount - last_estimated_energy_currency);
        if (given > 0)
        {
            ANALYTICS_MANAGER.log_energy_gained_event(energy_analytics_source.value, given);
            energy_analytics_source.value = ANALYTICS_MANAGER.ENERGY_SOURCE_UNKNOWN;
        }

        var come_back = amount - cached_energy_currency - given;
        if (come_back > 0 && cached_energy_epoch != 0 && cached_energy_epoch < epoch)
            ANALYTICS_MANAGER.log_energy_gained_event(ANALYTICS_MANAGER.ENERGY_SOURCE_TIMED, come_back);
    }

    /// <summary>Another player's energy is no gain.</summary>
    void forget_energy() => has_energy_of_backend = false;

    void one_second_timer_triggered()
    {
        var energy = get_estimated_energy();
        if (energy == last_estimated_energy_currency)
            return;

        last_estimated_energy_currency = energy;
        send_manual_inventory_update();
    }

    async Task init_energy()
    {
        var manifest = await BACKEND.api.Content.GetManifest();

        recharge = await find_content<RECHARGE_CONTENT>(manifest, id => id == CURRENCIES.ENERGY_ID) ?? recharge;
        cash_builder = await find_content<CASH_BUILDER_CONTENT>(manifest, CASH_BUILDER_CONTENT.is_cash_builder_content) ?? cash_builder;
        individual_prowle = await find_content<RESULTS_CONTENT>(manifest, RESULTS_CONTENT.is_results_content) ?? individual_prowle;
        final_prowle = await find_content<FINAL_PROWLE_CONTENT>(manifest, FINAL_PROWLE_CONTENT.is_final_prowle_content) ?? final_prowle;
    }

    // There must be one of each kind, whatever its name.
    static async Task<T?> find_content<T>(IReadOnlyList<ContentEntry> manifest, Func<string, bool> is_wanted) where T : ContentObject
    {
        var found = await BACKEND.api.Content.Get(manifest.Select(entry => entry.Id).Where(is_wanted));
        GLOBAL.ASSERT_MESSAGE(found.Count == 1, $"There are {found.Count} contents of the kind {typeof(T).Name} instead of one");
        return found.Count == 1 ? (T)found[0] : null;
    }

    public long get_cash_builder_energy_cost(int times_bought_before, long default_cost) =>
        CURRENCIES.get_energy_cost(default_cost, cash_builder.energy_costs, times_bought_before);

    public long get_final_prowle_energy_cost(int times_bought_before, long default_cost) =>
        CURRENCIES.get_energy_cost(default_cost, final_prowle.energy_costs, times_bought_before);

    public int get_current_individual_prowle_energy_multiplier_index(int current_multiplier) =>
        Math.Max(0, Array.IndexOf(individual_prowle.energy_multipliers, current_multiplier));

    /// <summary>The stake that follows when the player changes it: back to the first one after the last that is open.</summary>
    public int get_next_individual_prowle_energy_multiplier(int current_multiplier)
    {
        var multipliers = individual_prowle.energy_multipliers;
        if (multipliers.Length == 0)
            return current_multiplier;

        var index = (get_current_individual_prowle_energy_multiplier_index(current_multiplier) + 1) % multipliers.Length;
        var is_too_high = !individual_prowle.may_stake(multipliers[index], get_estimated_energy());
        var comes_later = index > LAST_MULTIPLIER_INDEX_BEFORE_TUTORIAL
            && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);

        return multipliers[is_too_high || comes_later ? 0 : index];
    }

    /// <summary>The stake that was chosen, or the first one when the energy for it has been spent since.</summary>
    public int get_allowed_individual_prowle_energy_multiplier(int multiplier) =>
        individual_prowle.may_stake(multiplier, get_estimated_energy()) ? multiplier : 1;

    public bool is_max_allowed_energy_multiplier(int multiplier) => get_next_individual_prowle_energy_multiplier(multiplier) == 1;
}
