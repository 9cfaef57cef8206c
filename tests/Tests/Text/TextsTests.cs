/*
 * Runs text tables and localised labels on files in a temporary folder. A test writes its files
 * with Write before MakeWorld, so that they are there whenever the world reads them. Lines returns
 * what the world logged through its headless host, which is how reports of faulty texts are
 * counted. Dispose removes the folder.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;

namespace Kelvo.Tests.Text;

public sealed class TextsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no test sees the files of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("texts").FullName;

    [Fact]
    public void All_files_of_a_language_make_up_one_table()
    {
        Write("en-GB/menus.json", """{ "PLAY": "Play", "WON": "{0} won £{1:N0}", "POWER": "{power}" }""");
        // The comma before the closing brace is deliberate: it must be accepted without a logged
        // line.
        Write("en-GB/rounds.json", """{ "TIME_UP": "Time is up", }""");
        // A subfolder makes a table of its own, so PLAY can be "Playa" in Names and "Play" in the
        // default table.
        Write("en-GB/Names/names.json", """{ "PLAY": "Playa" }""");
        var world = MakeWorld();

        // Without arguments braces are left as they are, and a null key gives an empty text.
        Assert.Equal(["Play", "Time is up", "{power}", ""], new[] { "PLAY", "TIME_UP", "POWER", null }.Select(key => world.Texts.Get(key)));
        Assert.Equal("Alex won £1,250,000", world.Texts.Get("WON", ["Alex", 1_250_000L]));
        Assert.Equal("Playa", world.Texts.Get("PLAY", table: "Names"));
        Assert.Empty(Lines(world));
    }

    [Fact]
    public void What_is_missing_or_broken_gives_one_line_and_something_to_read()
    {
        // The files hold a number in place of a text, a broken file and a second GREETING; the key
        // asked for below is in none of them.
        Write("en-GB/menus.json", """{ "GREETING": "Hello {0} and {1}", "COUNT": 3 }""");
        // The comma missing after "B" is noticed at "C", on the third line, hence rounds.json(3)
        // below.
        Write("en-GB/rounds.json", "{\n \"A\": \"B\"\n \"C\"");
        Write("en-GB/again.json", """{ "GREETING": "Hi" }""");
        var world = MakeWorld();

        // Repeated calls must not repeat the reports: the count stays at four after three rounds.
        for (var i = 0; i < 3; i++)
        {
            // The readable substitute is the part of the key behind the dot, with a space for the
            // underscore and one capital.
            Assert.Equal("Energy gold", world.Texts.Get("LISTINGS.ENERGY_GOLD"));
            Assert.Equal("Hi", world.Texts.Get("GREETING", ["Alex"]));
        }

        Assert.Equal(4, Lines(world).Count());
        Assert.Contains(Lines(world), line => line.Contains("rounds.json(3)"));
    }

    [Fact]
    public void A_bound_label_follows_key_arguments_and_language()
    {
        Write("en-GB/menus.json", """{ "LEFT": "{0:N1} left", "RIGHT": "Right" }""");
        Write("de-DE/menus.json", """{ "LEFT": "noch {0:N1}" }""");
        var world = MakeWorld();
        var node = new Node(world, "label");
        var label = node.Add<Label>();
        var localised = node.Add<LocalisedLabel>();

        localised.Key = "LEFT";
        // The label follows new arguments at once, without a step of the world.
        localised.Reference.Arguments = [2.5];
        Assert.Equal("2.5 left", label.Text);

        world.Texts.Locale = "de-DE";
        // The language decides the number format too: 2.5 is written "2,5" in German.
        Assert.Equal("noch 2,5", label.Text);

        localised.Key = "RIGHT";
        // German has no RIGHT, so the text comes from en-GB.
        Assert.Equal("Right", label.Text);
    }

    [Fact]
    public void A_label_that_is_gone_follows_no_longer_also_if_it_was_never_shown()
    {
        Write("en-GB/menus.json", """{ "PLAY": "Play" }""");
        Write("de-DE/menus.json", """{ "PLAY": "Spielen" }""");
        var world = MakeWorld();
        var node = new Node(world, "label");
        var label = node.Add<Label>();
        node.Add<LocalisedLabel>().Key = "PLAY";

        // The node is in no scene, so the label was never active; its link to the language must
        // end all the same. The step lets the destruction take effect before the language changes.
        node.Destroy();
        world.Step();
        world.Texts.Locale = "de-DE";

        Assert.Equal("Play", label.Text);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    World MakeWorld() => new(new HeadlessHost("unused"), new AssetFolder(folder));

    static IEnumerable<string> Lines(World world) => ((HeadlessHost)world.Host).Lines.Select(line => line.Message);

    void Write(string name, string content)
    {
        var file = Path.Combine(folder, "Texts", name);
        // The name may contain folders; creating one that exists does no harm.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, content);
    }
}
