using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

public delegate void MILESTONE_MANAGER_PRICE_MODIFIER_DELEGATE();

public delegate void MILESTONE_MANAGER_EXTRA_OFFER_DELEGATE();

public delegate void MILESTONE_MANAGER_BUY_ENERGY_MULTIPLIER_DELEGATE(int multiplier);

public delegate void MILESTONE_MANAGER_SHOW_BONUS_BREADCRUMB_DELEGATE(bool show_breadcrumb);

/// <remarks>
/// The first rule of a running event can change what rounds cost, what they bring besides the usual prizes, or how much a refill
/// of energy gives. The service does the same when it charges and pays.
/// </remarks>
public partial class MILESTONE_MANAGER
{
    const string EVENT_BONUS_NAME = "EVENT_DOUBLE_XP";
    const string EVENT_HALF_PRICE_NAME = "EVENT_HALF_PRICE";

    static readonly SHARED<int> prowle_cost_divider_now = new(() => 1);

    readonly List<string> active_event_names = [];

    /// <summary>How many times cheaper head-to-heads are.</summary>
    public static int prowle_cost_divider => prowle_cost_divider_now.value;

    /// <summary>The price of head-to-heads has changed.</summary>
    public static readonly SIGNAL<MILESTONE_MANAGER_PRICE_MODIFIER_DELEGATE> milestone_manager_price_modifier_delegate = new() { may_go_unheard = true };

    /// <summary>What head-to-heads give besides the usual prizes has changed.</summary>
    public static readonly SIGNAL<MILESTONE_MANAGER_EXTRA_OFFER_DELEGATE> milestone_manager_extra_offer_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<MILESTONE_MANAGER_BUY_ENERGY_MULTIPLIER_DELEGATE> milestone_manager_buy_energy_multiplier_delegate = new() { may_go_unheard = true };

    /// <summary>Rounds bring more player XP than on other days, or no longer.</summary>
    public static readonly SIGNAL<MILESTONE_MANAGER_SHOW_BONUS_BREADCRUMB_DELEGATE> milestone_manager_show_bonus_breadcrumb_delegate = new() { may_go_unheard = true };

    /// <summary>How many times as much energy a refill gives.</summary>
    public int buy_energy_multiplier { get; private set; } = 1;

    public bool has_xp_bonus { get; private set; }

    /// <summary>The event's own currency, while a head-to-head can give it.</summary>
    public DESCRIBABLE_CURRENCY_CONTENT? milestone_extra_offer_describe_currency_content { get; private set; }

    /// <summary>The most of it that one head-to-head can give.</summary>
    public int milestone_extra_offer_max_amount { get; private set; }

    public List<string> get_active_event_names_list() => active_event_names;

    public static void check_cost_divider(int divider)
    {
        if (divider == prowle_cost_divider)
            return;

        prowle_cost_divider_now.value = divider;
        milestone_manager_price_modifier_delegate.raise?.Invoke();
    }

    public void set_extra_offer(DESCRIBABLE_CURRENCY_CONTENT? currency, int max_amount)
    {
        (milestone_extra_offer_describe_currency_content, milestone_extra_offer_max_amount) = (currency, max_amount);
        milestone_manager_extra_offer_delegate.raise?.Invoke();
    }

    void apply_effects(List<EVENT_VIEW> running)
    {
        var rules = running.Select(view => get_rules(view.allPhases[DEFAULT_PHASE]).FirstOrDefault()).OfType<RULE_AND_VALUE>().ToList();
        do_bonus_breadcrumb(get_factor(MILESTONE_TYPE.CURRENCY_MULTIPLIER, rule => get_currency(rule) == CURRENCIES.PLAYER_XP_ID) > 1);
        check_cost_divider(get_factor(MILESTONE_TYPE.PRICE_MODIFIER, rule => rule.id == PROWLE_STAGE_STORE_ID));
        do_buy_energy_multiplier(get_factor(MILESTONE_TYPE.CURRENCY_MULTIPLIER, rule => get_currency(rule) == CURRENCIES.ENERGY_ID));
        ENGINE.world.MainThread.Forget(check_extra_offer(running));

        // What changes the game has a name of its own, whichever event brings it.
        active_event_names.Clear();
        active_event_names.AddRange(running.Where(view => get_assets(view).is_event).Select(get_data_key_for_event)
            .Concat(has_xp_bonus ? [EVENT_BONUS_NAME] : [])
            .Concat(prowle_cost_divider > 1 ? [EVENT_HALF_PRICE_NAME] : [])
            .Distinct());

        int get_factor(MILESTONE_TYPE type, Func<RULE_JSON, bool> applies) => rules
            .Where(each => each.rule.type == type && applies(each.rule))
            .Select(each => int.TryParse(each.value, out var factor) ? factor : 1)
            .LastOrDefault(1);
    }

    void do_bonus_breadcrumb(bool show)
    {
        has_xp_bonus = show;
        milestone_manager_show_bonus_breadcrumb_delegate.raise?.Invoke(show);
    }

    void do_buy_energy_multiplier(int multiplier)
    {
        if (multiplier == buy_energy_multiplier)
            return;

        buy_energy_multiplier = multiplier;
        milestone_manager_buy_energy_multiplier_delegate.raise?.Invoke(multiplier);
    }

    async Task check_extra_offer(List<EVENT_VIEW> running)
    {
        // One event may offer different amounts, each for prowlers with so many stars.
        var offers = running
            .Where(view => milestones_active_for_player || !event_is_milestone(view.event_view))
            .Select(view => get_rules(view.currentPhase).Select(each => each.rule).Where(is_extra_offer).ToList())
            .FirstOrDefault(rules => rules.Count > 0) ?? [];

        var currency_id = offers is [var offer, ..] ? get_currency(offer) : "";
        var amount = offers.Select(get_highest_extra_offer).DefaultIfEmpty().Max();

        if (currency_id == (milestone_extra_offer_describe_currency_content?.Id ?? "") && amount == milestone_extra_offer_max_amount)
            return;

        var currency = currency_id == "" ? null : await BACKEND.api.Content.Get(currency_id) as DESCRIBABLE_CURRENCY_CONTENT;
        set_extra_offer(currency, amount);
    }

    static bool is_extra_offer(RULE_JSON rule) => rule.type == MILESTONE_TYPE.EXTRA_OFFER && get_currency(rule) != "";

    static int get_highest_extra_offer(RULE_JSON offer)
    {
        var can_offer = PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Any(prowler =>
            prowler.stars >= offer.prowler_min_stars && (offer.prowler_max_stars == GLOBAL.INVALID_INT || prowler.stars <= offer.prowler_max_stars));
        return can_offer ? offer.token_freq.Max(amount_and_frequency => amount_and_frequency[0]) : 0;
    }
}
