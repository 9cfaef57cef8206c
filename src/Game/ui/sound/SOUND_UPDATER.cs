namespace Kelvo.Game;

/// <summary>Keeps the sounds going whatever scene there is, so that a bed follows its sting everywhere.</summary>
public class SOUND_UPDATER(SOUND_MANAGER manager) : Component
{
    protected override void OnStep()
    {
        manager.update_fades();
        manager.update_callback_timers();
    }
}
