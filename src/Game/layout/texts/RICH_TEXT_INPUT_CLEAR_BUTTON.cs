using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>Shows the button that empties a text field only while there is something to empty.</summary>
public class RICH_TEXT_INPUT_CLEAR_BUTTON : Component
{
    public TextField? input_field;
    public Node? clear_button;

    public void check_clear_button()
    {
        if (input_field != null)
            clear_button?.SetActive(input_field.Text != "");
    }

    protected override void OnStarted() => check_clear_button();
}
