using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>One reward of the pass. It can be pressed when it can be claimed, or when only the premium pass is missing.</summary>
public class BATTLE_PASS_REWARD_SLOT : REWARD_SLOT_KELVO
{
    /// <summary>Has a state for each <see cref="STATE"/>, of the same name.</summary>
    public Animator look = null!;
    public INDICATOR indicator = null!;

    public Node claim_button = null!;

    /// <summary>They explain the reward, unless a press claims it.</summary>
    public DESCRIBABLE_INFO_BUTTON[] describable_info_buttons = [];

    STATE state;

    public enum STATE
    {
        LOCKED,
        LOCKED_EARNED,
        UNLOCKED,
        CLAIMABLE,
        CLAIMED,
    }

    public bool can_be_pressed => state is STATE.LOCKED_EARNED or STATE.CLAIMABLE;

    public STATE get_state() => state;

    public void set_state(STATE new_state)
    {
        state = new_state;
        claim_button.SetActive(can_be_pressed);
        look.Play(state.ToString());
        indicator.setup(state == STATE.CLAIMABLE ? 1 : 0);

        foreach (var button in describable_info_buttons)
            button.Node.SetActive(!can_be_pressed);
    }
}
