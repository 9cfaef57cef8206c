using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What lies over the screens of a round: the pause menu, its question and other messages.</remarks>
public abstract partial class GAMEPLAY_SCENE
{
    bool has_said_that_there_are_no_questions;

    public void show_pause_menu()
    {
        if (!pause_menu.obj.is_active)
            pause_menu.obj.show_and_appear();
    }

    /// <summary>What the pause menu asks before the player leaves. Without options the question goes away.</summary>
    protected void show_or_hide_quit_game_info_popup(
        GENERIC_POPUP_PARAMS? options, Action? new_ok_callback, Action? new_cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) =>
        generic_slide_info_popup.obj.show_or_hide(options, new_ok_callback, new_cancel_callback, check);

    // Nobody can press anything any more, so nothing may stay that waits for it.
    void time_expired()
    {
        is_decided = true;
        close_topmost_popup();
        disable_all_interaction();
    }

    // What else lies over the round has its own answer to that key, or none.
    void back_key_pressed()
    {
        if (!close_topmost_popup() && !TUTORIAL_MANAGER.any_active_popup && !F2P_POPUP.any_active_popup)
            (get_current_screen() as GAMEPLAY_SCREEN)?.pause_button_pressed();
    }

    // Whoever leaves the question whether to leave also leaves the pause menu.
    bool close_topmost_popup()
    {
        if (GENERIC_POPUP_SLIDE.any_active_popup)
            generic_slide_info_popup.obj.dismiss();
        else if (pause_menu is { is_valid: true, obj.is_active: true })
            pause_menu.obj.resume_button_pressed();
        else
            return false;

        return true;
    }

    // A game without its question bank says so and leads back.
    bool has_questions()
    {
        var questions = KELVO_QUESTION_MANAGER.get();
        questions.init_for_menus();

        if (questions.has_questions)
            return true;

        if (!has_said_that_there_are_no_questions)
            show_message("NO_QUESTIONS", quit_from_pause_menu);

        has_said_that_there_are_no_questions = true;
        return false;
    }

    protected void show_message(string key, Action answered)
    {
        string text(string part) => new LocalisedText(World.Texts, key + part).Text;
        var message = new GENERIC_POPUP_PARAMS { title = text("_TITLE"), body = text("_TEXT"), ok_text = text("_OK") };
        generic_slide_info_popup.obj.show_popup_with_callback(message, answered, answered);
    }
}
