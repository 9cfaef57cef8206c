namespace Kelvo.Game;

/// <summary>
/// The wallet has a reward before the player has seen it. So whoever shows it holds the old amount back, and lets it go when
/// the reward lands. All counters follow, and none of them knows who pays.
/// </summary>
public static class HELD_BACK
{
    static readonly SHARED<Dictionary<string, long>> amounts = new(() => []);

    public delegate void OVERRIDE_AUTO_UPDATE_DELEGATE(long value_to_display);

    public delegate void ALLOW_AUTO_UPDATE_DELEGATE();

    /// <summary>Counters jump to the first amount that is held, and count to any other.</summary>
    public static void hold(string currency_id, long value_to_display) => amounts.value[currency_id] = value_to_display;

    /// <summary>Counters count to what the player has.</summary>
    public static void let_go(string currency_id) => amounts.value.Remove(currency_id);

    /// <summary>For a screen that closes: whatever was still on its way has arrived.</summary>
    public static void let_go_of_all() => amounts.value.Clear();

    public static bool is_held(string currency_id) => amounts.value.ContainsKey(currency_id);

    /// <summary>What the player is to see; nothing while that is not known.</summary>
    public static long? get_amount_to_show(string currency_id)
    {
        if (amounts.value.TryGetValue(currency_id, out var held))
            return held;

        return BACKEND_MANAGER.is_valid && BACKEND_MANAGER.get().inventory_view?.Currencies.TryGetValue(currency_id, out var owned) == true ? owned : null;
    }
}
