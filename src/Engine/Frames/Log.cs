using Kelvo.Engine.Hosts;

namespace Kelvo.Engine;

public enum LogLevel { Information, Warning, Error }

/// <summary>One line for each message, as it stands.</summary>
public sealed class Log(Host host)
{
    /// <summary>Raised after a line was written; tests and developer windows listen.</summary>
    public event Action<LogLevel, string>? Written;

    public void Information(string message) => Write(LogLevel.Information, message);

    public void Warning(string message) => Write(LogLevel.Warning, message);

    public void Error(string message) => Write(LogLevel.Error, message);

    public void Write(LogLevel level, string message)
    {
        host.WriteLog(level, message);
        Written?.Invoke(level, message);
    }
}
