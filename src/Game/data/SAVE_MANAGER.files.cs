using Kelvo.Engine.Files;

namespace Kelvo.Game;

public abstract partial class SAVE_MANAGER
{
    // Beside each file lies a copy of it as it was last read whole. A file that can't be read is kept for whoever asks for it.
    const string LAST_GOOD = ".last";
    const string DAMAGED = ".damaged";

    const long LARGEST_FILE_BYTES = 16 << 20;

    public static string get_save_file_path(string file_name) => Path.Combine(UTILITIES.get_save_data_path(), file_name);

    /// <summary>Replaces the file as a whole. When that fails, play goes on and the next save tries again.</summary>
    /// <returns>Whether it could be written.</returns>
    public static bool save_body(string file_name, object saved_object) =>
        change_files(() => SafeFile.Write(get_save_file_path(file_name), SAVED_FILE_WRITER.write(saved_object), durable: false));

    /// <summary>The record in the file, else in its last good copy; nothing when neither is there and whole.</summary>
    public static T? load_body<T>(string file_name) where T : class, new()
    {
        var path = get_save_file_path(file_name);

        if (read<T>(path) is not { } stored)
            return read<T>(path + LAST_GOOD);

        change_files(() => SafeFile.Write(path + LAST_GOOD, File.ReadAllBytes(path), durable: false));
        return stored;
    }

    public static void delete_file(string file_name) => change_files(() =>
    {
        File.Delete(get_save_file_path(file_name));
        File.Delete(get_save_file_path(file_name) + LAST_GOOD);
    });

    static T? read<T>(string path) where T : class, new()
    {
        if (!File.Exists(path))
            return null;

        try
        {
            using var file = File.OpenRead(path);
            return file.Length <= LARGEST_FILE_BYTES ? SAVED_FILE_READER.read<T>(file) : throw new IOException("It is too large");
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"Exception when loading data: {error.Message}");
            change_files(() => File.Move(path, path + DAMAGED, overwrite: true));
            return null;
        }
    }

    static bool change_files(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GLOBAL.DEBUG_ERROR($"A local file can't be changed: {error.Message}");
            return false;
        }
    }
}
