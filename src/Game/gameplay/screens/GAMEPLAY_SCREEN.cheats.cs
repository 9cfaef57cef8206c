/*
 * Keeps a developer's choice as a shared flag until resume_game calls run_pending_cheat, which
 * hands it to a method that a round can override.
 */
namespace Kelvo.Game;

/// <remarks>Developers choose in the pause menu what happens when the round goes on.</remarks>
public abstract partial class GAMEPLAY_SCREEN
{
    public static readonly SHARED<bool> cheat_post_screen_finished = new();

    public static readonly SHARED<bool> cheat_add_time = new();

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

        // Each flag is cleared before its action, so one choice acts once. If both are set,
        // skipping goes first and the extra time waits for the next resume.
        if (cheat_post_screen_finished.value)
        {
            cheat_post_screen_finished.value = false;
            cheat_skip_section_body();
        }
        else if (cheat_add_time.value)
        {
            cheat_add_time.value = false;
            cheat_add_time_body();
        }
    }
}
