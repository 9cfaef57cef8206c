namespace Kelvo.Engine;

/// <summary>
/// Work that no frame has time for, such as that of disks and other programs. It is done beside the game, one piece after the
/// other, and a piece that fails is only told.
/// </summary>
public sealed class Errands(Action<string> report)
{
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(2);

    Task last = Task.CompletedTask;

    public void Do(Action work) => Do(() =>
    {
        work();
        return Task.CompletedTask;
    });

    public void Do(Func<Task> work)
    {
        var before = last;
        last = Task.Run(async () =>
        {
            await before;
            try
            {
                await work();
            }
            catch (Exception error)
            {
                report(error.Message);
            }
        });
    }

    /// <summary>For the end of the game: waits until everything is done, within reason.</summary>
    public void Finish() => last.Wait(longestWait);
}
