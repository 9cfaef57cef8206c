namespace Kelvo.Game;

/// <remarks>Developers choose in the pause menu what happens when the round goes on.</remarks>
public abstract partial class GAMEPLAY_SCREEN
{
    public static bool cheat_post_screen_finished { get; set; }

    public static bool cheat_add_time { get; set; }

    protected virtual void cheat_add_time_body()
    {
    }

    protected virtual void cheat_skip_section_body()
    {
    }

    void run_pending_cheat()
    {
        if (!CHEAT_MANAGER.cheats_enabled)
            return;

        if (cheat_post_screen_finished)
        {
            cheat_post_screen_finished = false;
            cheat_skip_section_body();
        }
        else if (cheat_add_time)
        {
            cheat_add_time = false;
            cheat_add_time_body();
        }
    }
}
