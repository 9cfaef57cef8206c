using System.Diagnostics;
using System.Text;

namespace Kelvo.Engine.Hosts;

/// <summary>Runs small programs of the player's system. Whatever they do, they end in time and write no more than is wanted.</summary>
public static class SystemProgram
{
    const int MostBytes = 16 * 1024 * 1024;

    public static bool IsInstalled(string program) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, program)));

    /// <summary>Runs it beside the game: no frame has the time that it takes to start one.</summary>
    /// <param name="input">What it reads. Texts go this way: as arguments they could be taken for options, and others could see them.</param>
    /// <returns>What it has written.</returns>
    /// <exception cref="IOException">It is missing or broken, or takes too long.</exception>
    public static Task<byte[]> Run(string program, string[] arguments, string input, TimeSpan longest, CancellationToken stop = default) =>
        Task.Run(() => RunHere(program, arguments, input, longest, stop), stop);

    static async Task<byte[]> RunHere(string program, string[] arguments, string input, TimeSpan longest, CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(longest);
        using var process = Start(program, arguments);
        await using var end = limit.Token.Register(() => End(process));
        try
        {
            var output = Read(process.StandardOutput.BaseStream);
            await process.StandardInput.WriteAsync(input);
            process.StandardInput.Close();
            var written = await output;
            await process.WaitForExitAsync(limit.Token);
            return process.ExitCode == 0 ? written : throw new IOException($"{program} ended with {process.ExitCode}");
        }
        catch (Exception error) when (limit.IsCancellationRequested)
        {
            stop.ThrowIfCancellationRequested();
            throw new IOException($"{program} took longer than {longest.TotalSeconds} seconds", error);
        }
        finally
        {
            End(process);
        }
    }

    static Process Start(string program, string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            StandardInputEncoding = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false),
            CreateNoWindow = true,
        };
        try
        {
            var process = Process.Start(start)!;
            process.BeginErrorReadLine();
            return process;
        }
        catch (System.ComponentModel.Win32Exception error)
        {
            throw new IOException($"{program} can't be started: {error.Message}", error);
        }
    }

    static async Task<byte[]> Read(Stream output)
    {
        using var all = new MemoryStream();
        var part = new byte[64 * 1024];
        while (await output.ReadAsync(part) is > 0 and var read)
        {
            if (all.Length + read > MostBytes)
                throw new IOException("A program of the system writes without end");
            all.Write(part, 0, read);
        }

        return all.ToArray();
    }

    static void End(Process process)
    {
        try
        {
            if (!process.HasExited)
                process.Kill(entireProcessTree: true);
        }
        catch (Exception error) when (error is InvalidOperationException or System.ComponentModel.Win32Exception)
        {
            // It has ended by itself meanwhile.
        }
    }
}
