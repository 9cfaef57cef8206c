/*
 * Checks how server messages and texts of several lines are turned into what the player reads,
 * using one small table of texts written for the test.
 */
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Utilities;

public sealed class LocalisedTextTests : GameTest
{
    readonly WrittenAssets assets = new(
        ("Texts/en-GB/mail.json", """{ "WON": "{0} won in {1}", "ROME": "Rome", "LUCK": "Well done\nNice", "BYE": "Bye" }"""));

    /// <summary>
    /// The helpers take no world as argument, so the one with these texts must be made the current
    /// one.
    /// </summary>
    public LocalisedTextTests() => assets.World.MakeCurrent();

    public override void Dispose()
    {
        assets.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// After "~!" comes a JSON array: first a key, then arguments. An argument with "/" is taken
    /// literally, another is looked up as a key, and null gives nothing. A broken array gives an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData("Hello {0}", "Hello {0}")]
    [InlineData("~Hello", "~Hello")]
    [InlineData("""~!["BYE"]""", "Bye")]
    [InlineData("""~!["WON","/ROME","ROME"]""", "ROME won in Rome")]
    [InlineData("""~!["WON",null,"/{0}"]""", " won in {0}")]
    [InlineData("~!null", "")]
    [InlineData("~![]", "")]
    [InlineData("~![", "")]
    public void Messages_of_the_server_are_read_in_the_players_language(string message, string text) =>
        Assert.Equal(text, F2P_UTILITIES.get_possibly_encoded_localized_string(message));

    [Fact]
    public void One_of_several_lines_is_chosen()
    {
        var reference = new LocalisedText(assets.World.Texts, "LUCK");

        // Fifty draws make it very unlikely that one of the two lines is missed; sorting makes
        // their order irrelevant.
        Assert.Equal(["Nice", "Well done"], Enumerable.Range(0, 50).Select(_ => F2P_UTILITIES.get_random_localized_string(reference)).Distinct().Order());
    }
}
