/*
 * Checks that PrivateFolder.Make closes a new folder, or an old one that is the game's own, to
 * other users, but leaves an old foreign one as it was.
 */
namespace Kelvo.Tests.App;

public sealed class PrivateFolderTests : IDisposable
{
    const UnixFileMode Open = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute | UnixFileMode.OtherRead | UnixFileMode.OtherExecute;

    readonly string folder = Directory.CreateTempSubdirectory("private-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("new", true, false)]
    [InlineData("new", false, false)]
    [InlineData("old", true, false)]
    [InlineData("old", false, true)]
    public void Nobody_else_reads_the_saved_game_and_a_folder_of_other_things_keeps_its_rights(string name, bool isOwn, bool isOpen)
    {
        if (OperatingSystem.IsWindows())
            return;

        // The rights are set after creating the folder, because the process's umask could take
        // some away during creation.
        File.SetUnixFileMode(Directory.CreateDirectory(Path.Combine(folder, "old")).FullName, Open);
        var path = Path.Combine(folder, name);
        PrivateFolder.Make(path, isOwn);

        Assert.Equal(isOpen, File.GetUnixFileMode(path).HasFlag(UnixFileMode.OtherRead));
    }
}
