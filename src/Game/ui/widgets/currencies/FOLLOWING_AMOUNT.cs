namespace Kelvo.Game;

/// <summary>An amount on the screen that runs after the real one and reaches it within a second.</summary>
sealed class FOLLOWING_AMOUNT
{
    const float time_max = 1;
    const int NUM_DIGITS_IN_10K = 5;

    long new_amount = GLOBAL.INVALID_LONG;
    float time;
    bool is_held_back;

    /// <summary>What is seen now; <see cref="GLOBAL.INVALID_LONG"/> while that is nothing.</summary>
    public long shown_amount { get; private set; } = GLOBAL.INVALID_LONG;

    public bool has_arrived => shown_amount == new_amount;

    public bool is_rising => shown_amount != GLOBAL.INVALID_LONG && shown_amount < new_amount;

    /// <summary>All digits up to 99,999, the short form from there on.</summary>
    public static string get_number_text(long amount) => UTILITIES.to_string(amount) is { Length: <= NUM_DIGITS_IN_10K } digits
        ? UTILITIES.get_number_string_with_delimiter(digits, GLOBAL.COMMA_STRING, GLOBAL.DOT_STRING)
        : UTILITIES.get_divided_amount_with_commas_and_suffix(amount, decimal_places: 2);

    /// <summary>Runs after what the player is to see of a currency. To be called when the wallet has changed.</summary>
    public void set_target(string currency_id)
    {
        // Nobody is to see a reward being taken away before it is given.
        var (was_held_back, amount) = (is_held_back, WALLET.get_amount_to_show(currency_id));
        is_held_back = WALLET.is_held_back(currency_id);

        if (is_held_back && !was_held_back && amount != new_amount)
            forget();

        if (amount != null)
            set_target(amount.Value);
    }

    public void set_target(long amount)
    {
        if (amount != new_amount)
            (new_amount, time) = (amount, 0);
    }

    public void show_at_once(long amount) => shown_amount = amount;

    public void stay_at(long amount)
    {
        set_target(amount);
        show_at_once(amount);
    }

    /// <summary>The next amount appears at once.</summary>
    public void forget() => shown_amount = GLOBAL.INVALID_LONG;

    /// <returns>Whether another amount has to be written.</returns>
    public bool follow(float seconds, bool animate = true)
    {
        if (has_arrived)
            return false;

        time += seconds;
        var is_due = !animate || time >= time_max || shown_amount == GLOBAL.INVALID_LONG || new_amount == GLOBAL.INVALID_LONG;
        var amount = is_due ? new_amount : UTILITIES.interpolate(shown_amount, new_amount, time);
        var has_changed = amount != shown_amount;
        shown_amount = amount;
        return has_changed;
    }
}
