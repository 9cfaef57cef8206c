/*
 * Searches the shipped files for faults, for components that no file places and for menu screens
 * that cannot be opened. The one test gathers the three lists before it fails, so a single run
 * names everything that is amiss.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Tests.Sources;

namespace Kelvo.Tests.Files;

public class ShippedAssetsTests() : GameTest(withAssets: true)
{
    /// <summary>No file needs to place them.</summary>
    static readonly Type[] madeByCode =
    [
        typeof(AD_MANAGER), typeof(ADDRESSABLE_AUTO_RELEASE), typeof(ANALYTICS_MANAGER), typeof(KELVO_CHEAT_MANAGER), typeof(FADE_AUDIO_SOURCE),
        typeof(KELVO_SAVE_MANAGER), typeof(KELVO_SIGNIN_MANAGER), typeof(LEADERBOARDS_MANAGER), typeof(OUR_TTS), typeof(SANITY_CHECK), typeof(SESSION_MONITOR), typeof(SOUND_UPDATER), typeof(Vantrel_TTS_Singleton),
        typeof(APPSFLYER_MANAGER), typeof(OUR_MAILCHIMP_MANAGER), typeof(OUR_MORE_GAMES_MANAGER), typeof(OUR_SERVER_MANAGER),
        typeof(DEBUG_WINDOW),
    ];

    [Fact]
    public void Nothing_is_wrong_in_the_files_that_are_shipped()
    {
        var check = new AssetCheck(World);
        var faults = check.FindFaults();
        // A type counts as placed if it or a type derived from it is placed or made by code. A new
        // component that is only created by code therefore has to be added to the list above.
        // Types in the devtools folder are expected in files only in development builds.
        var unplaced = typeof(ENGINE).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
            .Where(type => !check.Placed.Concat(madeByCode).Any(type.IsAssignableFrom))
            // The folder is a kit, from which a scene takes what it needs.
            .Where(type => GameSources.FolderOf(type) != "layout")
            .Where(type => GLOBAL.IS_DEVELOPMENT_BUILD || GameSources.FolderOf(type) != "devtools")
            .ToArray();

        string[] amiss =
        [
            .. faults,
            .. unplaced.Select(type => $"{type.Name} is in no scene or template: no player meets it"),
            .. ScreensWithoutRow().Select(screen => $"{screen} has no row in MENUS_SCENE.table.cs: nothing can open it"),
        ];

        // Joins the findings into the message, which a plain check for an empty list might
        // shorten.
        Assert.True(amiss.Length == 0, string.Join('\n', amiss));
    }

    /// <summary>
    /// Takes the files in the Menus folder without their extensions and removes those that a row of
    /// the menu table refers to. Both sides are compared as text, so the names must match exactly.
    /// </summary>
    IEnumerable<string> ScreensWithoutRow() =>
        World.Assets.Files.Select(file => Path.ChangeExtension(World.Assets.NameOf(file), null))
            .Where(screen => screen.StartsWith(MENUS_SCENE.FOLDER_OF_SCREENS + "Menus/"))
            .Except(AddRoot().Add<MENUS_SCENE>().rows.Select(row => $"{row.scene_reference}"));
}
