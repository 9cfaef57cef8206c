/*
 * Fills one row of the events list from a CALENDAR_VIEW and keeps its timer up to date. init
 * stores the view and its assets, which the texts, the buttons and the timer read, so it has to
 * come before a button press. From then on update_timer runs with each tick of the one second
 * timer, and the status in the view decides what it shows. Presses, and the wish for a new list,
 * are passed on through static signals.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using static Kelvo.Game.EVENTS_BUTTON_FUNCTIONS;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

public delegate void EVENT_ITEM_SHOW_MILESTONES_DELEGATE();

public delegate void EVENT_ITEM_SHOW_EVENT_DELEGATE(MILESTONE_DATA_TABLE_SO.EVENT_ACTION event_action);

public delegate void EVENT_ITEM_UPDATE_EVENTS_DELEGATE(bool forced_update);

/// <summary>An event in the list: what it is about, how long it lasts, and the way to it.</summary>
public class EVENT_ITEM : Component
{
    /// <summary>Has a state for each status.</summary>
    public Animator look = null!;

    /// <summary>Gets the picture of the event.</summary>
    public Node event_type_prefab = null!;
    public Image info_button_image = null!;
    public Label title_text = null!;
    public Label subtitle_text = null!;
    public Label event_type_text = null!;
    public Label timer_label = null!;

    // The first two take the time that is left.
    public LocalisedText ls_timer_start_text = null!;
    public LocalisedText ls_timer_ends_text = null!;
    public LocalisedText ls_timer_ended_text = null!;
    public LocalisedText ls_milestone_type_text = null!;

    const string TYPE_SUFFIX = "TYPE";
    const string INFO_TITLE_SUFFIX = "INFO_TITLE";
    const string INFO_BODY_SUFFIX = "INFO_BODY";

    MILESTONE_DATA_TABLE_SO.MILESTONE_ASSETS assets = null!;
    /// <summary>
    /// Null until init, which update_timer allows for, since a tick can come earlier.
    /// </summary>
    CALENDAR_VIEW? view;

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    public static readonly SIGNAL<EVENT_ITEM_SHOW_MILESTONES_DELEGATE> event_item_show_milestones_delegate = new();

    /// <summary>The player wants to do what the event is about.</summary>
    public static readonly SIGNAL<EVENT_ITEM_SHOW_EVENT_DELEGATE> event_item_show_event_delegate = new();

    /// <summary>The list is out of date.</summary>
    public static readonly SIGNAL<EVENT_ITEM_UPDATE_EVENTS_DELEGATE> event_item_update_events_delegate = new();

    public void init(CALENDAR_VIEW new_view)
    {
        view = new_view;
        var table = MILESTONE_MANAGER.milestone_so.value;
        assets = table.get_assets(view.event_key);
        // The look comes from the event's own row, or from default_assets where that row leaves it
        // out. event_type_prefab is the parent of the new picture, not what it is made from.
        UTILITIES.create_instance(table.get_look(view.event_key, row => row.event_visual_prefab), event_type_prefab).set_images(assets);
        info_button_image.Picture = table.get_look(view.event_key, row => row.event_header_info_icon);
        title_text.Style = table.get_look(view.event_key, row => row.event_header_material);
        title_text.Text = get_text(LOCALISATION_SUFFIX_TITLE);
        subtitle_text.Text = get_text(LOCALISATION_SUFFIX_SUBTITLE);
        event_type_text.Text = assets.is_milestone ? ls_milestone_type_text.Text : get_text(TYPE_SUFFIX);
        // The name of the status is the name of the animator state, so a renamed or added
        // EVENT_STATUS needs a state to match.
        look.Play($"{view.event_status}");
        update_timer();
    }

    public void main_button_pressed()
    {
        // Only a live event is led to; before and after, the press explains it instead.
        if (view?.event_status != EVENT_STATUS.EVENT_LIVE)
            info_button_pressed();
        else if (assets.is_milestone)
            event_item_show_milestones_delegate.raise?.Invoke();
        else
        {
            // Without an action of its own the event points to a round in the main menu. The
            // signal is raised with NONE as well, so its listeners have to expect that value.
            if (assets.event_action == MILESTONE_DATA_TABLE_SO.EVENT_ACTION.NONE)
                MAIN_MENU.point_out(assets.go_round);

            event_item_show_event_delegate.raise?.Invoke(assets.event_action);
        }
    }

    public void info_button_pressed() => show_or_hide_popup.raise?.Invoke(new()
    {
        title = get_text(assets.is_milestone ? LOCALISATION_SUFFIX_TITLE : INFO_TITLE_SUFFIX),
        body = get_text(assets.is_milestone ? LOCALISATION_SUFFIX_BODY : INFO_BODY_SUFFIX),
        has_x_button = true,
    });

    protected override void OnEnabled() => ONE_SECOND_TIMER.one_second_timer_triggered.listen(this, update_timer);

    string get_text(string suffix) => MILESTONE_MANAGER.get_localised_string_for_calendar_event(view!.event_key, suffix);

    void update_timer()
    {
        if (view == null)
            return;

        var now = UTILITIES.get_real_world_epoch();

        switch (view.event_status)
        {
            case EVENT_STATUS.EVENT_PREVIEW:
                show_time_left(ls_timer_start_text, view.start - now);
                break;
            case EVENT_STATUS.EVENT_LIVE:
                show_time_left(ls_timer_ends_text, view.end - now);
                break;
            default:
                timer_label.Text = ls_timer_ended_text.Text;

                // Past the review time the list itself has to change, so a forced update is asked
                // for, and again on each tick as long as this view stays. With end at 1000 and 2
                // review minutes that begins at 1000 + 2 * SECONDS_PER_MINUTE.
                if (now >= view.end + MILESTONE_MANAGER.milestone_so.value.default_review_minutes * GLOBAL.SECONDS_PER_MINUTE)
                    event_item_update_events_delegate.raise?.Invoke(true);
                break;
        }
    }

    // The service says when an event really begins or ends. Until then it is about to.
    void show_time_left(LocalisedText format, long seconds)
    {
        // With start at 1000 and now at 1003 the difference is -3, which is shown as 0. The
        // argument goes in before Text is read.
        format.Arguments = [UTILITIES.get_friendly_time_left_label(Math.Max(0, seconds))];
        timer_label.Text = format.Text;
    }
}
