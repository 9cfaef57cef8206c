namespace Kelvo.Game;

/// <summary>An amount on the screen that runs after the real one and reaches it within a second.</summary>
sealed class FOLLOWING_AMOUNT
{
    const float time_max = 1;
    const int NUM_DIGITS_IN_10K = 5;

    long real_amount = GLOBAL.INVALID_LONG;
    long held_back;
    float time;

    /// <summary>What is seen now; <see cref="GLOBAL.INVALID_LONG"/> while that is nothing.</summary>
    public long shown_amount { get; private set; } = GLOBAL.INVALID_LONG;

    public bool has_arrived => shown_amount == new_amount;

    long new_amount => real_amount == GLOBAL.INVALID_LONG ? real_amount : real_amount - held_back;

    /// <summary>All digits up to 99,999, the short form from there on.</summary>
    public static string get_number_text(long amount) => UTILITIES.to_string(amount) is { Length: <= NUM_DIGITS_IN_10K } digits
        ? UTILITIES.get_number_string_with_delimiter(digits, GLOBAL.COMMA_STRING, GLOBAL.DOT_STRING)
        : UTILITIES.get_divided_amount_with_commas_and_suffix(amount, decimal_places: 2);

    public void set_target(long amount)
    {
        real_amount = amount;
        restart();
    }

    /// <summary>So much of it is not shown yet.</summary>
    public void hold_back(long amount)
    {
        held_back = amount;
        restart();
    }

    /// <summary>Takes a second from now on, wherever it stands.</summary>
    public void restart() => time = 0;

    public void show_at_once(long amount) => shown_amount = amount;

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
