/*
 * Shows one level of the pass with its free and its premium slot. init fills the slots, after
 * which set_active and set_reward_slot_states change only how they look. Presses leave through one
 * static signal shared by all entries, which is why the level and the slot type are sent along.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A level of the pass: what it gives to everybody, and what with the premium pass.</summary>
public class BATTLE_PASS_ENTRY : Component
{
    public BATTLE_PASS_REWARD_SLOT free_reward_slot = null!;
    public BATTLE_PASS_REWARD_SLOT premium_reward_slot = null!;
    public Label level_text = null!;
    public Animator animator = null!;
    public string active_anim_name = "Active";
    public string inactive_anim_name = "Inactive";

    public delegate void SLOT_BUTTON_PRESSED(int level, SLOT_TYPE slot_type);

    /// <summary>
    /// The menu casts these to PASS_TYPE and back when it claims, so the numeric values of both
    /// enums must stay in step.
    /// </summary>
    public enum SLOT_TYPE
    {
        FREE,
        PREMIUM,
    }

    public static readonly SIGNAL<SLOT_BUTTON_PRESSED> slot_button_pressed = new();

    /// <summary>From 1.</summary>
    public int entry_level { get; private set; }

    public void init(int level, EventReward free_reward, EventReward? premium_reward, float cash_scale_factor)
    {
        entry_level = level;
        level_text.Text = UTILITIES.to_string(level);
        show(free_reward_slot, free_reward);
        show(premium_reward_slot, premium_reward);

        // A level without a reward on a track hides that slot.
        void show(BATTLE_PASS_REWARD_SLOT slot, EventReward? reward)
        {
            UTILITIES.set_object_visible(slot, reward != null);

            // Only the first currency of a reward is shown. A null reward or an empty currency
            // list ends here, before the slot is given anything.
            if (reward?.Currencies is not [var currency, ..])
                return;

            slot.set_custom_cash_scale_factor(cash_scale_factor);
            slot.init_with_reward(currency.Id, (ulong)currency.Amount);
        }
    }

    public void set_active(bool is_active) => animator.Play(is_active ? active_anim_name : inactive_anim_name);

    public void set_reward_slot_states(BATTLE_PASS_REWARD_SLOT.STATE free_slot_state, BATTLE_PASS_REWARD_SLOT.STATE premium_slot_state)
    {
        free_reward_slot.set_state(free_slot_state);
        premium_reward_slot.set_state(premium_slot_state);
    }

    public BATTLE_PASS_REWARD_SLOT get_slot(SLOT_TYPE slot_type) => slot_type == SLOT_TYPE.FREE ? free_reward_slot : premium_reward_slot;

    /// <summary>
    /// The slot decides whether a press counts; otherwise it is dropped without a signal.
    /// </summary>
    public void on_slot_button_pressed(SLOT_TYPE slot_type)
    {
        if (get_slot(slot_type).can_be_pressed)
            slot_button_pressed.raise?.Invoke(entry_level, slot_type);
    }
}
