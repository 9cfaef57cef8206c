/*
 * Types values into the developers' saved-data scene and checks what it then shows or stores. The
 * constructor loads that scene into a session and lets it run for 30 steps. The tests call its
 * update handlers and read the outcome from Shown, the data folder or the app data record.
 */
using Kelvo.Game;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Developers;

public sealed class SavedDataTests : SessionTest
{
    const string Token = "a token that nobody may see";

    readonly APP_DATA_UTIL scene;

    public SavedDataTests() : base(withAssets: true)
    {
        World.MakeCurrent();
        KELVO_SAVE_MANAGER.init();
        Finish(UTILITIES.load_scene("Assets/Scenes/Development/AppDataUtil"));
        scene = World.Scenes.Active.Roots.Select(root => root.Get<APP_DATA_UTIL>()).First(found => found != null)!;
        Step(30);
    }

    /// <summary>
    /// Steps twice before reading, so that the text has caught up with the handler called just
    /// before.
    /// </summary>
    string Shown
    {
        get
        {
            Step(2);
            return scene.info_box.ShownText;
        }
    }

    [Fact]
    public void Tokens_are_neither_shown_nor_stored_as_they_are_typed()
    {
        scene.on_update_gc_token(Token);
        scene.on_update_refresh_token(Token);

        Assert.Contains("A.gc_token:\tstored", Shown);
        Assert.Contains("B_RT:\tstored", Shown);
        Assert.DoesNotContain(Token, Shown);
        Assert.All(Directory.GetFiles(Host.DataFolder), file => Assert.DoesNotContain(Token, File.ReadAllText(file)));
    }

    /// <summary>
    /// Empty text leaves the stored token alone, while the word null removes it and leaves B_AT
    /// stored.
    /// </summary>
    [Fact]
    public void A_token_goes_only_when_that_is_asked_for()
    {
        scene.on_update_refresh_token("");
        Assert.Contains("B_RT:\tstored", Shown);

        scene.on_update_refresh_token("null");
        Assert.Contains("B_RT:\tnone", Shown);
        Assert.Contains("B_AT:\tstored", Shown);
    }

    [Theory]
    [InlineData("0", "01/01/1601 00:00:00 UTC")]
    [InlineData("2024-01-01 12:00", "01/01/2024 12:00:00 UTC")]
    public void The_expiry_can_be_typed_as_it_is_stored_or_as_a_date(string typed, string shown)
    {
        scene.on_update_expires(typed);
        // Neither this, which is no date, nor year 1, which lies before file times begin in 1601,
        // replaces the value typed first.
        scene.on_update_expires("tomorrow");
        scene.on_update_expires("0001-01-01");

        Assert.Contains($"B_EX:\t{shown}", Shown);
    }

    [Fact]
    public void Only_numbers_change_the_record_of_this_device()
    {
        // This id does not fit into 32 bits; the text after it leaves it unchanged.
        scene.on_update_user_id("12345678901");
        scene.on_update_user_id("me");
        scene.on_update_player_xp("70");

        Assert.Equal((12345678901, 70), (F2P_SAVE_MANAGER.get_app_data().user_id, F2P_SAVE_MANAGER.get_app_data().player_xp));
    }
}
