namespace Kelvo.Game;

/// <summary>The badge that tells how many goals can be claimed, apart from those of the day.</summary>
public class ACHIEVEMENT_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;

    public void set_indicator(int amount) => indicator.setup(amount, INDICATOR.DEFAULT_CATEGORY);

    protected override void OnEnabled()
    {
        ACHIEVEMENT_MANAGER.achievement_manager_inited_delegate.listen(this, recount);
        ACHIEVEMENT.achievement_ready_to_claim_state_changed_delegate.listen(this, _ => recount());
        recount();
    }

    void recount() => set_indicator(ACHIEVEMENT_MANAGER.is_inited
        ? ACHIEVEMENT_MANAGER.get().get_num_achievements_ready_to_claim(ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.ACHIEVEMENT)
        : 0);
}
