/*
 * Writes a small set of assets with deliberate faults, lets AssetCheck read them and compares its
 * findings with the full list of expected messages. The classes at the end are what the written
 * files refer to by name, so their names, fields and attributes are part of the test data. ByPlace
 * puts the findings in a fixed order, which makes the comparison independent of the order in which
 * they are found.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Files;

namespace Kelvo.Tests.Files;

public class AssetCheckTests
{
    [Fact]
    public void The_check_finds_what_only_some_player_would_meet()
    {
        using var assets = new WrittenAssets(
            ("Scenes/Lobby.xml", """
                <Node>
                  <Lobby appear_anim="Apear" row="Row">
                    <door name="left"/>
                    <door/>
                  </Lobby>
                  <Animator states="Lobby"/>
                  <Row/>
                  <Row label="Jo"/>
                  <Node><Image picture="gone"/></Node>
                  <Node><LocalisedLabel key="@HELLO"/></Node>
                </Node>
                """),
            ("Templates/Row.xml", """
                <Node>
                  <Parameters label="" colour=""/>
                  <RowParts label="{label}" colour="{colour}"/>
                </Node>
                """),
            ("Animations/Lobby.xml", """<Animation><State name="Appear"><Move of="#sign" alpha="0"/><Call operation="open"/><Call operation="shown"/></State></Animation>"""),
            ("Templates/Image.xml", "<Node/>"),
            ("Templates/Spare/Row.xml", "<Node/>"),
            ("Data/Door.xml", "<Door/>"),
            ("Data/Window.xml", "<Window/>"),
            ("Notes/todo.txt", ""));

        // The whole list is compared, so a finding too many fails as well. The missing label is
        // reported where the scene uses Row, not in the template, whose empty default is passed on
        // to RowParts.
        Assert.Equal(
            [
                "Assets/Animations/Lobby.xml(1): Lobby has no \"#sign\" below it; it does not move",
                "Assets/Animations/Lobby.xml(1): nothing at Lobby has an operation \"open\"; nothing is called",
                "Assets/Data/Door.xml(1): Door.name is not set; whoever needs it will fail",
                "Assets/Data/Window.xml(1): there is no class Window that fits here; it is read as Object",
                "Assets/Notes/todo.txt: nobody reads this file; it is shipped for nothing",
                "Assets/Scenes/Lobby.xml(2): Lobby.exit is not set; whoever needs it will fail",
                "Assets/Scenes/Lobby.xml(2): Lobby.Opened is not called by any state beside it; whoever waits for that waits for ever",
                "Assets/Scenes/Lobby.xml(2): Lobby.Shown is not called by the state \"Disappear\" beside it; whoever waits for that waits for ever",
                "Assets/Scenes/Lobby.xml(2): no animator here has the state \"Apear\" of Lobby.appear_anim; it would end at once",
                "Assets/Scenes/Lobby.xml(4): Door.name is not set; whoever needs it will fail",
                "Assets/Scenes/Lobby.xml(7): RowParts.label is not set; whoever needs it will fail",
                "Assets/Scenes/Lobby.xml(9): there is no picture \"gone\"; a placeholder is shown",
                "Assets/Scenes/Lobby.xml(10): there is no text \"HELLO\" in the table \"General\"; the key is shown",
                "Assets/Templates/Image.xml: a component class has this name; no scene can use the template",
                "Assets/Templates/Spare/Row.xml: another template has this name; no scene can use this one",
            ],
            new AssetCheck(assets.World).FindFaults().Order(new ByPlace()));
    }

    sealed class ByPlace : IComparer<string>
    {
        public int Compare(string? a, string? b) => Key(a!).CompareTo(Key(b!));

        static (string, int, string) Key(string line)
        {
            var place = line.Split(": ")[0].Split('(', ')');
            return (place[0], place.Length > 1 ? int.Parse(place[1]) : 0, line);
        }
    }
}

public class Lobby : Kelvo.Engine.Component
{
    /// <summary>
    /// The scene replaces this with "Apear", a state that no animator there has.
    /// </summary>
    public string appear_anim = "Appear";
    public Kelvo.Engine.Node row = null!;
    public Kelvo.Engine.Node exit = null!;
    /// <summary>
    /// Left unset by the scene like exit, but the attribute keeps it out of the findings.
    /// </summary>
    [SetByCode] public Kelvo.Engine.Node player = null!;
    /// <summary>
    /// Filled by the door elements inside Lobby.
    /// </summary>
    public List<Door> doors = [];

    /// <summary>
    /// Without names, one calling state beside it would do; the animation has none.
    /// </summary>
    [CalledByAnimation]
    public void Opened()
    {
    }

    /// <summary>
    /// Each named state must call it. "Appear" does, with the operation "shown", so only
    /// "Disappear" is reported.
    /// </summary>
    [CalledByAnimation("Appear", "Disappear")]
    public void Shown()
    {
    }
}

/// <summary>
/// Read in two ways: as an element inside Lobby and as the root of a data file. Both report a name
/// that is not set.
/// </summary>
public class Door
{
    public string name = null!;
}

public class RowParts : Kelvo.Engine.Component
{
    public string label = null!;
    /// <summary>
    /// Nullable, so it may stay unset without a finding, unlike label.
    /// </summary>
    public string? colour;
}
