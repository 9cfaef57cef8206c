using System.IO.Pipes;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Kelvo.Engine.Hosts;

/// <summary>
/// Lets one program at a time use a data folder. A second one hands over the address by which it was opened, and leaves.
/// </summary>
public sealed partial class DataFolderLock : IDisposable
{
    const int AnyProgram = -1;

    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(1);

    readonly FileStream file;
    readonly CancellationTokenSource end = new();
    readonly string pipe;
    Task listening = Task.CompletedTask;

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
    /// <returns>False when nobody answers within two seconds.</returns>
    public static bool HandOver(string folder, string address)
    {
        // Windows lets only the program come to the front that was clicked, and whom that one allows it.
        if (OperatingSystem.IsWindows())
            AllowSetForegroundWindow(AnyProgram);

        try
        {
            using var other = new NamedPipeClientStream(".", PipeOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            other.Connect(TimeSpan.FromSeconds(2));
            other.Write(Encoding.UTF8.GetBytes(address));
            return true;
        }
        catch (Exception error) when (error is TimeoutException || IsFaultOfPipe(error))
        {
            return false;
        }
    }

    /// <summary>Calls back, on any thread, for each program that hands over its address.</summary>
    public Task Listen(Action<string> handedOver) => listening = ListenToTheEnd(handedOver);

    /// <summary>The program closes: whoever is started from now on waits for the folder instead.</summary>
    public void StopListening()
    {
        end.Cancel();

        // It still removes its pipe. Whoever lets the process end meanwhile leaves that behind, or crashes.
        Task.WaitAny([listening], longestWait);
    }

    async Task ListenToTheEnd(Action<string> handedOver)
    {
        try
        {
            // One for all of them: whoever came between two would not be heard.
            using var server = new NamedPipeServerStream(pipe, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            while (!end.IsCancellationRequested)
            {
                if (await Receive(server).ConfigureAwait(false) is { } address)
                    handedOver(address);
            }
        }
        catch (Exception error) when (error is OperationCanceledException || IsFaultOfPipe(error))
        {
            // Closed, or the system gives no pipes: then later programs merely leave without a word.
        }
    }

    public void Dispose()
    {
        StopListening();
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

    /// <summary>None if it came to nothing: somebody else's program was refused, or it left before it was done.</summary>
    async Task<string?> Receive(NamedPipeServerStream server)
    {
        try
        {
            await server.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
            try
            {
                return await ReadAddress(server).ConfigureAwait(false);
            }
            finally
            {
                server.Disconnect();
            }
        }
        catch (Exception error) when (IsFaultOfPipe(error))
        {
            return null;
        }
    }

    async Task<string> ReadAddress(Stream stream)
    {
        // More than any address needs; whoever sends more is cut off.
        var buffer = new byte[4096];
        var length = await stream.ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false, end.Token).ConfigureAwait(false);
        return Encoding.UTF8.GetString(buffer, 0, length);
    }

    // The last one: outside of Windows the folder's name can be too long.
    static bool IsFaultOfPipe(Exception error) =>
        error is IOException or UnauthorizedAccessException or SocketException or ArgumentOutOfRangeException;

    // Outside of Windows it is a file. In the folder itself nobody else's is in the way, and whatever link leads there finds it.
    static string PipeOf(string folder) => OperatingSystem.IsWindows() ? $"kelvo-{HashOf(folder)}" : Path.GetFullPath(Path.Combine(folder, "in-use.pipe"));

    static string HashOf(string folder)
    {
        var name = Directory.ResolveLinkTarget(folder, returnFinalTarget: true)?.FullName ?? Path.GetFullPath(folder);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name.ToUpperInvariant())))[..16];
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(int process);
}
