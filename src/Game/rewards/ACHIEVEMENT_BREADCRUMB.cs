namespace Kelvo.Game;

/// <summary>The badge that tells how many goals can be claimed, apart from those of the day.</summary>
public class ACHIEVEMENT_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;

    public void set_indicator(int amount) => indicator.setup(amount, INDICATOR.DEFAULT_CATEGORY);

    protected override void OnEnabled() => DAILY_GOALS_SCREEN.achievement_claimable_count_change_delegate.listen(this, set_indicator);
}
