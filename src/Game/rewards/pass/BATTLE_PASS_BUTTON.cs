namespace Kelvo.Game;

/// <summary>The way to the pass: locked for beginners, and with a badge for as long as there is something to claim.</summary>
public class BATTLE_PASS_BUTTON : Component
{
    public LOCKABLE_BUTTON lockable_button = null!;
    public INDICATOR indicator = null!;

    protected override void OnEnabled()
    {
        if (!BATTLE_PASS_MANAGER.inited)
            return;

        BATTLE_PASS_MANAGER.battle_pass_changed_event.listen(this, update);
        KELVO_SAVE_MANAGER.subscribed_values_updated.listen(this, update);
        update();
    }

    void update()
    {
        var pass = BATTLE_PASS_MANAGER.get();
        lockable_button.set_lock_state(!pass.battle_pass_active_for_player, pass.battle_pass_unlock_level);
        indicator.setup(pass.battle_pass_active_for_player ? pass.get_num_claimable_rewards(pass.get_total_token_count()) : 0);
    }
}
