/*
 * Writes a small asset folder of its own, with a row template, its animation and a shop scene of
 * 50 rows, and times loading that scene again and again. The measured action asks for the scene
 * and makes one step, so the figure covers the replacement and the first frame together. The files
 * must be written before the world is made on the folder.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Benchmarks;

/// <summary>How long a frame takes in which one scene replaces another, once its file has been read.</summary>
static class SceneBenchmarks
{
    const int Rows = 50;
    /// <summary>
    /// Counts the nodes of the row template: its root, face, title, price, label and badge. With 50
    /// rows that makes 300 objects; the scene's own root is left out.
    /// </summary>
    const int ObjectsOfEach = 6;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("scenes-");
        Write(folder, "Templates/Row.xml", """
            <Node rect="top 0 0 *x180">
              <Parameters text="" price="0" click=""/>
              <Animator states="Row"/>
              <Node name="face"><Box style="violet"/></Node>
              <Node name="title" rect="fill 40 60 300 20"><Label text="{text}" size="54" align="left"/></Node>
              <Node name="price" rect="right -40 0 220x96">
                <Button click="{click}"/>
                <Box style="gold"/>
                <Node name="label"><Label text="{price}" size="44"/></Node>
              </Node>
              <Node name="badge" rect="top-right 10 10 60x60" active="false"><Box style="red"/></Node>
            </Node>
            """);
        Write(folder, "Animations/Row.xml", """<Animation><State name="On"/></Animation>""");
        // Row 2, for example, gets the price 100 and a click that names row2 itself.
        var rows = Enumerable.Range(0, Rows).Select(i => $"""<Row name="row{i}" text="Row {i}" price="{i * 50}" click="#row{i}.ResetTrigger(Glow)"/>""");
        Write(folder, "Scenes/Shop.xml", $"<Node><Canvas/>{string.Concat(rows)}</Node>");

        using var world = new World(new HeadlessHost(folder.FullName), new AssetFolder(folder.FullName));
        Measure.Run($"Loading a scene of {Rows * ObjectsOfEach} objects in place of another", 5, () =>
        {
            world.Scenes.Load("Scenes/Shop");
            world.Step();
        });
        folder.Delete(recursive: true);
    }

    static void Write(DirectoryInfo folder, string path, string text)
    {
        var file = Path.Combine(folder.FullName, path);
        // WriteAllText makes no folders, so Templates, Animations and Scenes have to be made
        // first.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
