namespace Kelvo.Game;

/// <summary>What all screens are. Their cheats can be run while they are there.</summary>
public abstract class BASE_SCREEN : Component
{
    /// <summary>For screens that switch their controls off while they come and go.</summary>
    public virtual void enable_all_interaction()
    {
    }

    protected override void OnEnabled() => CHEAT_MANAGER.update_cheat_keys(this);

    protected override void OnDisabled() => CHEAT_MANAGER.remove_cheat_keys(this);
}
