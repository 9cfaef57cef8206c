/*
 * Lists the live events as rows and offers a tutorial about them. EVENTS_BUTTON_FUNCTIONS stores
 * the list in MILESTONE_MANAGER and then raises its content signal, on which init builds all rows
 * anew. In return init reports the events as seen, which makes the button count its badge again.
 */
namespace Kelvo.Game;

public delegate void EVENTS_SET_VIEWED_DELEGATE();

public delegate void EVENTS_SHOW_TUTORIAL(TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <summary>The live events: running ones, then those that are announced, then what is just over.</summary>
public class EVENTS : MENU_SCREEN_WITH_MENU_BARS
{
    public Node no_events_background = null!;
    public Node content_parent = null!;
    public DYNAMIC_LAYOUT_GROUP dynamic_layout_grid = null!;
    public EVENT_ITEM event_prefab = null!;
    public EVENT_ITEM milestone_prefab = null!;
    public TUTORIAL_POPUP tut59_events = null!;

    public static readonly SIGNAL<EVENTS_SET_VIEWED_DELEGATE> events_set_viewed_delegate = new();

    public static readonly SIGNAL<EVENTS_SHOW_TUTORIAL> events_show_tutorial = new();

    /// <summary>Each time that the menus lead here, and whenever there are other events.</summary>
    public void init()
    {
        // Must come before the signal, because its listeners count the unseen events at once.
        EVENTS_BUTTON_FUNCTIONS.set_events_seen();
        events_set_viewed_delegate.raise?.Invoke();

        var events = MILESTONE_MANAGER.get().calendar_events;
        content_parent.destroy_children();

        // Sorted by the enum's order. The sort is stable, so events of equal status stay in
        // calendar order.
        foreach (var view in events.OrderBy(view => view.event_status))
        {
            var is_milestone = MILESTONE_MANAGER.milestone_so.value.get_assets(view.event_key).is_milestone;
            UTILITIES.create_instance(is_milestone ? milestone_prefab : event_prefab, content_parent).init(view);
        }

        dynamic_layout_grid.force_update();
        no_events_background.SetActive(events.Count == 0);
    }

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        // The tutorial needs at least one row to talk about, so an empty list doesn't use it up.
        if (content_parent.Children.Count > 0 && TUTORIAL_DATA.can_show_tutorial(tut59_events.tutorial_id))
            events_show_tutorial.raise?.Invoke(tut59_events, null, null, GLOBAL.INVALID_INT);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Heard only while the screen is enabled.
        EVENTS_BUTTON_FUNCTIONS.events_button_functions_content_update_delegate.listen(this, init);
    }
}
