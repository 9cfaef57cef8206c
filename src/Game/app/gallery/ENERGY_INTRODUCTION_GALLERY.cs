using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks for the introduction as the home screen would, and knows when it has been read.</summary>
public class ENERGY_INTRODUCTION_GALLERY : Component
{
    public ENERGY_INTRODUCTION_POPUP popup = null!;
    public Label state_label = null!;

    public void show_pressed() => MAIN_MENU.show_energy_introduction_popup.raise?.Invoke(() => state_label.Text = "Now it is known.");

    protected override void OnEnabled() =>
        MAIN_MENU.show_energy_introduction_popup.listen(this, ok_callback => popup.show_popup_with_callback(ok_callback, ok_callback));
}
