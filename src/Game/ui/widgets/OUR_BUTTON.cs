namespace Kelvo.Game;

/// <summary>A button of a screen: the screen that owns it hears of each press, and decides about sound and consequences.</summary>
public class OUR_BUTTON : BASE_BUTTON
{
    static readonly SHARED<bool> our_button_plays_base_sfx = new();

    /// <summary>From now on these buttons are heard by themselves, besides what their screens play.</summary>
    public static void set_our_button_plays_sfx() => our_button_plays_base_sfx.value = true;

    public override void button_pressed()
    {
        if (our_button_plays_base_sfx.value)
            base.button_pressed();

        Node.GetAbove<SCREEN_WITH_OUR_BUTTONS>()?.our_button_pressed(this);
    }
}
