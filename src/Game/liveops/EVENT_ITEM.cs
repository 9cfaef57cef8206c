namespace Kelvo.Game;

public delegate void SHOW_EVENT_DELEGATE(MILESTONE_DATA_TABLE_SO.EVENT_ACTION event_action);

/// <summary>A row of the events screen.</summary>
public partial class EVENT_ITEM
{
    /// <summary>The player wants to do what the event is about.</summary>
    public static readonly SIGNAL<SHOW_EVENT_DELEGATE> event_item_show_event_delegate = new();
}
