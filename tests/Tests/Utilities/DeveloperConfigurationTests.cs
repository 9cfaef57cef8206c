/*
 * Checks that values from local_config.json are used in development builds and the given defaults
 * in others. The expectations follow GLOBAL.IS_DEVELOPMENT_BUILD, so the test holds in both.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Utilities;

public sealed class DeveloperConfigurationTests : GameTest
{
    [Fact]
    public void Only_developers_builds_read_the_developers_configuration()
    {
        var folder = Directory.CreateTempSubdirectory("config-").FullName;
        File.WriteAllText(Path.Combine(folder, "local_config.json"), """{ "game_version": "9.9.9", "xp": "12", "CHEATS": { "show_fps": true } }""");
        // The world is made for its effect alone: it brings the folder within reach of the static
        // UTILITIES.
        _ = new World(Host, new AssetFolder(folder));

        var isRead = GLOBAL.IS_DEVELOPMENT_BUILD;
        Assert.Equal(isRead ? "9.9.9" : "1.0", UTILITIES.get_config_value("game_version", "1.0"));
        // The file holds "12" as text; the int default makes it a number.
        Assert.Equal(isRead ? 12 : 100, UTILITIES.get_config_value("xp", 100));
        Assert.Equal(isRead ? 1 : 0, UTILITIES.get_config_value("CHEATS").Count);
        Assert.False(UTILITIES.has_config_value("nothing"));
        Directory.Delete(folder, recursive: true);
    }
}
