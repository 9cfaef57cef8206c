using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Something on the map that opens at a level. Its animator shows whether it has.</summary>
public abstract class UNLOCKABLE : Component
{
    public string locked_anim = "Locked";
    public string unlocked_anim = "Unlocked";
    public string unlock_anim = "Unlock";

    Animator animator = null!;
    Action? unlock_finished_callback;

    public static readonly SIGNAL<Action<UNLOCKABLE>> button_pressed = new();

    /// <summary>What the game doesn't have at present is not on the map.</summary>
    public bool hidden => !Node.IsActive;

    public void set_locked_state(bool locked)
    {
        if (!hidden)
            UTILITIES.play_anim(animator, locked ? locked_anim : unlocked_anim, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    public void unlock(Action finished_callback)
    {
        unlock_finished_callback = finished_callback;
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.MAP_UNLOCK_ITEM);
        UTILITIES.play_anim(animator, unlock_anim);
    }

    public void on_button_pressed() => button_pressed.raise?.Invoke(this);

    [CalledByAnimation]
    public void on_unlock_anim_finished()
    {
        unlock_finished_callback?.Invoke();
        unlock_finished_callback = null;
    }

    protected override void OnCreated() => animator = Node.Get<Animator>()!;
}
