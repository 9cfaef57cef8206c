/*
 * Turns the buttons of the pause menu into signals and leaves it to the listeners to act on the
 * round. Resuming plays the disappear animation, and the dismissed signal follows when that has
 * finished. Quitting first raises the question with two callbacks: confirming raises the quit
 * signal, and cancelling takes the same path as resuming.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

public delegate void PAUSE_MENU_QUIT_PRESSED_DELEGATE();

public delegate void PAUSE_MENU_DISMISSED_DELEGATE();

public delegate void PAUSE_MENU_FAST_MODE_PRESSED_DELEGATE();

/// <summary>Lies over a round that the player has paused. The round hears by events how it is left.</summary>
public partial class PAUSE_MENU : POPUP
{
    public BASE_BUTTON resume_button = null!;
    public BASE_BUTTON quit_button = null!;
    public QUIT_POPUP_SO quit_popup_so = null!;

    /// <summary>Asks the player whether to leave.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    public static readonly SIGNAL<PAUSE_MENU_QUIT_PRESSED_DELEGATE> pause_menu_quit_pressed_delegate = new();

    /// <summary>The menu has gone, so the round goes on.</summary>
    public static readonly SIGNAL<PAUSE_MENU_DISMISSED_DELEGATE> pause_menu_dismissed_delegate = new();

    public override void play_appear_anim()
    {
        base.play_appear_anim();
        // Focus starts on resume, so that a confirm key pressed at once goes on with the round.
        World.Input.Focus.MoveTo(resume_button.Node);
    }

    public void resume_button_pressed()
    {
        // A second press does not restart the animation. The check of is_active also lets the
        // question be cancelled when it was asked without the menu.
        if (is_active && !UTILITIES.is_anim_playing(Node.Get<Animator>()!, POPUP_DISAPPEAR_ANIM))
            play_disappear_anim();
    }

    public void quit_button_pressed() => ask_whether_to_quit(quit_game_confirmed);

    /// <summary>Also while the menu itself is not there.</summary>
    public void ask_whether_to_quit(Action quit)
    {
        // The caller decides what confirming does: the quit button passes the signal, and a window
        // being closed passes its own ending of the round.
        show_or_hide_popup.raise?.Invoke(quit_popup_so.get_question(quit_popup_so.body_normal_ls), quit, resume_button_pressed);
        Vantrel_TTS_Singleton.StopSpeech();
    }

    public override void disappear_anim_about_to_finish()
    {
        resume_button.reset_anim_state();
        quit_button.reset_anim_state();
    }

    public override void disappear_anim_finished()
    {
        // Listeners hear of it before the base class finishes the popup.
        pause_menu_dismissed_delegate.raise?.Invoke();
        base.disappear_anim_finished();
    }

    protected override void OnEnabled()
    {
        // While the scene is loading the settings are not read; the next enabling after that shows
        // them.
        if (PARENT_SCENE.is_loading)
            return;

        update_music_setting();
        update_sfx_setting();
        update_fast_mode_settings();
        cheat_buttons_group.SetActive(CHEAT_MANAGER.cheats_enabled);
    }

    static void quit_game_confirmed() => pause_menu_quit_pressed_delegate.raise?.Invoke();
}
