using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>The keys 1 to 3 take the answers from top to bottom, as long as nothing lies over them.</remarks>
public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP
{
    static readonly Key[] answer_keys = [Key.Digit1, Key.Digit2, Key.Digit3];

    void answer_by_keyboard()
    {
        foreach (var (key, button) in answer_keys.Zip(answer_buttons))
        {
            if (World.Input.Keyboard.WasPressed(key) && button.CanTakeFocus && is_in_front(button))
                button.choose();
        }
    }

    bool is_in_front(ANSWER_BUTTON button) => World.NodeAt(button.Placement.SceneCentre)?.IsAtOrBelow(button.Node) == true;
}
