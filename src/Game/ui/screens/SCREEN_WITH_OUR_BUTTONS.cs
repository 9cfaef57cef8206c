namespace Kelvo.Game;

public delegate void OUR_BUTTON_PRESSED_DELEGATE();

/// <summary>A screen that knows its buttons and lets them be heard, and has music of its own.</summary>
public abstract class SCREEN_WITH_OUR_BUTTONS : MENU_SCREEN
{
    public STABLE_ENUM<SOUND_STYLE.MUSIC_ID> music_track;

    /// <summary>Those that lie on the screen from the start, and those that code has added.</summary>
    protected OUR_BUTTON[] our_buttons = [];

    /// <summary>One for each button.</summary>
    protected STABLE_ENUM<SOUND_STYLE.SFX_ID>[] button_sfx = [];

    protected int current_button_pressed_index = GLOBAL.INVALID_INDEX;

    /// <summary>A button of any screen was pressed.</summary>
    public static readonly SIGNAL<OUR_BUTTON_PRESSED_DELEGATE> our_button_pressed_delegate = new() { may_go_unheard = true };

    public virtual void our_button_pressed(OUR_BUTTON our_button)
    {
        var index = ARRAY.get_index_of_item(our_buttons, our_button);

        // A press that is meant for another screen must not stop this one from leaving.
        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(index != GLOBAL.INVALID_INDEX, "OUR_BUTTON is not included in our_buttons?"))
            return;

        current_button_pressed_index = index;
        SOUND_MANAGER.get().play_sfx(of_pressed_button(button_sfx));
        our_button_pressed_delegate.raise?.Invoke();
    }

    public override void reset() => clear_current_button_pressed_index();

    public override SOUND_STYLE.MUSIC_ID get_music_theme() => music_track;

    public virtual void play_music_theme() => SOUND_MANAGER.get().play_music(get_music_theme(), null);

    /// <summary>Music that another screen has started since goes on.</summary>
    public void stop_music()
    {
        if (get_music_theme() == SOUND_MANAGER.get().current_intro_music_playing)
            SOUND_MANAGER.get().stop_music();
    }

    public void add_our_button(OUR_BUTTON new_button, SOUND_STYLE.SFX_ID new_sfx)
    {
        if (ARRAY.contains(our_buttons, new_button))
            return;

        ARRAY.add_to(ref our_buttons, new_button);
        ARRAY.add_to(ref button_sfx, new_sfx);
    }

    public void clear_current_button_pressed_index() => current_button_pressed_index = GLOBAL.INVALID_INDEX;

    protected bool was_pressed_last(OUR_BUTTON our_button) => of_pressed_button(our_buttons) == our_button;

    /// <summary>The pressed button's entry in a list that has one for each button; nothing before the first press.</summary>
    protected T? of_pressed_button<T>(T[] entries) => entries.ElementAtOrDefault(current_button_pressed_index);

    protected override void OnCreated()
    {
        base.OnCreated();

        foreach (var button in Node.GetAllBelow<OUR_BUTTON>(alsoInactive: true))
        {
            if (button.get_screen() == this)
                add_own_button(button);
        }
    }

    /// <summary>Takes over what the scene file says about the button.</summary>
    protected virtual void add_own_button(OUR_BUTTON our_button) => add_our_button(our_button, our_button.sfx_id);
}
