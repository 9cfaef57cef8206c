namespace Kelvo.Engine;

public enum LogLevel { Information, Warning, Error }

/// <summary>One line for each message, as it stands. Any thread can write, also after the end of the world.</summary>
public sealed class Log(World world)
{
    /// <summary>
    /// Raised after a line was written; tests and developer windows listen. They belong to the world: what others write while
    /// it doesn't run is told in its next frame.
    /// </summary>
    public event Action<LogLevel, string>? Written;

    public void Information(string message) => Write(LogLevel.Information, message);

    public void Warning(string message) => Write(LogLevel.Warning, message);

    public void Error(string message) => Write(LogLevel.Error, message);

    public void Write(LogLevel level, string message)
    {
        world.Host.WriteLog(level, message);
        if (Written == null)
            return;

        if (World.Current == world)
            Tell(level, message);
        else
            world.MainThread.Post(() => Tell(level, message));
    }

    void Tell(LogLevel level, string message)
    {
        try
        {
            if (!world.HasEnded)
                Written?.Invoke(level, message);
        }
        catch (Exception error)
        {
            // Not for the listeners: they would fail again.
            world.Host.WriteLog(LogLevel.Error, $"Whoever reads the log failed: {error}");
        }
    }
}
