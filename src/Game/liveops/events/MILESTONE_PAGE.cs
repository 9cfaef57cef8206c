/*
 * Fills the card of one milestone and passes on the press of its button. init takes an event, sets
 * texts, pictures, timer and animation from it, and leaves the step, percentage, bar and reward to
 * show_progress. The event is kept, because the button press later hands it to whoever listens to
 * go_button_pressed_delegate.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

public delegate void MILESTONE_PAGE_GO_BUTTON_PRESSED(EVENT_VIEW event_view);

/// <summary>The card of a milestone: how far it is to its next step.</summary>
public class MILESTONE_PAGE : Component
{
    /// <summary>Has a state for milestones that run, and one for those that are over.</summary>
    public Animator look = null!;
    public string go_anim = "Go";
    public string review_anim = "Review";

    public EVENT_VISUAL_ITEM event_visual_item = null!;
    public MILESTONE_INFO milestone_info = null!;
    public Label header_label = null!;
    public Label subtitle_label = null!;
    public Label current_step_label = null!;
    public Label progress_percent_label = null!;
    public PROGRESS_BAR progress_bar = null!;
    public LocalisedText progress_complete_ls = null!;
    public MILESTONE_TIMER timer = null!;

    /// <summary>The first of what the step gives that the player is on.</summary>
    public DESCRIBE next_reward = null!;
    public INDICATOR go_breadcrumb = null!;

    EVENT_VIEW event_view = null!;

    public static readonly SIGNAL<MILESTONE_PAGE_GO_BUTTON_PRESSED> go_button_pressed_delegate = new();

    public void init(EVENT_VIEW view)
    {
        // Comes first, since show_progress reads the field and not the parameter.
        event_view = view;
        event_visual_item.set_images(MILESTONE_MANAGER.get_assets(view));
        milestone_info.init(view);
        header_label.Text = MILESTONE_MANAGER.get_localised_string_for_event(view, LOCALISATION_SUFFIX_TITLE);
        subtitle_label.Text = MILESTONE_MANAGER.get_localised_string_for_event(view, LOCALISATION_SUFFIX_SUBTITLE);
        go_breadcrumb.setup(MILESTONE_MANAGER.get_num_claimable(view));
        look.Play(view.is_active ? go_anim : review_anim);
        timer.init(view);
        show_progress();
    }

    public void go_button_pressed() => go_button_pressed_delegate.raise?.Invoke(event_view);

    /// <summary>The last hundredth of the way is never told as all of it.</summary>
    public static string to_string_as_percentage(long progress, long objective)
    {
        if (objective <= 0)
            return "0%";

        // Adding half the objective rounds to the nearest percent in whole numbers: 2 of 3 gives
        // 403 / 6 = 67. For 199 of 200 this gives 100, which the next line holds at 99.
        var percent = progress >= objective ? 100 : (200 * progress + objective) / (2 * objective);
        return $"{(progress < objective ? Math.Min(percent, 99) : percent)}%";
    }

    void show_progress()
    {
        var last_step = MILESTONE_MANAGER.get_num_milestones(event_view) - 1;
        // The number of earned steps is also the index of the first one not earned. With 2 of 5
        // earned this is index 2, shown as step 3; with all 5 earned it stays at index 4. The
        // event needs at least one step, or the index would be -1.
        var step = Math.Min(MILESTONE_MANAGER.get_num_earned(event_view.event_view), last_step);
        var (score, objective) = ((long)event_view.score, (long)event_view.scoreRewards[step].Min);

        current_step_label.Text = string.Format(MILESTONE_STEP.MILESTONE_HEADER_FORMAT, step + 1);
        progress_percent_label.Text = to_string_as_percentage(score, objective);
        // An empty list hides the slot, so the reward disappears once the score reaches the
        // objective.
        MILESTONE_RANKING_ITEM.show_rewards([next_reward], score < objective ? [.. event_view.scoreRewards[step].Currencies.Take(1)] : []);
        progress_bar.set_bar_level(
            (float)score / objective, score >= objective ? progress_complete_ls.Text : PROGRESS_BAR.get_progress_label_text(score, objective));
    }
}
