namespace Kelvo.Game;

/// <summary>The badge that tells how many goals of the day can be claimed.</summary>
public class DAILY_GOAL_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;

    public void set_indicator(int amount) => indicator.setup(amount, INDICATOR.DEFAULT_CATEGORY);

    protected override void OnEnabled() => DAILY_GOALS_SCREEN.daily_goals_claimable_count_change_delegate.listen(this, set_indicator);
}
