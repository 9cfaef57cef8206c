/*
 * Holds the day and the unlock switch of the shootout; each toggle changes its value and then
 * raises oqs_cheat_updated, which nothing here lowers again.
 */
namespace Kelvo.Game;

/// <remarks>The shootout of another day, also for beginners.</remarks>
public partial class KELVO_CHEAT_MANAGER
{
    public OQS_DAY oqs_day;
    public bool oqs_unlock;

    /// <summary>The shootout's button has yet to see what was changed.</summary>
    public bool oqs_cheat_updated;

    public enum OQS_DAY
    {
        /// <summary>
        /// Being the first member it is 0, so a new manager starts with it unless the developers'
        /// configuration sets another day.
        /// </summary>
        OFF,
        MONDAY,
        TUESDAY,
        WEDNESDAY,
        THURSDAY,
        FRIDAY,
        SATURDAY,
        SUNDAY,
    }

    [Cheat(label_method_name: nameof(starting_oqs_day))]
    public void toggle_oqs_day_cheat()
    {
        next_enum(ref oqs_day);
        oqs_cheat_updated = true;
    }

    public string starting_oqs_day() => $"OQS Day: {oqs_day}";

    [Cheat(label_method_name: nameof(cheat_oqs_unlock_label))]
    public void toggle_oqs_button_lock()
    {
        toggle(ref oqs_unlock);
        oqs_cheat_updated = true;
    }

    public string cheat_oqs_unlock_label() => $"OQS Button Unlocked {(oqs_unlock ? "ON" : "OFF")}";
}
