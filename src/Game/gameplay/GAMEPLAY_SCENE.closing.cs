namespace Kelvo.Game;

/// <remarks>Who closes the window in the middle of a round is told first what is lost with it.</remarks>
public abstract partial class GAMEPLAY_SCENE
{
    bool is_decided;

    bool ask_before_closing()
    {
        if (is_loading || is_decided || !F2P_SAVE_MANAGER.get_app_data().is_round_at_stake)
            return false;

        // The question is there already, whoever has asked it.
        if (GENERIC_POPUP_SLIDE.any_active_popup)
        {
            quit_and_close();
            return true;
        }

        if (!TUTORIAL_MANAGER.any_active_popup && !F2P_POPUP.any_active_popup)
            (get_current_screen() as GAMEPLAY_SCREEN)?.pause_game();

        pause_menu.obj.ask_whether_to_quit(quit_and_close);
        return true;
    }

    void quit_and_close()
    {
        GAMEPLAY_DATA.get().game_quit = true;
        finish_gameplay();
        World.Application.Close();
    }
}
