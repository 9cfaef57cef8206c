namespace Kelvo.Game;

/// <remarks>The season stays the same while tokens or rewards of it are on their way.</remarks>
public partial class BATTLE_PASS_MANAGER
{
    int get_pass_lock_count;

    /// <summary>There is a new season to ask for, as soon as that is allowed.</summary>
    bool waiting_to_get_pass;

    public bool getting_new_pass => !getting_new_pass_completion_task.IsCompleted;

    public Task getting_new_pass_completion_task => get_pass_task_completion_source?.Task ?? Task.CompletedTask;

    public bool can_get_pass_now => get_pass_lock_count == 0;

    /// <summary>For whatever may bring tokens or takes rewards of the season.</summary>
    public static async Task<T> keep_pass_during<T>(Func<Task<T>> grant)
    {
        var manager = get();
        await manager.getting_new_pass_completion_task;
        manager.lock_getting_new_pass();

        try
        {
            return await grant();
        }
        finally
        {
            manager.unlock_getting_new_pass();
        }
    }

    public void lock_getting_new_pass() => get_pass_lock_count++;

    public void unlock_getting_new_pass()
    {
        if (can_get_pass_now)
            return;

        get_pass_lock_count--;

        if (waiting_to_get_pass)
            get_pass_when_allowed();
    }

    void get_pass_when_allowed()
    {
        if (getting_new_pass)
            return;

        if (can_get_pass_now)
            ENGINE.world.MainThread.Forget(get_pass());
        else
            waiting_to_get_pass = true;
    }
}
