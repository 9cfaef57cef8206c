using System.Security.Cryptography;
using System.Text;

namespace Kelvo.Game;

/// <summary>
/// Makes texts such as sign-in tokens unreadable before they go into a file. The key lies beside the player's files and
/// is the player's alone: a copied or sent-in file gives nothing away.
/// </summary>
public static class SECRETS
{
    const string KEY_FILE_NAME = "key";
    const int KEY_BYTES = 32;

    static readonly int nonce_bytes = AesGcm.NonceByteSizes.MaxSize;
    static readonly int tag_bytes = AesGcm.TagByteSizes.MaxSize;

    static string key_path => Path.Combine(UTILITIES.get_save_data_path(), KEY_FILE_NAME);

    /// <summary>Empty, after an error line, when no key can be kept: then there is no way to read the text again.</summary>
    public static string hide(string text)
    {
        if (text == "" || find_key() is not { } key)
            return "";

        var plain = Encoding.UTF8.GetBytes(text);
        var hidden = new byte[nonce_bytes + tag_bytes + plain.Length];
        var (nonce, tag, content) = split(hidden);
        RandomNumberGenerator.Fill(nonce);

        using var cipher = new AesGcm(key, tag_bytes);
        cipher.Encrypt(nonce, plain, content, tag);
        return Convert.ToBase64String(hidden);
    }

    /// <summary>Empty, after an error line, when the text comes from another machine or is damaged.</summary>
    public static string reveal(string hidden_text)
    {
        if (hidden_text == "")
            return "";

        try
        {
            var (nonce, tag, content) = split(Convert.FromBase64String(hidden_text));
            var plain = new byte[content.Count];
            using var cipher = new AesGcm(read_key() ?? throw new CryptographicException("its key is lost"), tag_bytes);
            cipher.Decrypt(nonce, content, tag, plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"A stored secret can't be read back and is forgotten: {error.Message}");
            return "";
        }
    }

    static (ArraySegment<byte> nonce, ArraySegment<byte> tag, ArraySegment<byte> content) split(ArraySegment<byte> hidden) =>
        (hidden[..nonce_bytes], hidden[nonce_bytes..(nonce_bytes + tag_bytes)], hidden[(nonce_bytes + tag_bytes)..]);

    static byte[]? find_key()
    {
        try
        {
            return read_key() ?? make_key();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GLOBAL.DEBUG_ERROR($"A secret is not stored, since its key can't be: {error.Message}");
            return null;
        }
    }

    static byte[]? read_key()
    {
        try
        {
            return File.Exists(key_path) && File.ReadAllBytes(key_path) is { Length: KEY_BYTES } key ? key : null;
        }
        catch (UnauthorizedAccessException)
        {
            // Another user has played here first. What that key has hidden is lost, and one of the player's own takes its place.
            return null;
        }
    }

    static byte[] make_key()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        var key = RandomNumberGenerator.GetBytes(KEY_BYTES);
        Directory.CreateDirectory(UTILITIES.get_save_data_path());
        File.Delete(key_path);
        using var file = File.Open(key_path, options);
        file.Write(key);
        file.Flush();
        return key;
    }
}
