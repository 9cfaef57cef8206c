namespace Kelvo.Game;

public partial class MAIL_ITEM
{
    /// <summary>The unit in which a row tells how long its mail is kept.</summary>
    public enum TIME_DURATION
    {
        DAYS,
        HOURS,
        MINUTES,
        SECONDS,
    }
}
