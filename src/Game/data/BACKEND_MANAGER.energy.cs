namespace Kelvo.Game;

/// <remarks>Energy comes back with time. The backend tells the amount at some moment, and the game counts on from there.</remarks>
public partial class BACKEND_MANAGER
{
    const int LAST_MULTIPLIER_INDEX_BEFORE_TUTORIAL = 2;

    long cached_energy_currency;
    uint cached_energy_epoch;
    long last_estimated_energy_currency;
    bool has_energy_of_backend;

    // All from content; 0 or empty until it is loaded.
    int recharge_rate;
    int recharge_cap;
    int[] cash_builder_energy_costs = [];
    int[] final_prowle_energy_costs = [];
    int[] individual_prowle_energy_multipliers = [];
    int max_energy_allowed_factor;
    int min_index_for_max_energy_allowed;

    /// <summary>What gives the player energy next. Whoever has the backend give some says so before.</summary>
    public static readonly SHARED<string> energy_analytics_source = new(() => "");

    /// <summary>How often energy can be bought, and had for watching adverts, until its price is reset.</summary>
    public int max_buy_refills { get; private set; }
    public int max_ad_refills { get; private set; }

    public int get_energy_currency_cap() => recharge_cap;

    public long get_estimated_energy() =>
        cached_energy_currency
        + CURRENCIES.get_energy_gained_by_time(recharge_rate, recharge_cap, cached_energy_currency, get_seconds_since_energy_update());

    public int seconds_to_next_energy_recharge() =>
        recharge_rate < 1 ? 0 : (int)(recharge_rate - get_seconds_since_energy_update() % recharge_rate);

    /// <summary>0 when there is as much already.</summary>
    public int seconds_to_energy(long amount)
    {
        var missing = amount - get_estimated_energy();
        return missing < 1 ? 0 : seconds_to_next_energy_recharge() + (int)(missing - 1) * recharge_rate;
    }

    // The backend's clock may be ahead of this one.
    static uint get_seconds_since(uint epoch) => (uint)Math.Max(0, (long)BASE_UTILITIES.get_current_epoch() - epoch);

    uint get_seconds_since_energy_update() => get_seconds_since(cached_energy_epoch);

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

        if (await find_content<RECHARGE_CONTENT>(manifest, id => id == CURRENCIES.ENERGY_ID) is { } energy)
        {
            recharge_rate = energy.recharge_rate;
            recharge_cap = energy.recharge_cap;
            max_buy_refills = energy.max_currency_refills;
            max_ad_refills = energy.max_rewarded_ads_refills;
        }

        if (await find_content<CASH_BUILDER_CONTENT>(manifest, CASH_BUILDER_CONTENT.is_cash_builder_content) is { } cash_builder)
            cash_builder_energy_costs = cash_builder.energy_costs;

        if (await find_content<RESULTS_CONTENT>(manifest, RESULTS_CONTENT.is_results_content) is { } results)
        {
            individual_prowle_energy_multipliers = results.energy_multipliers;
            max_energy_allowed_factor = results.max_energy_allowed_factor;
            min_index_for_max_energy_allowed = results.min_index_for_max_energy_allowed;
        }

        if (await find_content<FINAL_PROWLE_CONTENT>(manifest, FINAL_PROWLE_CONTENT.is_final_prowle_content) is { } final_prowle)
            final_prowle_energy_costs = final_prowle.energy_costs;
    }

    // There must be one of each kind, whatever its name.
    static async Task<T?> find_content<T>(IReadOnlyList<ContentEntry> manifest, Func<string, bool> is_wanted) where T : ContentObject
    {
        var found = await BACKEND.api.Content.Get(manifest.Select(entry => entry.Id).Where(is_wanted));
        GLOBAL.ASSERT_MESSAGE(found.Count == 1, $"There are {found.Count} contents of the kind {typeof(T).Name} instead of one");
        return found.Count == 1 ? (T)found[0] : null;
    }

    public long get_cash_builder_energy_cost(int times_bought_before, long default_cost) =>
        get_energy_cost(cash_builder_energy_costs, times_bought_before, default_cost);

    public long get_final_prowle_energy_cost(int times_bought_before, long default_cost) =>
        get_energy_cost(final_prowle_energy_costs, times_bought_before, default_cost);

    // The last price stays.
    static long get_energy_cost(int[] costs, int times_bought_before, long default_cost) =>
        times_bought_before == 0 || costs.Length == 0 ? default_cost : costs[Math.Min(times_bought_before, costs.Length - 1)];

    public int get_current_individual_prowle_energy_multiplier_index(int current_multiplier) =>
        Math.Max(0, Array.IndexOf(individual_prowle_energy_multipliers, current_multiplier));

    /// <summary>The stake that follows when the player changes it: back to the first one after the last that is open.</summary>
    public int get_next_individual_prowle_energy_multiplier(int current_multiplier)
    {
        var multipliers = individual_prowle_energy_multipliers;
        if (multipliers.Length == 0)
            return current_multiplier;

        var index = (get_current_individual_prowle_energy_multiplier_index(current_multiplier) + 1) % multipliers.Length;

        var is_too_high = index >= min_index_for_max_energy_allowed
            && get_estimated_energy() < (long)max_energy_allowed_factor * multipliers[index];
        var comes_later = index > LAST_MULTIPLIER_INDEX_BEFORE_TUTORIAL
            && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);

        return multipliers[is_too_high || comes_later ? 0 : index];
    }

    public bool is_max_allowed_energy_multiplier(int multiplier) => get_next_individual_prowle_energy_multiplier(multiplier) == 1;
}
