using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A button that looks pressed from the press on, until its screen resets it.</summary>
public class STAY_PRESSED_BUTTON : BASE_BUTTON
{
    public STAY_PRESSED_BUTTON() => stay_pressed = true;

    public void set_label(string new_label)
    {
        foreach (var label in Node.GetAllBelow<Label>(alsoInactive: true))
            label.Text = new_label;
    }
}
