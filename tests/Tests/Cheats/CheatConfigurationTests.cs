/*
 * Checks what developers can set before the game starts: cheat switches from a file and the scene
 * it begins with. Both tests prepare the file or the preference, start the cheat manager and read
 * the result. In a player's build there is no active manager, and they check that nothing has
 * changed.
 */
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Cheats;

public sealed class CheatConfigurationTests : GameTest
{
    [Fact]
    public void Switches_can_be_set_beforehand_and_what_is_no_value_of_theirs_is_told()
    {
        var folder = Directory.CreateTempSubdirectory("config-").FullName;
        File.WriteAllText(Path.Combine(folder, "local_config.json"), """
            { "CHEATS": { "show_fps": true, "oqs_day": "FRIDAY", "min_slow_internet_seconds": 2, "nothing": 1, "fake_slow_internet": "NONE" } }
            """);
        // The world itself is not needed; making it on this folder is what lets the cheats find
        // the file.
        _ = GameWorld.Make(Host, new AssetFolder(folder));

        KELVO_CHEAT_MANAGER.init();
        Directory.Delete(folder, recursive: true);

        var error = Host.Lines.Where(line => line.Level == Kelvo.Engine.LogLevel.Error).Select(line => line.Message);
        if (KELVO_CHEAT_MANAGER.active is { } cheats)
        {
            Assert.Equal((true, KELVO_CHEAT_MANAGER.OQS_DAY.FRIDAY, 2), (cheats.show_fps, cheats.oqs_day, cheats.min_slow_internet_seconds));
            // The only error is about "NONE", which is no value of its switch. The unknown name
            // "nothing" is passed over in silence.
            Assert.Contains("NONE", Assert.Single(error));
        }
        else
        {
            Assert.False(GLOBAL.IS_DEVELOPMENT_BUILD);
            Assert.Empty(error);
        }
    }

    /// <summary>Players have no other scene than the first one, whatever a preference says.</summary>
    [Theory]
    [InlineData("", 1, SCENE_STYLE.INTRO_SCENE)]
    [InlineData("", 2, SCENE_STYLE.APP_DATA_UTIL_SCENE)]
    [InlineData("", 3, SCENE_STYLE.INTRO_SCENE)]
    [InlineData("Menus", 0, "Menus")]
    public void Developers_choose_with_what_the_game_begins(string before, int presses, string scene)
    {
        if (before != "")
            World.Preferences.Set("FIRST_SCENE", before);

        KELVO_CHEAT_MANAGER.init();
        // From no preference the first press gives the intro, the second the data scene and the
        // third the intro again.
        for (; presses > 0; presses--)
            KELVO_CHEAT_MANAGER.active?.toggle_first_scene();

        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD ? scene : SCENE_STYLE.INTRO_SCENE, SCENE_STYLE.FIRST_SCENE);
    }
}
