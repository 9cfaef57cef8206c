using System.Text;

namespace Kelvo.Engine.Files;

/// <summary>Writes a file so that, whatever happens meanwhile, either the old or the new content is there in full.</summary>
public static class SafeFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <param name="durable">Waits for the disk, so that the file also survives a loss of power. That takes longer than a frame may.</param>
    public static void Write(string path, byte[] bytes, bool durable = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var whole = path + ".new";

        // Another user may have left one, which only its owner can write to.
        File.Delete(whole);
        using (var file = File.Create(whole))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: durable);
        }

        File.Move(whole, path, overwrite: true);
    }
}
