using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>The keys 1 to 3 take the answers from top to bottom, as long as nothing lies over them. So do the letters on them.</remarks>
public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP
{
    static readonly (Key digit, Key letter)[] answer_keys = [(Key.Digit1, Key.A), (Key.Digit2, Key.B), (Key.Digit3, Key.C)];

    void answer_by_keyboard()
    {
        var keyboard = World.Input.Keyboard;
        foreach (var ((digit, letter), button) in answer_keys.Zip(answer_buttons))
        {
            if (!(keyboard.WasPressedAlone(digit) || keyboard.WasPressedAlone(letter)) || !World.Input.IsInReach(button))
                continue;

            if (button.CanTakeFocus)
                button.choose();
            else
                choose_early(button);
        }
    }
}
