/*
 * Starts a virtual X display and, on it, this test assembly as a program of its own, then compares
 * the lines that the program prints.
 */
using System.Diagnostics;

namespace Kelvo.Tests.Drawing;

public class WindowTests
{
    [InstalledTheory("Xvfb")]
    [InlineData("Software")]
    [InlineData("OpenGl")]
    public async Task A_window_draws_takes_a_click_and_closes_when_everything_is_finished(string drawing)
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromMinutes(5));
        var folder = Directory.CreateTempSubdirectory("display-");
        // Xvfb chooses a free display number and writes it to its output, and it keeps the screen
        // in a file in the folder, whose path the program gets.
        using var display = Start("Xvfb", ["-displayfd", "1", "-screen", "0", "640x800x24", "-fbdir", folder.FullName]);
        try
        {
            var number = await display.StandardOutput.ReadLineAsync(limit.Token);
            using var program = Start(
                Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet",
                [typeof(WindowTests).Assembly.Location, WindowedProgram.Command, drawing, Path.Combine(folder.FullName, "Xvfb_screen0")],
                $":{number}");
            // After five minutes the program is killed, which ends its output; the reads below
            // therefore need no token, and the comparison fails instead.
            await using var late = limit.Token.Register(program.Kill);
            // Read before waiting for the exit, since a full pipe would stop the program.
            var said = await program.StandardOutput.ReadToEndAsync(CancellationToken.None);
            await program.WaitForExitAsync(CancellationToken.None);

            Assert.Equal(["#ffff0000", "#ff00ff00", "finished", "closed"], said.Split('\n', StringSplitOptions.RemoveEmptyEntries));
            Assert.Equal(0, program.ExitCode);
        }
        finally
        {
            display.Kill();
            // The display must be gone before its folder is deleted.
            await display.WaitForExitAsync(CancellationToken.None);
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// With a display given, SDL is held to X11, so the window cannot open on another desktop.
    /// </summary>
    static Process Start(string program, string[] arguments, string? display = null)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        if (display != null)
        {
            start.Environment["DISPLAY"] = display;
            start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        }

        return Process.Start(start)!;
    }
}
