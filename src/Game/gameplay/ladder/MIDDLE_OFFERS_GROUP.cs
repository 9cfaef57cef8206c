/*
 * Handles one pick among face-down offers, from their appearance to the move onto the ladder.
 * After pick, begin_with_first_other resets the counter, and reveal_next_other is called again and
 * again until it returns false. The animation reports its two ends through static signals, which
 * carry no argument, so a listener is not told which group has finished.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

public delegate void MIDDLE_OFFERS_APPEAR_ANIM_FINISHED();

public delegate void MIDDLE_OFFERS_TRANSITION_ANIM_FINISHED();

/// <summary>Offers that lie face down over the ladder until one is picked. Its animation says when they are there, and when the picked one has got to its rung.</summary>
public class MIDDLE_OFFERS_GROUP : Component
{
    public LADDER_STEP[] buttons = [];

    public static readonly SIGNAL<MIDDLE_OFFERS_APPEAR_ANIM_FINISHED> middle_offers_appear_anim_finished = new();

    public static readonly SIGNAL<MIDDLE_OFFERS_TRANSITION_ANIM_FINISHED> middle_offers_transition_anim_finished = new();

    int next_other_button_to_reveal;

    public int picked_index { get; private set; }

    public void appear() => UTILITIES.show_object(this);

    public void hide() => UTILITIES.hide_object(this);

    public void allow_pick(bool is_allowed)
    {
        foreach (var button in buttons)
            button.interactable = is_allowed;
    }

    public void pick(int index)
    {
        // Closing the buttons first keeps a second press from changing picked_index.
        allow_pick(false);
        picked_index = index;
        buttons[index].reveal_middle_offer();
    }

    public void begin_with_first_other() => next_other_button_to_reveal = 0;

    /// <returns>False when all lie open.</returns>
    public bool reveal_next_other()
    {
        // The picked offer is already being revealed, so it is passed over. With 1 picked out of
        // three, the calls reveal 0, then 2, and the third returns false.
        if (next_other_button_to_reveal == picked_index)
            next_other_button_to_reveal++;

        if (next_other_button_to_reveal >= buttons.Length)
            return false;

        buttons[next_other_button_to_reveal++].show_other_middle_offer();
        return true;
    }

    public void start_transition_anim(string state) => UTILITIES.play_anim(Node.Get<Animator>()!, state);

    [CalledByAnimation]
    public void appear_anim_finished() => middle_offers_appear_anim_finished.raise?.Invoke();

    [CalledByAnimation]
    public void transition_anim_finished() => middle_offers_transition_anim_finished.raise?.Invoke();
}
