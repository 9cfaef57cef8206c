namespace Kelvo.Service;

/// <summary>Rings when something begins or ends by the clock alone.</summary>
sealed class Alarm
{
    DateTime set;
    DateTime due;

    /// <summary>Also when it was never set, or when the machine's clock has been set back since.</summary>
    public bool Rings(DateTime now) => now >= due || now < set;

    public void Set(DateTime now, DateTime next) => (set, due) = (now, next);
}
