/*
 * Checks what the program keeps in its data folder and how two programs share that folder.
 * DataFolderLock gives the folder to one holder at a time: Take returns null for the next, which
 * passes its address on with HandOver to the callback of the holder's Listen. Other tests cover
 * preferences, the device's identity and the log, mostly by opening the same folder again as a
 * later run would. Each test has a temporary folder that Dispose deletes.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Hosts.Window;

namespace Kelvo.Tests.Hosts;

public sealed class DataFolderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("data-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_second_program_hands_its_address_over_and_gets_the_folder_only_after_the_first_has_left()
    {
        var first = DataFolderLock.Take(folder)!;
        var handedOver = new TaskCompletionSource<string>();
        // Listens in the background. The task is kept so that its end can be awaited after the
        // lock is released.
        var listening = first.Listen(handedOver.SetResult);

        Assert.Null(DataFolderLock.Take(folder));
        Assert.True(DataFolderLock.HandOver(folder, "kelvo://open/shop"));
        Assert.Equal("kelvo://open/shop", await handedOver.Task.WaitAsync(TimeSpan.FromMinutes(5)));

        first.StopListening();
        // Once listening has stopped, an address is refused instead of being lost, although the
        // folder is still held.
        Assert.False(DataFolderLock.HandOver(folder, "kelvo://open/shop"));
        first.Dispose();
        await listening.WaitAsync(TimeSpan.FromMinutes(5));
        using var second = DataFolderLock.Take(folder);
        Assert.NotNull(second);
    }

    [Fact]
    public void Files_that_only_another_user_can_write_to_keep_nobody_out()
    {
        // Creates the files of an earlier run first, including a leftover preferences.json.new, so
        // that they exist before they are protected below.
        var lines = Path.Combine(folder, "lines");
        new LineFile(lines, 100).Add("one");
        DataFolderLock.Take(folder)!.Dispose();
        MakePreferences(out _).Set("FIRST_SCENE", "Menus");
        File.Copy(Path.Combine(folder, "preferences.json"), Path.Combine(folder, "preferences.json.new"));
        using var user = new OrdinaryUser(folder);
        foreach (var file in Directory.GetFiles(folder))
            OrdinaryUser.Protect(file, canBeRead: true);

        using var first = DataFolderLock.Take(folder);
        Assert.NotNull(first);
        // The lock must still keep a second program out when its file cannot be written.
        Assert.Null(DataFolderLock.Take(folder));
        MakePreferences(out _).Set("FIRST_SCENE", "Intro");
        Assert.Equal("Intro", MakePreferences(out _).Get("FIRST_SCENE"));
        new LineFile(lines, 100).Add("two");
        Assert.Equal(["one", "two"], File.ReadAllLines(lines));
    }

    [Fact]
    public async Task A_program_that_comes_by_a_link_hands_over_too()
    {
        using var first = DataFolderLock.Take(folder)!;
        var handedOver = new TaskCompletionSource<string>();
        _ = first.Listen(handedOver.SetResult);

        var link = Directory.CreateSymbolicLink(folder + "-link", folder);
        try
        {
            // The link and the folder are different paths to one place, so the address has to
            // reach the holder listening under the other path.
            DataFolderLock.HandOver(link.FullName, "kelvo://open/shop");
            Assert.Equal("kelvo://open/shop", await handedOver.Task.WaitAsync(TimeSpan.FromMinutes(5)));
        }
        finally
        {
            // The link lies beside the folder, so Dispose would not remove it.
            link.Delete();
        }
    }

    /// <summary>
    /// Changing to another user with setpriv takes administrator rights.
    /// </summary>
    [AdministratorFact]
    public async Task A_program_of_another_user_is_refused_and_the_next_one_is_heard()
    {
        using var first = DataFolderLock.Take(folder)!;
        var handedOver = new TaskCompletionSource<string>();
        var listening = first.Listen(handedOver.SetResult);

        // Opens the folder to everybody, so that file permissions do not stop the other user
        // before the listener can refuse.
        await SystemProgram.Run("chmod", ["-R", "777", folder], "", TimeSpan.FromMinutes(1));
        string[] connect = ["perl", "-MIO::Socket::UNIX", "-e", "IO::Socket::UNIX->new(Peer => $ARGV[0]) or die $!", Path.Combine(folder, "in-use.pipe")];
        await SystemProgram.Run("setpriv", ["--reuid=65534", "--regid=65534", "--clear-groups", .. connect], "", TimeSpan.FromMinutes(1));

        // Shows that the refused connection has not ended the listening.
        DataFolderLock.HandOver(folder, "kelvo://open/shop");
        Assert.Equal("kelvo://open/shop", await handedOver.Task.WaitAsync(TimeSpan.FromMinutes(5)));
        Assert.False(listening.IsCompleted);
    }

    [Fact]
    public async Task Whatever_lies_where_programs_would_meet_both_go_on()
    {
        // A directory that is not empty cannot be replaced like a leftover file, so no meeting
        // place can be made here.
        Directory.CreateDirectory(Path.Combine(folder, "in-use.pipe", "full"));
        using var first = DataFolderLock.Take(folder)!;

        // Listening has to end by itself and without an exception, and handing over must not throw
        // either.
        await first.Listen(_ => { }).WaitAsync(TimeSpan.FromMinutes(5));
        DataFolderLock.HandOver(folder, "");
    }

    [Fact]
    public void Preferences_and_the_devices_identity_outlive_the_program()
    {
        var identity = new DesktopHost(folder).DeviceId;
        var preferences = MakePreferences(out _);
        preferences.Set("FIRST_SCENE", "Menus");
        preferences.Set("language", "en");
        preferences.Remove("language");

        // A second host on the same folder has to find the identity that the first one used.
        Assert.Equal(identity, new DesktopHost(folder).DeviceId);
        Assert.Equal("Menus", MakePreferences(out _).Get("FIRST_SCENE"));
        // The removal must be saved too, or the old language would come back.
        Assert.Equal("none", MakePreferences(out _).Get("language", "none"));
    }

    [Fact]
    public void Faults_are_kept_beside_the_saved_game_as_long_as_there_is_a_place_for_them()
    {
        var host = new DesktopHost(folder);
        host.WriteLog(LogLevel.Information, "The player is Guest4711");
        host.WriteLog(LogLevel.Error, "The shop has no door");
        // Its folder does not exist, and writing there must pass without an exception.
        new DesktopHost(Path.Combine(folder, "missing")).WriteLog(LogLevel.Error, "Nobody can keep this");

        var kept = File.ReadAllText(host.LogPath);
        Assert.EndsWith(" The shop has no door\n", kept, StringComparison.Ordinal);
        // Information is not written to the file, so the player's name stays out of it.
        Assert.DoesNotContain("Guest4711", kept, StringComparison.Ordinal);
    }

    [Fact]
    public void Damaged_preferences_are_reported_and_start_anew()
    {
        // Breaks off in the middle of a value, as a half-written file would.
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{\"FIRST_SCENE\": \"Me");
        var preferences = MakePreferences(out var host);

        Assert.Equal("Intro", preferences.Get("FIRST_SCENE", "Intro"));
        Assert.Single(host.Lines, line => line.Level == LogLevel.Error);
    }

    /// <summary>
    /// Makes a new world at each call. Two calls share nothing but the folder, so a value that the
    /// second one finds has been through the file.
    /// </summary>
    Preferences MakePreferences(out HeadlessHost host)
    {
        host = new HeadlessHost(folder);
        return new World(host, new AssetFolder("none")).Preferences;
    }
}
