/*
 * Writes a scene, a data file and a text table, loads the scene and checks how the game's own
 * value types are filled from them. The classes at the end are the targets, and their field names
 * are the attribute names in the files.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Files;

public class GameValuesTests : GameTest
{
    [Fact]
    public void Files_set_references_enum_values_and_tables_of_the_game()
    {
        using var assets = new WrittenAssets(
            ("Scenes/Week.xml", """
                <Node name="week">
                  <WeekMenu first_day="Monday" open_days="Monday, Friday" closed="Someday" panel="#panel" style="Week"/>
                  <Node name="panel"><Sign/></Node>
                </Node>
                """),
            ("Data/Week.xml", """
                <WEEK_SO seconds="2.5">
                  <names>
                    <serialisable_item name="Friday" item="@FRI"/>
                    <serialisable_item name="Sonday" item="@FRI"/>
                  </names>
                </WEEK_SO>
                """),
            ("Texts/en-GB/days.json", """{ "FRI": "Friday night" }"""));

        // Loading the scene also reads Data/Week.xml, which the style attribute names, and
        // resolves the panel to the Sign on that node.
        var menu = assets.Load("Scenes/Week").Get<WeekMenu>()!;

        Assert.Equal(DayOfWeek.Monday, menu.first_day.as_enum);
        Assert.Equal([DayOfWeek.Monday, DayOfWeek.Friday], menu.open_days.Select(day => day.as_enum));
        Assert.False(menu.closed.is_valid);
        Assert.Equal("panel", menu.panel.obj.Node.Name);
        Assert.Equal(("Friday night", 2.5f), (menu.style.names.get_item(DayOfWeek.Friday).Text, menu.style.seconds));
        // The misspelt Sonday leaves no entry behind, and Friday, which stands before it, is still
        // read.
        Assert.False(menu.style.names.has_item(DayOfWeek.Sunday));
        Assert.Equal(
            [
                "Assets/Scenes/Week.xml(2): WeekMenu.closed: 'Someday' not found in enum 'System.DayOfWeek'; it stays as it is",
                "Assets/Data/Week.xml(4): SERIALISABLE_ITEM.name: 'Sonday' not found in enum 'System.DayOfWeek'; it stays as it is",
            ],
            assets.Errors);
    }
}

/// <summary>
/// Elements named WeekMenu create this component, so renaming it or a field means changing the XML
/// as well.
/// </summary>
public class WeekMenu : Component
{
    public STABLE_ENUM<DayOfWeek> first_day;
    public STABLE_ENUM<DayOfWeek>[] open_days = [];
    public STABLE_ENUM<DayOfWeek> closed;
    public SAFE_REFERENCE<Sign> panel;
    public WEEK_SO style = null!;
}

public class WEEK_SO
{
    public float seconds;
    public SERIALISABLE_OBJECT_COLLECTION<DayOfWeek, LocalisedText> names = new();
}
