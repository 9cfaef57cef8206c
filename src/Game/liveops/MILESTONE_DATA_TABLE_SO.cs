namespace Kelvo.Game;

/// <summary>How each live event is presented.</summary>
public partial class MILESTONE_DATA_TABLE_SO
{
    public enum EVENT_ACTION
    {
        NONE,
        SHOW_BUY_ENERGY,
    }
}
