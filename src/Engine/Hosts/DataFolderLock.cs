using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Kelvo.Engine.Hosts;

/// <summary>
/// Lets one program at a time use a data folder. A second one hands over the address by which it was opened, and leaves.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    readonly FileStream file;
    readonly CancellationTokenSource end = new();
    readonly string pipe;

    DataFolderLock(FileStream file, string pipe)
    {
        this.file = file;
        this.pipe = pipe;
    }

    /// <summary>None if another program has the folder.</summary>
    /// <exception cref="IOException">Nothing can be written there.</exception>
    /// <exception cref="UnauthorizedAccessException">The player may not write there.</exception>
    public static DataFolderLock? Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            return new DataFolderLock(Lock(Path.Combine(folder, "in-use")), PipeOf(folder));
        }
        catch (IOException)
        {
            // A folder that nothing can be written to is refused in the same way, and then this fails too.
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), bufferSize: 1, FileOptions.DeleteOnClose).Dispose();
            return null;
        }
    }

    /// <summary>Tells the program that has the folder to come to the front and open the address, which may be empty.</summary>
    public static void HandOver(string folder, string address)
    {
        try
        {
            using var other = new NamedPipeClientStream(".", PipeOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            other.Connect(TimeSpan.FromSeconds(2));
            other.Write(Encoding.UTF8.GetBytes(address));
        }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException)
        {
            // The other program is just closing or does not answer; there is nothing left to do here.
        }
    }

    /// <summary>Calls back, on any thread, for each program that hands over its address.</summary>
    public async Task Listen(Action<string> handedOver)
    {
        try
        {
            while (!end.IsCancellationRequested)
            {
                using var server = new NamedPipeServerStream(pipe, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await server.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
                handedOver(await ReadAddress(server).ConfigureAwait(false));
            }
        }
        catch (Exception error) when (error is OperationCanceledException or IOException)
        {
            // Closed, or the system gives no pipes: then later programs merely leave without a word.
        }
    }

    public void Dispose()
    {
        end.Cancel();
        file.Dispose();
    }

    static FileStream Lock(string path)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (UnauthorizedAccessException) when (File.Exists(path))
        {
            // Another user has left it, or it came back from a disc with the saved game. To read it is enough on most disks.
            return new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None);
        }
    }

    async Task<string> ReadAddress(Stream stream)
    {
        // More than any address needs; whoever sends more is cut off.
        var buffer = new byte[4096];
        var length = await stream.ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false, end.Token).ConfigureAwait(false);
        return Encoding.UTF8.GetString(buffer, 0, length);
    }

    static string PipeOf(string folder) =>
        "kelvo-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];
}
