namespace Kelvo.Engine.Hosts.Notifications;

/// <param name="Id">By which the game knows it again.</param>
/// <param name="Picture">A PNG file, for systems that can show one.</param>
public sealed record Reminder(string Id, string Text, DateTimeOffset Time, byte[]? Picture);

/// <summary>
/// Messages that the system is to show while the game is minimised. The host looks after them, because no frame passes then;
/// with the program they are gone.
/// </summary>
public sealed class Reminders(Host host)
{
    readonly List<Reminder> waiting = [];
    readonly Lazy<SystemNotifications?> system = new(host.FindNotifications);

    // Nothing can be taken back before it is there.
    readonly Errands errands = new(fault => host.WriteLog(LogLevel.Warning, $"The system shows no message: {fault}"));

    public IReadOnlyList<Reminder> Waiting => waiting;

    /// <summary>The last one that was shown since all were taken back; it may be what brings the player back.</summary>
    public Reminder? Shown { get; private set; }

    public void Add(string id, string text, TimeSpan wait, byte[]? picture = null) => waiting.Add(new Reminder(id, text, host.UtcNow + wait, picture));

    /// <summary>Takes back all of them, also what can still be seen.</summary>
    public void Clear()
    {
        waiting.Clear();
        if (Shown == null)
            return;

        Shown = null;
        Do(notifications => notifications.Hide());
    }

    internal void ShowDue()
    {
        while (waiting.Count > 0 && waiting.MinBy(reminder => reminder.Time)! is var next && next.Time <= host.UtcNow)
        {
            waiting.Remove(next);
            Shown = next;
            Do(notifications => notifications.Show(host.GameName, next.Text, next.Picture));
        }
    }

    void Do(Func<SystemNotifications, Task> next) =>
        errands.Do(() => system.Value is { } notifications ? next(notifications) : Task.CompletedTask);
}
