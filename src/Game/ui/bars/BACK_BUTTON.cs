/*
 * Keeps one back button across several menu states and turns a press into a signal. Once the
 * button is enabled it plays its appear animation; a press plays a sound, raises the signal with
 * the button as sender, and plays the disappear animation only if the next state does not have the
 * button. The entries of on_states, back_state and back_state_disappear_anims belong together by
 * index.
 */
namespace Kelvo.Game;

public delegate void BACK_BUTTON_PRESSED_DELEGATE(OUR_BUTTON sender);

/// <summary>One back button for many menu screens. A screen that wants it takes it among its own buttons.</summary>
public class BACK_BUTTON : PERSISTENT_SCREEN
{
    /// <summary>Where back leads from each of <see cref="PERSISTENT_SCREEN.on_states"/>.</summary>
    public STABLE_ENUM<MENUS_SCENE.STATE>[] back_state = [];

    /// <summary>How a menu screen leaves by it, for each of these states.</summary>
    public string[] back_state_disappear_anims = [];

    public SOUND_STYLE.SFX_ID back_button_sfx = SOUND_STYLE.SFX_ID.BACK_BUTTON_PRESS;
    public string appear_anim = "";
    public string disappear_anim = "";

    public static readonly SIGNAL<BACK_BUTTON_PRESSED_DELEGATE> back_button_pressed_delegate = new();

    public OUR_BUTTON? get_our_button() => Node.GetBelow<OUR_BUTTON>();

    public void back_button_pressed()
    {
        if (get_our_button() is not { } our_button)
            return;

        SOUND_MANAGER.get().play_sfx(back_button_sfx);

        if (!is_active_on(current_state) || !back_button_pressed_delegate.is_heard)
            return;

        // Read before the signal is raised, since a listener may change current_state. With
        // on_states A, B and back_state B, C, a press on A leads to B and the button stays; a
        // press on B leads to C and it disappears.
        var next_state = get_next_state_for(current_state);
        back_button_pressed_delegate.raise!(our_button);

        if (!is_active_on(next_state))
            play_anim(disappear_anim);
    }

    public virtual MENUS_SCENE.STATE get_next_state_for(MENUS_SCENE.STATE current_state) => get_entry_for(current_state, back_state);

    public string get_disappear_anim_for(MENUS_SCENE.STATE current_state) => get_entry_for(current_state, back_state_disappear_anims) ?? "";

    protected virtual int get_appear_disappear_anim_layer() => GLOBAL.ANIMATION_DEFAULT_LAYER;

    protected override void enable_canvas_and_on_objects()
    {
        base.enable_canvas_and_on_objects();
        play_anim(appear_anim);
    }

    T? get_entry_for<T>(MENUS_SCENE.STATE state, T[] entries)
    {
        var index = ARRAY.get_index_of_item(on_states, state);
        GLOBAL.ASSERT_MESSAGE(index >= 0 && index < entries.Length, "Unexpected false expression?");
        // An index outside the list gives the default of T instead of throwing;
        // get_disappear_anim_for turns that null into an empty name.
        return entries.ElementAtOrDefault(index);
    }

    void play_anim(string anim)
    {
        if (anim != "")
            UTILITIES.play_anim(animator, anim, layer: get_appear_disappear_anim_layer());
    }
}
