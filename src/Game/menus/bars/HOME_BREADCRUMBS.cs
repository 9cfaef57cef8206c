namespace Kelvo.Game;

/// <summary>Tells on the tab of the home screen how much new there is. Whoever has something to say sets its count, wherever the player is.</summary>
public class HOME_BREADCRUMBS : Component
{
    public INDICATOR indicator = null!;

    static readonly SHARED<int> milestones_count = new();
    static readonly SHARED<int> events_count = new();

    static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> changed = new() { may_go_unheard = true };

    /// <param name="count">Milestones with rewards that wait.</param>
    public static void set_milestones_indicator(int count) => set(milestones_count, count);

    /// <param name="count">Events that the player has not seen yet.</param>
    public static void set_events_indicator(int count) => set(events_count, count);

    protected override void OnEnabled()
    {
        changed.listen(this, update_indicator);
        DAILY_GOALS_SCREEN.daily_goals_claimable_count_change_delegate.listen(this, _ => update_indicator());
    }

    void update_indicator() => indicator.setup(DAILY_GOALS_SCREEN.get_claimable_count() + milestones_count.value + events_count.value, INDICATOR.DEFAULT_CATEGORY);

    static void set(SHARED<int> shown, int count)
    {
        shown.value = count;
        changed.raise?.Invoke();
    }
}
