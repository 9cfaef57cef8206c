using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks for the player's age. It can be confirmed as soon as one has been chosen.</summary>
public class AGE_SELECTOR_POPUP : F2P_POPUP
{
    public Label age_label = null!;
    public Slider age_slider = null!;
    public BASE_BUTTON ok_button = null!;
    public AGE_SELECTOR_SO data_so = null!;

    int age_value;

    /// <param name="ok_callback">Called when the player has chosen and the popup has gone.</param>
    public void show(Action? ok_callback)
    {
        finished_callback = ok_callback;
        show();
    }

    public void slider_changed(float value)
    {
        age_value = (int)value;
        ok_button.Interactable = age_value > 0;
        age_label.Text = value < age_slider.Maximum ? UTILITIES.to_string(age_value) : string.Format(data_so.max_age_format, age_value);
    }

    public void slider_increment(float increment) => age_slider.Value += increment;

    public override void ok_button_pressed()
    {
        F2P_SAVE_MANAGER.get().set_player_age(age_value);
        base.ok_button_pressed();
    }

    protected override void OnEnabled() => ok_button.Interactable = age_value > 0;
}
