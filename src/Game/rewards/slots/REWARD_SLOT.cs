using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>A tile that shows one reward and flashes when it is claimed.</summary>
public abstract class REWARD_SLOT : CHAIN_SETUP_WITH_DESCRIBABLE
{
    public Animator? flash_animator;
    public string flash_anim_name = "Award";
    public string no_flash_anim_name = "Default";

    public delegate void FLASH_ANIM_FINISHED_DELEGATE();

    public delegate void REWARD_CLAIMED_DELEGATE(DESCRIBE reward);

    /// <summary>The player has just got what a slot shows.</summary>
    public static readonly SIGNAL<REWARD_CLAIMED_DELEGATE> reward_claimed = new();

    /// <summary>Comes also, and at once, where there is nothing to play.</summary>
    public event FLASH_ANIM_FINISHED_DELEGATE? flash_anim_finished_delegate;

    public virtual void clear_slot() => init_setup_components(null);

    public abstract void init_with_reward(ACHIEVEMENT_REWARD_CONTENT.CURRENCY? reward);

    public abstract void init_with_reward(ACHIEVEMENT_REWARD_CONTENT.ITEM? reward);

    /// <summary>Lets the player see where the reward goes. To be called when it is theirs.</summary>
    public abstract void show_claimed();

    /// <summary>Makes room for the flash, or undoes that.</summary>
    public abstract void set_reward_visible(bool visible);

    public void play_flash_anim()
    {
        if (flash_animator == null)
        {
            flash_anim_event_triggered();
            return;
        }

        UTILITIES.play_anim(flash_animator, flash_anim_name);
        set_reward_visible(false);
    }

    /// <summary>The claim has failed, so the reward is still to be had.</summary>
    public void remove_flash_anim()
    {
        if (flash_animator == null)
            return;

        UTILITIES.play_anim(flash_animator, no_flash_anim_name);
        set_reward_visible(true);
    }

    [CalledByAnimation]
    public void flash_anim_event_triggered() => flash_anim_finished_delegate?.Invoke();
}
