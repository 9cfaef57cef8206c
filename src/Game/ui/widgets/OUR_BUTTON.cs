namespace Kelvo.Game;

/// <summary>A button of a screen: the screen hears of each press, plays the button's sound, and leaves if the button leads somewhere.</summary>
public class OUR_BUTTON : BASE_BUTTON
{
    public STABLE_ENUM<MENUS_SCENE.STATE> next_state;

    /// <summary>How the screen leaves. If nothing is set, it does so in its usual way; by an empty one it stays.</summary>
    public string? disappear_anim;

    /// <summary>Leads back to where the player came from.</summary>
    public bool returns_to_previous_screen;

    static readonly SHARED<bool> our_button_plays_base_sfx = new();

    /// <summary>From now on these buttons are heard by themselves, besides what their screens play.</summary>
    public static void set_our_button_plays_sfx() => our_button_plays_base_sfx.value = true;

    public override void button_pressed()
    {
        if (our_button_plays_base_sfx.value)
            base.button_pressed();

        get_screen()?.our_button_pressed(this);
    }

    public SCREEN_WITH_OUR_BUTTONS? get_screen() => Node.GetAbove<SCREEN_WITH_OUR_BUTTONS>();
}
