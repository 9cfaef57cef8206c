using System.Text;

namespace Kelvo.Engine.Files;

/// <summary>Writes a file so that, whatever happens meanwhile, either the old or the new content is there in full.</summary>
public static class SafeFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public static void Write(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var whole = path + ".new";
        using (var file = File.Create(whole))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        File.Move(whole, path, overwrite: true);
    }
}
