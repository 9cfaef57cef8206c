namespace Kelvo.Game;

public delegate void MILESTONES_BUTTON_FUNCTIONS_UNCLAIMED_TOTAL_UPDATED(int unclaimed_total);

/// <summary>The way to the milestones: locked for beginners, and with a badge for each milestone that has rewards to claim.</summary>
public class MILESTONES_BUTTON_FUNCTIONS : Component
{
    public LOCKABLE_BUTTON lockable_button = null!;
    public INDICATOR breadcrumbs = null!;

    public static readonly SIGNAL<MILESTONES_BUTTON_FUNCTIONS_UNCLAIMED_TOTAL_UPDATED> milestones_button_functions_unclaimed_total_updated = new() { may_go_unheard = true };

    // The home screen's tab tells the same, wherever the player is.
    protected override void OnCreated()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        MILESTONE_MANAGER.milestone_manager_content_updated_delegate.listen_always(this, _ => update());
        MILESTONE_MANAGER.update_event_after_claim.listen_always(this, _ => update());
    }

    protected override void OnEnabled()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        KELVO_SAVE_MANAGER.subscribed_values_updated.listen(this, update);
        update();
    }

    void update()
    {
        var manager = MILESTONE_MANAGER.get();

        if (!manager.events_config_on)
            return;

        lockable_button.set_lock_state(!manager.milestones_active_for_player, manager.unlock_milestone_level);

        var unclaimed_total = manager.milestones_active_for_player ? manager.qualified_milestone_content.Count(view => MILESTONE_MANAGER.get_num_claimable(view) > 0) : 0;
        breadcrumbs.setup(unclaimed_total);
        milestones_button_functions_unclaimed_total_updated.raise?.Invoke(unclaimed_total);
    }
}
