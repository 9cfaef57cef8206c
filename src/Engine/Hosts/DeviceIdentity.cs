/*
 * Returns the stored GUID, or makes and stores a new one if the file is missing or holds no valid
 * one.
 */
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Hosts;

/// <summary>A random name for this installation, made once and kept with the player's files.</summary>
static class DeviceIdentity
{
    public static string Read(Host host)
    {
        // Made before anything can fail, so there is a name to return even if reading or writing
        // throws.
        var made = Guid.NewGuid().ToString();
        try
        {
            var path = Path.Combine(host.DataFolder, "device");
            if (File.Exists(path) && Guid.TryParse(File.ReadAllText(path), out var known))
                return known.ToString();

            SafeFile.Write(path, made);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            host.WriteLog(LogLevel.Error, $"The device's identity holds only until the program ends: {error.Message}");
        }
        return made;
    }
}
