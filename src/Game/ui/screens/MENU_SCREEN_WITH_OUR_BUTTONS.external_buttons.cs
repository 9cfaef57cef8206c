/*
 * Adds buttons to and removes them from five parallel arrays, in which one index stands for one
 * button: our_buttons, next_states, disappear_anim, returns_to_previous_screen and button_sfx. The
 * back button is shared by all screens through a static, while external_button remembers the one
 * button that was added and pressed in a single call. finished_disappearing takes both out again,
 * after leave has read the next state from the arrays.
 */
namespace Kelvo.Game;

/// <remarks>
/// Buttons that lie outside the screen and are pressed on its behalf, such as the shared back button. They belong to the
/// screen until it has left.
/// </remarks>
public partial class MENU_SCREEN_WITH_OUR_BUTTONS
{
    static readonly SHARED<BACK_BUTTON?> back_button = new();

    OUR_BUTTON? external_button;

    public static void set_external_back_button(BACK_BUTTON new_back_button) => back_button.value = new_back_button;

    /// <summary>
    /// A button that is already listed keeps its first state, animation and sound; the new values
    /// are dropped.
    /// </summary>
    public void add_our_button(
        OUR_BUTTON new_button, MENUS_SCENE.STATE new_state, string new_disappear_anim, bool new_return_to_previous_screen, SOUND_STYLE.SFX_ID new_sfx)
    {
        if (!ARRAY.contains(our_buttons, new_button))
            add_external_button(new_button, new_state, new_disappear_anim, new_return_to_previous_screen, new_sfx);
    }

    public void add_external_button(
        OUR_BUTTON new_button, MENUS_SCENE.STATE new_state, string new_disappear_anim, bool new_returns_to_previous_screen, SOUND_STYLE.SFX_ID new_sfx)
    {
        // All five arrays must grow together, or later lookups by index would pair a button with
        // another one's state or animation. Nothing here looks for duplicates.
        ARRAY.add_to(ref our_buttons, new_button);
        ARRAY.add_to(ref next_states, new_state);
        ARRAY.add_to(ref disappear_anim, new_disappear_anim);
        ARRAY.add_to(ref returns_to_previous_screen, new_returns_to_previous_screen);
        ARRAY.add_to(ref button_sfx, new_sfx);
    }

    public void add_external_back_button(MENUS_SCENE.STATE current_state)
    {
        // Calling this again while the back button is listed changes nothing, even with another
        // current_state: the old entry has to be removed first.
        if (get_external_back_button() is not { } button || ARRAY.contains(our_buttons, button))
            return;

        var next_state = back_button.obj.get_next_state_for(current_state);
        var anim = back_button.obj.get_disappear_anim_for(current_state);
        var leads_away = next_state != MENUS_SCENE.STATE.INVALID && anim != "";

        // An empty animation would keep the screen where it is, because our_button_pressed returns
        // before it starts to leave.
        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(leads_away, "Unexpected false expression?"))
            add_external_button(button, next_state, anim, new_returns_to_previous_screen: true, SOUND_STYLE.SFX_ID.BACK_BUTTON_PRESS);
    }

    /// <summary>Leaves the screen as if the button were one of its own.</summary>
    public void add_and_press_external_button(OUR_BUTTON button_pressed, MENUS_SCENE.STATE next_state, bool returns_to_previous_screen)
    {
        // Only one such button can be pending. The field stays set until finished_disappearing or
        // remove_and_null_external_button clears it.
        var can_press = next_state != MENUS_SCENE.STATE.INVALID && external_button == null;

        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(can_press, "Already have an external button waiting to be nulled"))
            return;

        // The entry must exist before the press, since our_button_pressed looks up the animation
        // and the return flag by the button's index.
        add_external_button(button_pressed, next_state, get_default_disappear_anim(), returns_to_previous_screen, SOUND_STYLE.SFX_ID.BUTTON_PRESS);
        our_button_pressed(button_pressed);
        external_button = button_pressed;
    }

    public void remove_external_back_button() => remove_external_button(get_external_back_button());

    public void remove_external_button(OUR_BUTTON? button_to_remove)
    {
        // A button that isn't listed gives -1 and is ignored, so finished_disappearing can call
        // this without knowing whether an external button was used.
        var index = Array.IndexOf(our_buttons, button_to_remove);

        if (index < 0)
            return;

        ARRAY.remove_from_index(ref our_buttons, index);
        ARRAY.remove_from_index(ref next_states, index);
        ARRAY.remove_from_index(ref disappear_anim, index);
        ARRAY.remove_from_index(ref returns_to_previous_screen, index);
        ARRAY.remove_from_index(ref button_sfx, index);
    }

    public void remove_and_null_external_button(OUR_BUTTON button_to_remove)
    {
        remove_external_button(button_to_remove);
        external_button = null;
    }

    static OUR_BUTTON? get_external_back_button() => back_button.is_valid ? back_button.obj.get_our_button() : null;
}
