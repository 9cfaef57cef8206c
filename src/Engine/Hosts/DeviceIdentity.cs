using Kelvo.Engine.Files;

namespace Kelvo.Engine.Hosts;

/// <summary>A random name for this installation, made once and kept with the player's files.</summary>
static class DeviceIdentity
{
    public static string Read(string folder)
    {
        var path = Path.Combine(folder, "device");
        if (File.Exists(path) && Guid.TryParse(File.ReadAllText(path), out var known))
            return known.ToString();

        var made = Guid.NewGuid().ToString();
        SafeFile.Write(path, made);
        return made;
    }
}
