using System.Globalization;
using System.Reflection;
using System.Runtime.InteropServices;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Hosts;

/// <summary>Keeps the last faults for whoever helps a player: most start the game where nobody sees what it writes.</summary>
public sealed class LogFile(string path)
{
    const int MostBytes = 128 << 10;

    readonly LineFile file = new(path, MostBytes);
    readonly Lock turn = new();
    bool isBegun;

    public string Path => path;

    /// <summary>May be called from any thread.</summary>
    public void Add(string message)
    {
        lock (turn)
        {
            try
            {
                if (!isBegun)
                    file.Add($"Version {Assembly.GetEntryAssembly()?.GetName().Version} on {RuntimeInformation.OSDescription}, {RuntimeInformation.RuntimeIdentifier}");
                isBegun = true;
                file.Add(string.Create(CultureInfo.InvariantCulture, $"{DateTimeOffset.Now:yyyy-MM-dd HH:mm:ss} {message}"));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The disk is full, which is perhaps what the message says. It has been written elsewhere, too.
            }
        }
    }
}
