namespace Kelvo.Game;

public delegate void MILESTONE_MANAGER_PRICE_MODIFIER_DELEGATE();

public delegate void MILESTONE_MANAGER_EXTRA_OFFER_DELEGATE();

public delegate void MILESTONE_MANAGER_BUY_ENERGY_MULTIPLIER_DELEGATE(int multiplier);

/// <summary>The live events, and what they change for the rest of the game as long as they run.</summary>
public partial class MILESTONE_MANAGER
{
    static readonly SHARED<MILESTONE_MANAGER> instance = new(() => new());

    readonly List<string> active_event_names = [];

    /// <summary>How many times cheaper head-to-heads are.</summary>
    public static int prowle_cost_divider => prowle_cost_divider_now.value;
    static readonly SHARED<int> prowle_cost_divider_now = new(() => 1);

    /// <summary>The price of head-to-heads has changed.</summary>
    public static readonly SIGNAL<MILESTONE_MANAGER_PRICE_MODIFIER_DELEGATE> milestone_manager_price_modifier_delegate = new() { may_go_unheard = true };

    /// <summary>What head-to-heads give besides the usual prizes has changed.</summary>
    public static readonly SIGNAL<MILESTONE_MANAGER_EXTRA_OFFER_DELEGATE> milestone_manager_extra_offer_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<MILESTONE_MANAGER_BUY_ENERGY_MULTIPLIER_DELEGATE> milestone_manager_buy_energy_multiplier_delegate = new() { may_go_unheard = true };

    /// <summary>How many times as much energy a refill gives.</summary>
    public int buy_energy_multiplier { get; private set; } = 1;

    /// <summary>The event's own currency, while a head-to-head can give it.</summary>
    public DESCRIBABLE_CURRENCY_CONTENT? milestone_extra_offer_describe_currency_content { get; private set; }

    /// <summary>The most of it that one head-to-head can give.</summary>
    public int milestone_extra_offer_max_amount { get; private set; }

    public static MILESTONE_MANAGER get() => instance.value;

    public static void check_cost_divider(int divider)
    {
        if (divider == prowle_cost_divider)
            return;

        prowle_cost_divider_now.value = divider;
        milestone_manager_price_modifier_delegate.raise?.Invoke();
    }

    public void do_buy_energy_multiplier(int multiplier)
    {
        if (multiplier == buy_energy_multiplier)
            return;

        buy_energy_multiplier = multiplier;
        milestone_manager_buy_energy_multiplier_delegate.raise?.Invoke(multiplier);
    }

    public void set_extra_offer(DESCRIBABLE_CURRENCY_CONTENT? currency, int max_amount)
    {
        (milestone_extra_offer_describe_currency_content, milestone_extra_offer_max_amount) = (currency, max_amount);
        milestone_manager_extra_offer_delegate.raise?.Invoke();
    }

    public List<string> get_active_event_names_list() => active_event_names;
}
